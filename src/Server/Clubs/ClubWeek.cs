using System.Text.Json.Serialization;

namespace Brindlex.Server;

/// <summary>A club's goals and bonus games, which run from Monday to Monday.</summary>
sealed class ClubWeek
{
    /// <summary>At first that of no week, so that the first one begins whatever the clock says.</summary>
    public int Number { get; init; } = int.MinValue;
    public DateTime End { get; init; }
    public List<ClubGoal> Goals { get; init; } = [];
    public List<ClubGame> Games { get; init; } = [];

    /// <summary>All activity points of the week: the club's score in the ranking.</summary>
    [JsonIgnore]
    public long Activity => Goal(ClubGoal.ActivityPoints)?.Progress ?? 0;

    public ClubGoal? Goal(string reference) => Goals.Find(goal => goal.Reference == reference);
}

sealed class ClubGoal
{
    public const string ActivityPoints = "activity_points_earned";
    public const string Coins = "soft_currency_won";
    public const string Wins = "games_won";
    public const string Clues = "answered_clues";

    public required int Id { get; init; }
    public required string Reference { get; init; }
    public required long Requirement { get; init; }

    /// <summary>What each account has added. That of a member who has left still counts.</summary>
    public Dictionary<long, long> Shares { get; init; } = [];

    /// <summary>It goes on past the requirement.</summary>
    public long Progress { get; set; }
}

sealed class ClubGame
{
    public required int Id { get; init; }
    public required string Reference { get; init; }
    public required long UnlockedBy { get; init; }
    public required int CluesNeeded { get; init; }

    /// <summary>Who has taken the clue at each position.</summary>
    public Dictionary<int, long> Takers { get; init; } = [];

    public Dictionary<long, DailyCount> Tries { get; init; } = [];

    [JsonIgnore]
    public bool Complete => Takers.Count >= CluesNeeded;
}
