/*
 * Logs a match with two contexts in play: the room's event labels the fee, start, end and shared
 * events, while grants of event points are labelled with pointsLoggingEvent if there is one. The
 * old collectible tier is read when the logger is constructed, so construct it before the match
 * grants collectibles.
 */
namespace Brindlex.Match;

/// <summary>Logs themed and speed matches, whose points may count for another event than the room's.</summary>
public sealed class EventLogger(
    Event evt,
    Stage stage,
    Rewards? rewards,
    IBetTier? betTier,
    Event? pointsLoggingEvent,
    Parameters.LaunchLocations launchLocation
) : BaseLoggerSubscriber
{
    /// <summary>
    /// Never null, so the tier index can be read without a check when no bet tier was given.
    /// </summary>
    readonly IBetTier bet = betTier ?? new NoMultiplierBetTier();
    /// <summary>
    /// Kept from construction because the match may raise the tier, and EndGame needs the earlier
    /// value to report an improvement.
    /// </summary>
    readonly int oldHighestCollectibleTier = PlayerCollectibleStore.HighestCompleteTier;

    MatchContextData PointsContext => ContextOf(pointsLoggingEvent ?? evt);

    public override MatchContextData LoggingContextData() => ContextOf(evt);

    public override void ChargeForGame(GameCost cost) =>
        BrindlexLogger.EventGameCostCharged(cost, bet, LoggingContextData(), launchLocation);

    public override void StartGame(Logic model) =>
        BrindlexLogger.StartGame(
            model,
            stage.Stats,
            LeaderboardStoreHelper.StageHelper("stage_cumulative_earned", stage),
            LoggingContextData(),
            launchLocation
        );

    public override void EventPointsGrantedForClue(
        Logic model,
        int pointsEarned,
        AnswerQuestionResult result,
        string eventReference
    ) =>
        BrindlexLogger.EventPointsGrantedForClue(
            model,
            pointsEarned,
            ClueType(result.Category),
            eventReference,
            PointsContext
        );

    public override void EventPointsGrantedAtEndOfGame(Logic model, EventPoints eventPoints) =>
        BrindlexLogger.EventPointsGrantedAtEndOfGame(model, bet.TierIndex, eventPoints, PointsContext);

    public override void EndGame(Logic model)
    {
        BrindlexLogger.CollectibleTierImprovement(oldHighestCollectibleTier);
        BrindlexLogger.EndGame(model, stage.Stats, LoggingContextData());
        LogRewards(model, rewards, bet.TierIndex, new NormalLoggingRankGetter());
    }

    /// <summary>
    /// The comparison with true is needed because a null category makes the left side null; a
    /// missing category and an unthemed one both give the plain clue.
    /// </summary>
    protected override string ClueType(Category? category) =>
        category?.IsThemed(stage.PackReference) == true ? "event_clue" : PlainClue;

    /// <summary>
    /// The event's reference goes in twice: as the event, and in the first place, where
    /// JourneyLogger passes the stage's reference.
    /// </summary>
    static MatchContextData ContextOf(Event source) =>
        new(source.LoggingReference(), source.ClassLoggingReference(), source.LoggingReference(), null);
}
