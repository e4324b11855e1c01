/*
 * Runs the clue screen for one selected clue, from showing the question to the answer or the
 * timeout. Enable fills the view, plays the opening animations and starts the clock, and Disable
 * hides the view again. Both outcomes leave through MegaBoardSignals: AnswerQuestion reports the
 * answer, OnTimeout the lack of one.
 */
namespace Brindlex.Clubs;

/// <summary>The clue screen of a match, without its power-ups and without passing.</summary>
public sealed class MegaBoardQuestionController : Node
{
    public MegaBoardQuestionController() => View = Add(new QuestionView { Active = false });

    public QuestionView View { get; }

    public void Enable(
        MegaBrindlexGame.SelectedClue selectedClue,
        string boardName,
        float animationDelay,
        float answerDelay
    )
    {
        var question = selectedClue.Question;
        View.Activate();
        View.InitializeTimer(question, OnTimeout, null);
        View.Setup(
            pool: null,
            new NullTheme(),
            selectedClue.Category!,
            question,
            GameWagerTransformerFactory.GetForMegaBrindlex().GetForTotalScore(selectedClue.WagerAmount),
            isDailyDouble: false,
            impulsePurchaseAvailable: false,
            retryAvailable: false,
            answer => AnswerQuestion(selectedClue, answer),
            retryPrompt: null
        );
        View.SetRoundHeader(Logic.RoundType.Brindlex, boardName);
        View.DisablePassButton();
        View.PowerUps.HideAll();
        Audio.PlayMusic("thinking");

        // The buffer returned here is added to the question's own timer and also given to the
        // view's, so the animations don't eat into thinking time. With a setting of 10 seconds and
        // a buffer of 2, the question gets 12.
        var buffer = View.PlayAnimations(ActionExtensions.Empty, viewHasPowerUps: false, animationDelay, answerDelay);
        question.InitializeTimer(SettingStore.GetFloat("question_timer_length_seconds") + buffer);
        View.StartTimer(buffer);
    }

    public void Disable()
    {
        View.Active = false;
        Audio.PlayMusic("board");
    }

    /// <summary>
    /// Subscribers hear of the answer before the view receives its result, since the signal runs
    /// them at once.
    /// </summary>
    static AnswerQuestionResult AnswerQuestion(MegaBrindlexGame.SelectedClue selectedClue, Answer answer)
    {
        MegaBoardSignals.RaiseClueAnswered(answer);
        return new()
        {
            AnswerState = answer.Correct ? Logic.AnswerState.Correct : Logic.AnswerState.Wrong,
            Category = selectedClue.Category!,
            Question = selectedClue.Question,
        };
    }

    void OnTimeout()
    {
        View.RevealCorrectAnswer();
        View.DisableTimer();
        View.DisableUI();
        MegaBoardSignals.RaiseClueTimedOut();
        Audio.Play("timeout");
    }
}
