/*
 * Opens the room and its modals for one event. ShowRoom passes this object to the room, whose
 * buttons and level-up routine then call the other methods. Each method gives ShowNew a fresh
 * modal and a callback that initialises it with its data and the action made by close().
 */
namespace Brindlex.Events;

/// <summary>Opens the room of a reward-generation event, and the boxes that it leads to.</summary>
public sealed class RewardGeneratorModals(LobbyModals modals, Event currentEvent)
{
    /// <summary>
    /// Built on each read, so TopBarPro.Instance is looked up when a modal opens rather than once
    /// for the class.
    /// </summary>
    static ShowableObject[] TopBar => [new(TopBarPro.Instance, Interactable: false)];

    public void ShowRoom(Action onClosed) =>
        modals.ShowNew(
            new RewardGeneratorCollectionRoomModal(),
            (room, close) => room.Initialize(currentEvent, this, close(), onClosed)
        );

    public void ShowGeneratedRewardsModal() =>
        modals.ShowNew(
            new GeneratedRewardsModal(),
            (modal, close) => modal.Initialize(currentEvent, new(modals, currentEvent), close()),
            TopBar
        );

    public void ShowRewardGenerationLevelUpModal(PlayerRewardGenerator generator, Action onClose) =>
        modals.ShowNew(
            new RewardGeneratorLevelUpModal(),
            (modal, close) => modal.Initialize(generator, close(), onClose)
        );

    /// <summary>
    /// The room passes its RefreshModal as onClose, so that purchases show in the street when the
    /// player returns.
    /// </summary>
    public void ShowRewardGeneratorPurchaseModal(Action onClose) =>
        modals.ShowNew(
            new RewardGeneratorPurchaseModal(),
            (modal, close) =>
                modal.Initialize(
                    close(),
                    modals.BeginPurchaseFlow,
                    modals.ShowRewardGeneratorGrantModal,
                    currentEvent,
                    onClose
                ),
            TopBar
        );

    public void ShowGenerationCollectionEventInfoModal() =>
        modals.ShowNew(
            new GenerationCollectionEventInfoModal(),
            (modal, close) => modal.Initialize(currentEvent.JourneyCollection!, close())
        );
}
