/*
 * Connects the titles panel to the lobby. One panel is created with the feature and returned by
 * CreatePanel; Enter gives it the callbacks that open its two modals, and registers its cheat
 * command.
 */
namespace Brindlex.Social;

/// <summary>The titles' share of the lobby.</summary>
public sealed class RewardsLobby : LobbyFeature
{
    readonly RewardsPanel panel = new();

    public override Panel CreatePanel() => panel;

    public override void Enter()
    {
        panel.Initialize(ShowRewardInfoModal, reference => Modals.ShowDecorationReceivedModal(reference, null));
        ConsoleCommands.Register(
            panel,
            new ConsoleCommand(
                "ToggleShowAllTitlesCheat",
                "Lists every title, owned or not",
                panel.ToggleShowAllTitlesCheat
            )
        );
    }

    // A panel that is out of view builds its grid at the next visit.
    public override void TimedFeaturesChanged()
    {
        if (panel.IsFocused)
            panel.InstantiateAllTitlesAndRows();
    }

    /// <summary>
    /// The highlighted nodes are marked as not interactable, so a title shown with the modal is
    /// there to be seen, not pressed.
    /// </summary>
    void ShowRewardInfoModal(RewardInfoModalData data) =>
        Modals.Show<RewardInfoModal>(
            (modal, close) => modal.Initialize(data, close()),
            data.ObjectsToHighlight.Select(node => new ShowableObject(node, Interactable: false))
        );
}
