namespace Brindlex.MatchViews;

/// <summary>The screen on which players are shown.</summary>
public enum PlayerMode
{
    Category = 0,
    Wagering = 1,
    InterimResults = 2,
    FinalResults = 3,
    Standalone = 4,
}
