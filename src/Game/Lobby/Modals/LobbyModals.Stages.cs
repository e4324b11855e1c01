namespace Brindlex.Lobby;

public sealed partial class LobbyModals
{
    StageLockedModal StageLocked => field ??= new();
    StageFactModal StageFact => field ??= new();
    StageUnlockRewardModal StageUnlockReward => field ??= new();
    StageMasteryInfoModal StageMasteryInfo => field ??= new();
    StageMasteryItemModal StageMasteryItems => field ??= new();

    public void ShowStageLockedModal(ModalData data, IEnumerable<ShowableObject>? objectsToShow)
    {
        var wrapped = Lifting(StageLocked, modalView.Wrap(StageLocked), objectsToShow);
        StageLocked.Initialize(data, CreateCloseAction(wrapped));
        Open(wrapped);
    }

    /// <param name="onComplete">Runs once it is out of sight, however it was closed.</param>
    public void ShowStageFactModal(Stage stage, Action? onComplete) =>
        Show(StageFact, close => StageFact.Initialize(stage, close(), onComplete));

    public void ShowStageUnlockRewardModal(Stage stage, Action? achievementCompleteAction, Action? onComplete)
    {
        var wrapped = Lifting(
            StageUnlockReward,
            modalView.Wrap(StageUnlockReward),
            [new ShowableObject(TopBarPro.SoftCurrencyBar)]
        );
        StageUnlockReward.Initialize(stage, achievementCompleteAction, CreateCloseAction(wrapped, onComplete));
        Open(wrapped);
    }

    public void ShowStageMasteryInfoModal(Node transformToMinimizeTo, Stage stage)
    {
        if (Feature.Enabled(Feature.StageMasteryV3))
            Show(StageMasteryItems, close => StageMasteryItems.Initialize(transformToMinimizeTo, stage, close()));
        else
            Show(StageMasteryInfo, close => StageMasteryInfo.Initialize(transformToMinimizeTo, stage, close()));
    }
}
