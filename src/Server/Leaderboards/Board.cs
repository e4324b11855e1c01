namespace Brindlex.Server;

/// <summary>One group of players for one span of time. Until a person enters it, it is only worked out and has no id.</summary>
/// <param name="Reference">The stage, tournament or league.</param>
/// <param name="Division">The tournament's bucket or the league's tier.</param>
/// <param name="Group">From 1; the next is opened for a person who finds no seat in the earlier ones.</param>
sealed record Board(string Type, string Reference, string Division, DateTime Start, DateTime End, int Group = 1)
{
    public const string AllTime = "all_time";
    public const string Stage = "stage_cumulative_earned";
    public const string Daily = "daily_cumulative_earned";
    public const string Tournament = "tournament_highest_score_leaderboard";
    public const string League = "league_leaderboard";

    /// <summary>Of a group's seats these are left to people, so that no resident ever has to leave.</summary>
    public const int SeatsForPeople = 5;

    /// <summary>A match that was begun before a board's end still counts.</summary>
    public static readonly TimeSpan LongestMatch = TimeSpan.FromMinutes(15);

    public long? Id { get; init; }

    /// <summary>The entry fee for which its residents play.</summary>
    public long Stake { get; init; }

    public List<long> Residents { get; init; } = [];
    public bool IsSettled { get; init; }

    public string Key => $"{Type}/{Reference}/{Division}/{Http.Time(Start)}/{Group}";
}
