/*
 * Decides at the choice of a clue whether it is worth collection event points, and passes the
 * amount to an EventPointUpdater when the clue is answered. ChooseClue sets the two NextClue
 * properties that the answer callback reads, so it has to run first. The factories separate
 * journey play, which has stages and a bonus, from challenge mode, which has neither. EndGame is
 * forwarded, so subscribing the inner updater as well would run its end of game twice.
 */
namespace Brindlex.Match;

/// <summary>Rolls for every chosen clue whether it carries points of the collection event; a right answer earns them.</summary>
public sealed class CollectionEventPointUpdater : DefaultModelSubscriber
{
    /// <summary>
    /// Null in challenge mode and only there.
    /// </summary>
    readonly Stage? playingStage,
        lastUnlockedStage;
    readonly JourneyCollection collectionParameters;
    readonly EventPointUpdater updater;
    readonly int bonusPointsPerClue;
    readonly bool inChallengeMode;

    CollectionEventPointUpdater(
        Stage? playingStage,
        Stage? lastUnlockedStage,
        JourneyCollection collectionParameters,
        EventPointUpdater updater,
        int bonusPointsPerClue,
        bool inChallengeMode
    )
    {
        this.inChallengeMode = inChallengeMode;
        this.playingStage = playingStage;
        this.lastUnlockedStage = lastUnlockedStage;
        this.collectionParameters = collectionParameters;
        this.updater = updater;
        this.bonusPointsPerClue = bonusPointsPerClue;
        // Taken once, so the whole match works with the same event.
        Event = collectionParameters.ActiveEvent;
    }

    public Event? Event { get; }
    public bool NextClueGrantsPoints { get; private set; }
    public int NextCluePotentialPoints { get; private set; }

    public static CollectionEventPointUpdater JourneyCollectionEventPointUpdater(
        Stage playingStage,
        Stage lastUnlockedStage,
        JourneyCollection collectionParameters,
        EventPointUpdater updater,
        int bonusPointsPerClue
    ) =>
        new(playingStage, lastUnlockedStage, collectionParameters, updater, bonusPointsPerClue, inChallengeMode: false);

    /// <summary>
    /// The bonus is 0, so a clue is worth exactly the rolled amount.
    /// </summary>
    public static CollectionEventPointUpdater SocialCollectionEventPointUpdater(
        JourneyCollection collectionParameters,
        EventPointUpdater updater
    ) => new(null, null, collectionParameters, updater, 0, inChallengeMode: true);

    public float EventMultiplier() => updater.Multiplier;

    public override void ChooseClue(Logic model, Category selectedCategory)
    {
        // Without an event, or once the player has completed it, no roll takes place. The stages
        // can be taken as present in the last branch because only challenge mode lacks them.
        var hit =
            Event != null
            && !Event.PlayerHasCompleted()
            && (
                inChallengeMode
                    ? collectionParameters.PointChanceSocialRoll()
                    : collectionParameters.PointChanceRoll(playingStage!, lastUnlockedStage!)
            );
        var amount = hit ? collectionParameters.PointRoll(playingStage, lastUnlockedStage) : 0;
        // A hit may still roll 0, which counts as no points and gets no bonus: with a bonus of 2,
        // a roll of 3 gives 5 and a roll of 0 gives 0.
        NextClueGrantsPoints = amount != 0;
        NextCluePotentialPoints = NextClueGrantsPoints ? amount + bonusPointsPerClue : 0;
    }

    public override void AnswerCompleteBeforeResetForNextClue(Logic model, AnswerQuestionResult result)
    {
        if (NextClueGrantsPoints)
            updater.AnswerCorrectly(model, result, NextCluePotentialPoints);
    }

    public override void EndGame(Logic model) => updater.EndGame(model);
}
