/*
 * Holds what a club keeps of one member, along with a daily counter whose old value lapses by
 * itself.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Server;

enum ClubRole
{
    /// <summary>
    /// The first value, and so the role of a newcomer. The order is not one of rank, so roles are
    /// compared by name.
    /// </summary>
    Member,
    Leader,
    Coleader,
}

sealed class ClubMember
{
    public required long Account { get; init; }
    public ClubRole Role { get; set; }
    public DateTime JoinedAt { get; init; }

    /// <summary>A person's last request, or a resident's last match in this club.</summary>
    public DateTime? SeenAt { get; set; }

    public DateTime? DonatedAt { get; set; }
    public string? RequestedItem { get; set; }
    public DailyCount ActivityPoints { get; set; }

    [JsonIgnore]
    public bool IsResident => Account >= Resident.FirstAccount;

    [JsonIgnore]
    public bool Manages => Role != ClubRole.Member;

    [JsonIgnore]
    public string RoleName => Role.ToString().ToLowerInvariant();
}

/// <summary>A count that starts anew each day.</summary>
readonly record struct DailyCount(int Day, long Count)
{
    /// <summary>
    /// A count of 5 from day 3 reads as 0 on day 4, and Plus(1) then gives 1, not 6.
    /// </summary>
    public long On(Period day) => day.Number == Day ? Count : 0;

    public DailyCount Plus(long amount, Period day) => new(day.Number, On(day) + amount);
}
