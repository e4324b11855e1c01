/*
 * Opens the two modals that belong to the board, the category shuffler's tip and the premium
 * shuffle offer. Each passes Show the board nodes to display along with the modal, marked as not
 * interactable.
 */
namespace Brindlex.MatchScene;

public sealed partial class GameModals
{
    public void ShowCategoryShufflerFTUEModal(Node shuffler, Action onDismiss) =>
        Show<CategoryShufflerFTUEModal>(
            (tip, close) =>
            {
                // onDismiss is handed over apart from the closing action, so it is up to the tip
                // to run it.
                tip.Initialize(close(), onDismiss);
                tip.PointAt(shuffler);
            },
            [new ShowableObject(shuffler, Interactable: false)]
        );

    /// <param name="onClose">Once, however the player leaves it.</param>
    public void ShowPremiumShuffleModal(List<Node> objectsToShow, Action<string> onSubjectSelect, Action onClose) =>
        Show<PremiumShuffleModal>(
            (modal, close) =>
                modal.Initialize(
                    UserProfileFactory.Get(Vesker.User, null).CorrectRate,
                    close(),
                    onSubjectSelect,
                    onClose
                ),
            objectsToShow.ConvertAll(node => new ShowableObject(node, Interactable: false))
        );
}
