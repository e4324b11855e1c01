/*
 * Supplies the current instant reward event and asks for a notification only while it has unseen
 * points and is not completed.
 */
namespace Brindlex.Lobby;

public sealed class RegularCollectionEventButtonLogic : ICollectionEventButtonLogic
{
    public Event? CurrentEvent => JourneyCollectionStore.CurrentInstantRewardEvent();

    public NotificationStatus NotificationStatus =>
        new(
            CurrentEvent is { } timed && timed.GetPlayerParticipation().HasUnseenPoints() && !timed.PlayerHasCompleted()
        );
}
