/*
 * Lets a button ask for its event and its news without knowing the stores behind them. The logic
 * keeps no state: each read asks the stores again, so two reads may differ.
 */
namespace Brindlex.Lobby;

/// <summary>Which collection event a button of the home panel stands for, and whether it has news.</summary>
public interface ICollectionEventButtonLogic
{
    Event? CurrentEvent { get; }
    NotificationStatus NotificationStatus { get; }
}

public static class CollectionEventButtonLogicFactory
{
    public static ICollectionEventButtonLogic Get() => new RewardGeneratorEventButtonLogic();
}

public sealed class RewardGeneratorEventButtonLogic : ICollectionEventButtonLogic
{
    public Event? CurrentEvent => JourneyCollectionStore.CurrentRewardGeneratorEvent();

    /// <summary>
    /// Either a filled slot or a generator ready to level up is news. Without an event there is
    /// none.
    /// </summary>
    public NotificationStatus NotificationStatus =>
        new(
            CurrentEvent is { } timed
                && (
                    timed.GetRewardGeneration().CurrentlyFilledSlots > 0
                    || timed.GetPlayerRewardGeneratorsReadyToLevelUp().Count > 0
                )
        );
}
