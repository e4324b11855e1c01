/*
 * Enable builds the results view from the match's data and gives it StepsAt, through which the
 * view fetches the steps for each moment. Results of sent challenges come back later through
 * OnSendChallengeResult, which updates the prompt in that view.
 */
namespace Brindlex.MatchScene;

/// <summary>Opens the results of a match, and hands them the <see cref="AfterMatchSteps"/>.</summary>
public sealed class FinalResultsController(GameModals modals, FinalResultsActions actions) : BaseController
{
    FinalResultsData data = new();
    /// <summary>
    /// Stays null when the results carry no challenge to send, so its uses allow for that.
    /// </summary>
    ResultsChallengeSender? challengeSender;

    /// <summary>Null until the match is over.</summary>
    public FinalResultsView? View { get; private set; }

    public void Enable(Logic model, IMode mode, FinalResultsData data)
    {
        this.data = data;
        View = Add(new FinalResultsView());
        var match = new AfterMatch
        {
            Data = data,
            Modals = modals,
            View = View,
            Actions = actions,
            ReviewPromptTrigger = ReviewPromptManager.ShouldShowPromptAtEndOfGame(model.User, data),
        };
        // This prompt waits for the lobby, and the others are left to the review step.
        if (match.ReviewPromptTrigger == ReviewPromptManager.ShowPromptTrigger.LevelUnlock)
            LobbyPopUps.Queue(ActionType.ReviewPromptModal);
        if (data.ChallengeDatumToSend != null)
            challengeSender = View.AddComponent(
                new ResultsChallengeSender(modals, data, actions.ShowChallengeResultModal)
            );
        // The copy made by "with" goes to the view alone; the steps' match keeps the actions as
        // they were passed in.
        View.Initialize(
            data,
            actions with
            {
                ShowFriendPickerModal = () => challengeSender?.ShowFriendPickerModal(),
            },
            modals,
            mode,
            StepsAt
        );

        IEnumerable<ResultsStep> StepsAt(ResultsMoment moment) =>
            AfterMatchSteps.At(moment).Select<AfterMatchStep, ResultsStep>(step => done => step(match, done));
    }

    public void OnSendChallengeResult(bool success)
    {
        if (!success)
            return;
        // Otherwise the prompt stays until NoteSent reports that no friend is left to challenge.
        if (data.ChallengePromptType == FinalResultsChallengePromptType.ChallengeSent)
            View?.ShowChallengePromptText();
        else if (challengeSender?.NoteSent() == true)
            View?.HideChallengePrompt();
    }
}
