using System.Text.Json.Serialization;

namespace Brindlex.Server;

/// <summary>One club, whole. It is read, changed and written back as one document: see <see cref="ClubTable"/>.</summary>
sealed class Club
{
    /// <summary>Of <see cref="PlayedUntil"/> over the clock. Beyond it the clock was wrong then, and the club goes by it again.</summary>
    public static readonly TimeSpan LongestLead = TimeSpan.FromDays(1);

    public long Id { get; set; }
    public required string Name { get; init; }
    public required string Icon { get; set; }
    public bool InviteOnly { get; set; }
    public string Description { get; set; } = "";
    public long Xp { get; set; }
    public long Cash { get; set; }
    public List<ClubMember> Members { get; init; } = [];

    /// <summary>How often each item was bought.</summary>
    public Dictionary<string, int> Purchases { get; init; } = [];

    public ClubWeek Week { get; set; } = new();

    /// <summary>What the residents did before this moment has been booked.</summary>
    public DateTime PlayedUntil { get; set; }

    /// <summary>The residents' lines of the last week, each with the day on which it was said.</summary>
    public SortedDictionary<string, int> Said { get; init; } = [];

    [JsonIgnore]
    public List<long> People => [.. Members.Where(member => !member.IsResident).Select(member => member.Account)];

    [JsonIgnore]
    public ClubMember Leader => Members.First(member => member.Role == ClubRole.Leader);

    /// <summary>The club's own day, which a clock set back by no more than <see cref="LongestLead"/> does not turn back.</summary>
    [JsonIgnore]
    public Period Today => Period.Day(PlayedUntil);

    /// <summary>The club of a person or resident, as last stored.</summary>
    public static Club? Of(Db db, long account) =>
        ClubTable.IdOf(db, account) is { } id ? ClubTable.Load(db, id) : null;

    public ClubMember? Member(long account) => Members.Find(member => member.Account == account);

    public int Requests(string item) => Members.Count(member => member.RequestedItem == item);
}
