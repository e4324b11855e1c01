/*
 * Tells from the stage and a feature flag who may play a speed match, and from the second round's
 * length whether settings describe one.
 */
namespace Brindlex.Match;

/// <summary>The speed game is a match without a second round.</summary>
public static class SpeedBrindlexHelper
{
    /// <summary>
    /// A turbo stage needs no feature flag; any other stage needs it and, if special, must also be
    /// themed.
    /// </summary>
    public static bool IsEligibleForSpeedBrindlex(Stage? stage, bool isFriendChallenge) =>
        stage is not null
        && !isFriendChallenge
        && (
            stage.IsTurboZStage
            || Feature.Enabled(Feature.CoreSpeedBrindlex) && (!stage.Special || stage.IsThemedEventStage)
        );

    public static bool IsSpeedBrindlex(GameplaySettings settings) => settings.DoubleBrindlexRoundQuestions == 0;
}
