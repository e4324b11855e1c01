/*
 * Connects the goals modal to the lobby through a console command and the home button, and
 * supplies the actions that lead from the modal to other places.
 */
namespace Brindlex.Progression;

/// <summary>The goals' share of the lobby.</summary>
public sealed class GoalsLobby : LobbyFeature
{
    public override void Enter() =>
        ConsoleCommands.Register(
            Lobby,
            new ConsoleCommand("LobbyShowGoalsModal", [], "Shows the goals modal", _ => ShowGoalsModal())
        );

    public override void SetUp() =>
        Home.InitializeGoalsButton(
            () => ShowGoalsModal(),
            level => Lobby.ShowFeatureLockedModal(UnlockableFeature.Goals, level)
        );

    public void ShowGoalsModal(Action? onClose = null)
    {
        // Goals are updated before the modal is shown, so that it opens on current ones.
        CurrentGoalHelper.UpdateCurrentGoalsAndLog(User, true);
        var actions = new GoalsModalActions
        {
            GoBackToHomePanel = then => Lobby.SelectPanelByName(LobbyPanelName.Home, then),
            Go = Lobby.OnGoalModalEntryGoButtonClick,
            TieredAchievementGo = GoToWorkOn,
            OnDecorationClaim = Modals.ShowDecorationReceivedModal,
            OnClose = onClose,
        };
        Modals.Show<GoalsModal>((modal, close) => modal.Initialize(Modals, Home.GoalsButton, close(), actions));
    }

    void GoToWorkOn(TieredAchievementHelper.ActionType action)
    {
        // The modal closes before the lobby moves on. Actions other than SendSocialChallenges lead
        // to the stage list.
        Modals.Close<GoalsModal>();
        if (action == TieredAchievementHelper.ActionType.SendSocialChallenges)
            Lobby.SelectPanelByName(LobbyPanelName.SocialChallenges);
        else
            Home.ShowStageList();
    }
}
