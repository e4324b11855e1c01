using System.Globalization;

namespace Brindlex.Server;

/// <summary>
/// The people played by the computer. What they have played follows from the world's seed and the time alone: nothing
/// is stored, it only ever grows, and it owes nothing to how any person is doing.
/// </summary>
sealed class Residents(Db db)
{
    const double NightsOff = .15;
    const int MatchesALevel = 5;

    static readonly DateTime FirstNight = new(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public IReadOnlyList<Resident> All => field ??= Numbered(db.Content.File<List<Resident>>("data/residents.json"));

    public Resident? ByAccount(long account) =>
        account >= Resident.FirstAccount && account - Resident.FirstAccount < All.Count
            ? All[(int)(account - Resident.FirstAccount)]
            : null;

    /// <summary>Every id that the game may draw for an opponent names a resident.</summary>
    public Resident? BySocialId(string? socialId) =>
        int.TryParse(socialId, NumberStyles.None, CultureInfo.InvariantCulture, out var id)
        && id is >= Resident.FirstSocialId and <= Resident.LastSocialId
            ? All[(id - Resident.FirstSocialId) % All.Count]
            : null;

    /// <summary>Different ones; fewer than asked for when too few suit.</summary>
    public List<Resident> Draw(Chance chance, int count, Func<Resident, bool>? where = null) =>
        [.. chance.Shuffled(where == null ? All : All.Where(where)).Take(count)];

    public ResidentMatch Play(Resident resident, Chance chance) => ResidentMatch.Play(resident.Skill, db.Now, chance);

    /// <summary>The matches that ended from one moment up to, but not including, another, oldest first.</summary>
    /// <param name="activity">Matches of another activity, such as a tournament, have results of their own.</param>
    public IEnumerable<ResidentMatch> Matches(Resident resident, DateTime from, DateTime to, string activity = "")
    {
        // Yesterday's evening may have gone on past midnight.
        for (var day = from.Date.AddDays(-1); day < to; day = day.AddDays(1))
        {
            var results = ChanceOf(resident, day).For(activity);
            foreach (var at in Evening(resident, day))
                if (at >= from && at < to)
                    yield return ResidentMatch.Play(resident.Skill, at, results.For(at.Ticks));
        }
    }

    public DateTime LastSeen(Resident resident, DateTime now)
    {
        for (var day = now.Date; ; day = day.AddDays(-1))
            foreach (var at in Evening(resident, day).Reverse())
                if (at <= now)
                    return at;
    }

    /// <summary>By the resident's average, since adding up years of evenings would take too long.</summary>
    public long MatchesEver(Resident resident, DateTime now) =>
        resident.Level * MatchesALevel + (long)(Math.Max(0, (now - FirstNight).TotalDays) * resident.MatchesADay);

    /// <summary>When the matches of the evening that begins on a day end.</summary>
    IEnumerable<DateTime> Evening(Resident resident, DateTime day)
    {
        var chance = ChanceOf(resident, day);
        if (chance.Happens(NightsOff))
            yield break;
        var usual = resident.MatchesADay / (1 - NightsOff);
        var count = (int)(usual * chance.Between(.6, 1.4) + chance.NextDouble());
        for (var match = 0; match < count; match++)
        {
            var hour = resident.FromHour + resident.Hours * (match + chance.NextDouble()) / count;
            yield return day.AddSeconds((int)(hour * 3600));
        }
    }

    Chance ChanceOf(Resident resident, DateTime day) => db.Chance("residents").For(resident.Number).For(day.Ticks);

    static List<Resident> Numbered(List<Resident> authored) =>
        [.. authored.Select((resident, number) => resident with { Number = number })];
}
