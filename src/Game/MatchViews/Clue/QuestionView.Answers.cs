/*
 * Takes an answer from its button to the controller's callback. CreateAnswers builds the buttons,
 * and OnAnswerTapped chooses between marking the answer, offering a retry and letting a double
 * chance pass unmarked; what is submitted goes out through answerQuestion after a short delay. The
 * flag answeredQuestion is shared with the entrance and the photo zoom, which must not bring the
 * controls back once it is set.
 */
namespace Brindlex.MatchViews;

// From the tap on an answer to its being submitted.
public sealed partial class QuestionView
{
    const float SubmitDelay = .5f,
        RightAnswerDelay = .25f;

    readonly List<AnswerView> answers = [];
    Func<Answer, AnswerQuestionResult>? answerQuestion;
    bool answeredQuestion,
        isRetryAvailable;

    /// <summary>Shows the open clue's answers again, after one has been taken away.</summary>
    /// <param name="softReset">Keeps the glow of a double chance.</param>
    public void Refresh(Logic logic, bool softReset)
    {
        var models = logic.OpenQuestion.Answers;
        // Bounded by the shorter list, so that neither is indexed past its end.
        for (var i = 0; i < Math.Min(models.Count, answers.Count); i++)
            answers[i].SetContent(models[i], softReset);
        passButton.Usable = true;
        answeredQuestion = false;
        Timer.Held = false;
    }

    /// <summary>For a time-out and a pass: every answer shows its mark.</summary>
    public void RevealCorrectAnswer()
    {
        // Set before the photo closes: OnZoomOut then returns at once and does not make the
        // power-ups interactive again.
        answeredQuestion = true;
        warningGlow.TurnOff();
        // An enlarged photo would cover them.
        photoClueHolder.InstantiatedObject?.ZoomOut();
        answers.ForEach(answer => answer.AutomaticAnswerReveal());
    }

    public void OnRetryExit() => isRetryAvailable = false;

    public void OnRetryCancelled(AnswerView answer)
    {
        DisableUI();
        // The null prompt keeps the same wrong answer from raising the offer a second time.
        Schedule(SubmitDelay, () => OnAnswerTapped(answer, null));
    }

    void CreateAnswers(List<Answer> models, Action<AnswerView>? retryPrompt)
    {
        foreach (var model in models)
        {
            // The count serves as this button's index because the button joins the list only at
            // the end of the pass; the list must therefore be empty on entry.
            var answer = answersContainer.Add(
                new AnswerView(answers.Count, model) { Place = AnswerPlace(answers.Count, models.Count) }
            );
            answer.SetContent(model, softReset: false);
            answer.SetAction(() => OnAnswerTapped(answer, retryPrompt));
            // Stays off until the entrance is over and Finish enables it.
            answer.Disable();
            answers.Add(answer);
        }
    }

    void OnAnswerTapped(AnswerView answer, Action<AnswerView>? retryPrompt)
    {
        if (selectedQuestion is not { TimerStarted: true })
            return;
        var wrong = !answer.AnswerModel.Correct;
        if (wrong && powerUpPool?.HasPowerUp(PowerUpType.DoubleChance) == true)
            Audio.Play("powerupDoubleChance");
        else if (!wrong || !isRetryAvailable)
            RevealAnswer(answer);
        else if (retryPrompt != null)
        {
            Timer.Held = true;
            retryPrompt(answer);
            return;
        }
        // Only taps that are to be submitted get here; a retry offer has already returned with the
        // timer held.
        DisableUI();
        answers.ForEach(other => other.HideGlow());
        answeredQuestion = Timer.Held = true;
        // The callback runs when the delay is over, before the animation, which is given its
        // result.
        Schedule(SubmitDelay, () => PowerUps.TryAnimatePowerUpToAnswer(answer, answerQuestion!(answer.AnswerModel)));
    }

    void RevealAnswer(AnswerView answer)
    {
        Timer.Disable();
        warningGlow.TurnOff();
        answer.ShowCheckboxFromTap();
        if (answer.AnswerModel.Correct)
        {
            wager.FadeOutShield();
            Audio.Play("answerCorrect");
            if (dailyDouble)
                Audio.Play("dailyDoubleCorrect");
            return;
        }
        // Falls between the tap's own mark and the submission at .5 s. If no answer is correct,
        // nothing more is shown.
        Schedule(RightAnswerDelay, () => answers.FindLast(other => other.AnswerModel.Correct)?.AutomaticAnswerReveal());
        wager.BreakShield();
        Audio.Play("answerIncorrect");
    }
}
