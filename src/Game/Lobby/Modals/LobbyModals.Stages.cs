/*
 * Opens the lobby's stage modals. Each property makes its modal on first access and keeps it, so
 * later openings fill the same instance again through Initialize. The methods hand Show a
 * callback, which receives close and turns it into the closing action that the modal is
 * initialized with.
 */
namespace Brindlex.Lobby;

public sealed partial class LobbyModals
{
    StageLockedModal StageLocked => field ??= new();
    StageFactModal StageFact => field ??= new();
    StageUnlockRewardModal StageUnlockReward => field ??= new();
    StageMasteryInfoModal StageMasteryInfo => field ??= new();
    StageMasteryItemModal StageMasteryItems => field ??= new();

    public void ShowStageLockedModal(ModalData data) =>
        Show(StageLocked, close => StageLocked.Initialize(data, close()), data.ObjectsToShow);

    /// <param name="onComplete">Runs once it is out of sight, however it was closed.</param>
    public void ShowStageFactModal(Stage stage, Action? onComplete) =>
        Show(StageFact, close => StageFact.Initialize(stage, close(), onComplete));

    /// <summary>The purse lies above it but takes no tap: its plus button would close the reward unclaimed.</summary>
    public void ShowStageUnlockRewardModal(List<Stage> stages, Action? achievementCompleteAction, Action? onComplete) =>
        Show(
            StageUnlockReward,
            close => StageUnlockReward.Initialize(stages, achievementCompleteAction, close(onComplete)),
            [new ShowableObject(TopBarPro.SoftCurrencyBar, Interactable: false)]
        );

    public void ShowStageMasteryInfoModal(Node transformToMinimizeTo, Stage stage)
    {
        // Both modals take the same arguments, so callers need not know which one opens. A
        // property is read only in the branch taken, so this call does not make the other modal.
        if (Feature.Enabled(Feature.StageMasteryV3))
            Show(StageMasteryItems, close => StageMasteryItems.Initialize(transformToMinimizeTo, stage, close()));
        else
            Show(StageMasteryInfo, close => StageMasteryInfo.Initialize(transformToMinimizeTo, stage, close()));
    }
}
