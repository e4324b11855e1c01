/*
 * Holds the settings of one tournament and answers questions about its timing by asking
 * TournamentStore for the leaderboard at each access. No timing is cached here, so the answers
 * change as soon as the store receives other leaderboards. Without a leaderboard the tournament is
 * neither active nor scheduled.
 */
namespace Brindlex.RefData;

/// <summary>A recurring competition on the stage of the same reference. It runs while the leaderboard that the server names does.</summary>
public sealed class Tournament : ReferenceRecord, ITimedFeature
{
    /// <summary>One iteration of a tournament.</summary>
    public readonly record struct Key(string Reference, int Iteration)
    {
        public override string ToString() => $"{Reference}[{Iteration}]";
    }

    public const int DEFAULT_BUCKET_NUMBER = 1;
    public const string WEEKLY = "weekly_tournament";
    public const string DAILY = "daily_tournament";
    public const string TV = "tv_tournament";

    public float XpMultiplier { get; init; }
    public float CostMultiplier { get; init; }
    public float CollectibleMultiplier { get; init; }
    public int NumFreeEntries { get; init; }
    public int LevelRequirement { get; init; }
    public bool ShouldSendEndingSoonNotification { get; init; }

    // These are for the server.
    public int MaxBucketSize { get; init; }
    public string? CronExpression { get; init; }
    public int Duration { get; init; }
    public bool StartNotification { get; init; }
    public bool RewardNotification { get; init; }

    public TournamentLeaderboard? TournamentLeaderboard => TournamentStore.GetTournamentLeaderboard(Reference);
    public bool Active => TournamentLeaderboard is { Active: true };

    public bool Scheduled
    {
        get
        {
            var window = SettingStore.GetInt("window_to_show_scheduled_tournaments_hrs");
            var now = SystemTime.Now;
            // Both bounds are exclusive. With a window of 48 hours, a start 47 hours ahead counts
            // and one 49 hours ahead does not. Without a leaderboard StartDate is
            // DateTime.MinValue, which fails the first comparison.
            return now < StartDate && StartDate < now.AddHours(window);
        }
    }

    public DateTime StartDate => TournamentLeaderboard?.StartDate ?? DateTime.MinValue;
    public DateTime EndDate => TournamentLeaderboard?.EndDate ?? DateTime.MinValue;
    /// <summary>
    /// Without a leaderboard this is -1, so PreviousIteration becomes -2; check for a negative
    /// number before using either as a real iteration.
    /// </summary>
    public int Iteration => TournamentLeaderboard?.Iteration ?? -1;
    public int PreviousIteration => Iteration - 1;
    public Key CurrentKey => new(Reference, Iteration);

    public DateTime GetStartDate() => StartDate;

    public DateTime GetEndDate() => EndDate;

    public bool GetActive() => Active;

    public bool GetScheduled() => Scheduled;
}
