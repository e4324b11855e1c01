namespace Brindlex.Match;

/// <summary>Tells a stage card whether a journey multiplier applies there.</summary>
public sealed class JourneyMultiplierStagePerkLogic(Stage currentStage, Stage husStage, User user)
{
    public bool Active => Multiplier != null;

    /// <summary>The first running multiplier, if it applies to this stage.</summary>
    public JourneyMultiplier? Multiplier =>
        !currentStage.Special
        && JourneyMultiplierStore.AllActiveUnlocked(user.Level) is [var first, ..]
        && (!first.HusOnly || currentStage.Equals(husStage))
            ? first
            : null;
}
