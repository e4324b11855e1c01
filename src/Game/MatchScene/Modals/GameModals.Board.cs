namespace Brindlex.MatchScene;

public sealed partial class GameModals
{
    CategoryShufflerFTUEModal ShufflerTip => field ??= new();
    PremiumShuffleModal PremiumShuffle => field ??= new();

    public void ShowCategoryShufflerFTUEModal(Node shuffler, Action onDismiss)
    {
        var wrapped = Lifting(
            ShufflerTip,
            modalView.Wrap(ShufflerTip),
            [new ShowableObject(shuffler, Interactable: false)]
        );
        ShufflerTip.Initialize(CreateCloseAction(wrapped), onDismiss);
        ShufflerTip.PointAt(shuffler);
        Open(wrapped);
    }

    /// <param name="onClose">Once, however the player leaves it.</param>
    public void ShowPremiumShuffleModal(List<Node> objectsToShow, Action<string> onSubjectSelect, Action onClose)
    {
        var wrapped = Lifting(
            PremiumShuffle,
            modalView.Wrap(PremiumShuffle),
            objectsToShow.ConvertAll(node => new ShowableObject(node, Interactable: false))
        );
        PremiumShuffle.Initialize(
            UserProfileFactory.Get(Vesker.User, null).CorrectRate,
            CreateCloseAction(wrapped),
            onSubjectSelect,
            onClose
        );
        Open(wrapped);
    }
}
