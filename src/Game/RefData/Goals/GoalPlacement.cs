namespace Brindlex.RefData;

/// <summary>A place in the game with goals of its own, which differ by the player's segment.</summary>
public sealed class GoalPlacement : ReferenceRecord
{
    public const string AD_THEATRE = "ad_theatre";
    public const string AD_THEATRE_META = "ad_theatre_meta";
    public const string SWEEPSTAKES = "sweepstakes";

    public static readonly IReadOnlySet<string> VALID_REFERENCES = new HashSet<string>
    {
        AD_THEATRE,
        AD_THEATRE_META,
        SWEEPSTAKES,
    };

    public GoalSegment[] Segments { get; init; } = [];
    public int RefreshIntervalHours { get; init; }
    public int MaxGoalCount { get; init; }
    public bool Enabled { get; init; }
}
