namespace Brindlex.Core;

/// <summary>The names that the attribution service has given to the game's events.</summary>
public sealed class AttributionEventTokens
{
    public string Purchase { get; set; } = "buy001";
    public string TutorialComplete { get; set; } = "tut001";
    public string SecondStageUnlocked { get; set; } = "stage2";
}
