/*
 * Moves the player between lobby panels, to one stage on the home panel, or to wherever a goal can
 * be pursued. SelectPanelByName passes the request to panels, and FocusOnStage adds a step for
 * after the panel has focus. OnGoalModalEntryGoButtonClick maps a goal's destination onto these;
 * it hands onComplete to the step that finishes the way, or invokes it itself where no panel is
 * switched.
 */
namespace Brindlex.Lobby;

// The places of the lobby that a feature can send the player to.
public sealed partial class LobbyController
{
    public void SelectPanelByName(LobbyPanelName name, Action? onComplete = null) =>
        panels.SelectPanelByName(name, onComplete);

    public void CloseAllAndSwitch(LobbyPanelName name)
    {
        Modals.CloseAll();
        SelectPanelByName(name);
    }

    /// <summary>
    /// The stage lives on the home panel, so it is focused from onPostFocus. onComplete belongs to
    /// the panel switch, not to the focusing of the stage.
    /// </summary>
    public void FocusOnStage(string stageReference, bool animate, Action? onComplete = null) =>
        panels.SelectPanelByName(
            LobbyPanelName.Home,
            onComplete,
            onPostFocus: () => HomePanel.FocusOnStage(stageReference, animate)
        );

    /// <summary>Goes to where a goal can be worked on.</summary>
    /// <param name="onComplete">Does not run when the way leads to a money pot that pays nothing.</param>
    public void OnGoalModalEntryGoButtonClick(Goal.UIDestinations destination, Action? onComplete = null)
    {
        switch (destination)
        {
            case Goal.UIDestinations.HighestUnlockedStage:
                FocusOnStage(StageStore.LastUnlockedStage(User.Level).Reference, animate: true, onComplete);
                break;
            case Goal.UIDestinations.DailyGoalStage:
                FocusOnStage(PlayerGoalStore.DailyGoals.StageReference, animate: true, onComplete);
                break;
            case Goal.UIDestinations.ActiveTournament:
                SelectPanelByName(LobbyPanelName.Events, onComplete);
                break;
            case Goal.UIDestinations.HomePanel:
                SelectPanelByName(LobbyPanelName.Home, onComplete);
                break;
            case Goal.UIDestinations.SocialChallengePanel:
                SelectPanelByName(LobbyPanelName.SocialChallenges, onComplete);
                break;
            case Goal.UIDestinations.ClubPanel:
                SelectPanelByName(LobbyPanelName.Clubs, onComplete);
                break;
            case Goal.UIDestinations.Bank:
                // onComplete is held back from the panel switch and given to the claim, or it
                // could run before the money is collected.
                SelectPanelByName(LobbyPanelName.Home);
                ClaimCurrency(onComplete);
                break;
            case Goal.UIDestinations.FacebookSignInModal:
                Get<ProfilesLobby>().ShowFacebookPromptModal();
                // Runs right after the prompt is requested, without waiting for the player's
                // answer.
                onComplete?.Invoke();
                break;
            default:
                // A destination without a case leads nowhere, yet the caller still gets its
                // callback.
                onComplete?.Invoke();
                break;
        }
    }
}
