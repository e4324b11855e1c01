namespace Brindlex.Events;

/// <summary>Tells a stage card whether a journey multiplier applies there.</summary>
public sealed class JourneyMultiplierStagePerkLogic(Stage currentStage, Stage husStage, User user)
{
    public bool Active => Multiplier != null;

    public JourneyMultiplier? Multiplier =>
        JourneyMultiplierStore.AllActiveUnlocked(user.Level).First() is { } first
        && !currentStage.Special && (!first.HusOnly || currentStage.Equals(husStage))
            ? first
            : null;
}
