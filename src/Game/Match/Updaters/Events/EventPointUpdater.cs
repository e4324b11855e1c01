/*
 * Passes clues to EventPoints, logs what each one earned and has the points granted when the match
 * ends. It works as a subscriber of its own, or behind another updater that fixes the points and
 * calls AnswerCorrectly. The logger may be null; the points are still earned.
 */
namespace Brindlex.Match;

/// <summary>Earns event points for right answers and books them when the match ends.</summary>
public sealed class EventPointUpdater(User user, ILogger? logger, EventPoints eventPoints) : DefaultModelSubscriber
{
    public float Multiplier => eventPoints.PointMultiplier;

    public override void AnswerCompleteBeforeResetForNextClue(Logic model, AnswerQuestionResult result) =>
        LogClue(
            model,
            result,
            eventPoints.AnswerCorrectly(result.Category, saveResults: true, ignoreCategoryTheme: false)
        );

    /// <summary>For a clue whose points were decided elsewhere.</summary>
    public void AnswerCorrectly(Logic model, AnswerQuestionResult result, int pointsEarned) =>
        LogClue(model, result, eventPoints.AnswerCorrectly(pointsEarned));

    public override void EndGame(Logic model)
    {
        // Granted first, so the logger sees EventPoints as they stand after the grant.
        eventPoints.GrantPointsAndMaybeGiveRewards(user);
        logger?.EventPointsGrantedAtEndOfGame(model, eventPoints);
    }

    /// <summary>
    /// The bet multiplier is applied only to the logged figure, and is 1 without a bet tier: 4
    /// points at 1.5 are logged as 6.
    /// </summary>
    void LogClue(Logic model, AnswerQuestionResult result, int points) =>
        logger?.EventPointsGrantedForClue(
            model,
            ((model.BetTier?.EventPointsMultiplier ?? 1) * points).RoundToNearestInt(),
            result,
            eventPoints.EventReference
        );
}
