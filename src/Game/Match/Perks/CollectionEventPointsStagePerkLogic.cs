/*
 * Works out the most collection event points that a match can give at a bet. Event is looked up
 * again at each read and depends on the user's level; the other members build on it.
 */
namespace Brindlex.Match;

public sealed class CollectionEventPointsStagePerkLogic(
    Stage currentStage,
    Stage husStage,
    User user,
    GameplaySettings gameplaySettings
) : IEventPointsStagePerkLogic
{
    public Event? Event => JourneyCollectionStore.CurrentInstantRewardEvent(user.Level);
    public bool ShouldShowPerk =>
        currentStage.EligibleForCollectionPoints && Event != null && currentStage.IsUnlocked(user);
    public bool ShowGenericDescription =>
        Event is { JourneyCollection.IsScaling: false } && currentStage.Equals(husStage);

    public int MaxPoints(IBetTier bet)
    {
        if (!ShouldShowPerk || Event?.JourneyCollection is not { } collection)
            return 0;
        // Turbo Z stages get their maximum from EventHelper; elsewhere it is the most per clue,
        // times the questions and the bet's multiplier. Boosts come after the rounding.
        var points = currentStage.IsTurboZStage
            ? EventHelper.GetMaxEventPointsForStage(currentStage, bet, user, gameplaySettings)
            : (
                bet.EventPointsMultiplier
                * (collection.MaxPossiblePointsPerClue(currentStage, husStage) * gameplaySettings.MaxQuestions)
            ).RoundToNearestInt();
        return Math.Max(0, EventPoints.ApplyBoosts(BoostFactory.GetStageBoosts(currentStage), points));
    }
}
