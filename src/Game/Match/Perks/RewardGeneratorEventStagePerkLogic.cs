/*
 * Finds the running generator event for the user's level and asks the granter for the most units a
 * bet can bring, or gives 0 when the perk does not apply.
 */
namespace Brindlex.Match;

/// <summary>Tells a stage card how many generator units a match there can grant.</summary>
public sealed class RewardGeneratorEventStagePerkLogic(Stage stage, User user) : IEventPointsStagePerkLogic
{
    public Event? Event => JourneyCollectionStore.CurrentRewardGeneratorEvent(user.Level);
    public bool ShowGenericDescription => false;

    public bool ShouldShowPerk =>
        Event?.JourneyCollection is { } collection
        && stage.IsUnlocked(user)
        && collection.GrantsRewardGeneratorsForStage(stage, user);

    /// <summary>
    /// Event is looked up at each read, so the pattern keeps one result and takes the collection
    /// and the reference from the same event.
    /// </summary>
    public int MaxPoints(IBetTier bet) =>
        ShouldShowPerk && Event is { JourneyCollection: { } collection } evt
            ? Math.Max(
                0,
                RewardGeneratorGranter.MaxPotentialRewardGeneratorQuantity(stage, user, bet, collection, evt.Reference)
            )
            : 0;
}
