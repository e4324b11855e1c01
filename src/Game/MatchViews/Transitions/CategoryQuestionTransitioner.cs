/*
 * Plays the flight of a clue above the screens as timed steps. Initialize loads the chosen cell,
 * the players and the counter, and switches the layer on; one of the two outward methods then
 * darkens the screen, lets the caller's callback switch screens under the dark and schedules the
 * hiding. PlayQuestionToCategory later runs the way back as a coroutine on the same data, so
 * Initialize must have come before it. The outward method also sets inDailyDouble, which the way
 * back reads.
 */
using System.Collections;

namespace Brindlex.MatchViews;

/// <summary>The layer above the screens on which a clue flies from the board, and its result back to it.</summary>
public sealed class CategoryQuestionTransitioner : Node
{
    public const int SortOrder = 10;

    const float T = QuestionCellAnimator.TimeToHitTarget;
    const float WagerPopExtraDelay = .3f,
        AnswerDelay = .4f,
        TransitionDurationMultiplier = .8f;
    const float DelayBeforeResultPopIn = .25f,
        TimeToShowResult = .2f,
        CheckboxTargetSize = .25f,
        BlackoutAlpha = .86f;

    static readonly Vec2 originalCheckboxPosition = (0, 8);

    readonly Box blackOverlay;
    readonly QuestionCellAnimator questionCell;
    readonly Lamp answerCheckbox;
    readonly AnswerCheckboxAnimator checkboxAnimator;
    readonly Particles applause;
    Players? players;
    QuestionCounterAnimator? questionCounterAnimator;
    int questionNumber;
    bool inDailyDouble;

    /// <param name="targetLocation">Where the clue screen shows what the clue is worth.</param>
    public CategoryQuestionTransitioner(Node targetLocation)
    {
        Active = false;
        Children =
        [
            blackOverlay = new Box(Kit.Night) { Bleed = true, Alpha = 0 },
            questionCell = new QuestionCellAnimator(targetLocation),
            applause = new Particles(Sparks.Blast) { Place = Centre(200, 200) },
            answerCheckbox = new Lamp { Place = Centre(120, 120) },
        ];
        checkboxAnimator = AddComponent(new AnswerCheckboxAnimator(answerCheckbox));
    }

    public void Initialize(CategoryQuestionTransitionerData data)
    {
        // A fade left over from the last clue would go on overwriting the alpha set below.
        blackOverlay.CancelTweens();
        Active = true;
        blackOverlay.Alpha = 0;
        questionCell.Initialize(data);
        questionNumber = data.QuestionNumber;
        players = data.Players;
        questionCounterAnimator = data.QuestionCounterAnimator;
        // The last result shrank and flew to its token, so the lamp gets back its size and place.
        answerCheckbox.Scale = 1;
        answerCheckbox.Position = originalCheckboxPosition;
        checkboxAnimator.Initialize();
    }

    /// <param name="transitionView">Switches the screens, given the delays of the clue's entrance and of its answers.</param>
    public float PlayCategoryToQuestion(Action<float, float> transitionView)
    {
        StopRoutines();
        inDailyDouble = false;
        Audio.Play("clueChosen");
        questionCell.GoToCenter();
        blackOverlay.FadeTo(BlackoutAlpha, T);
        Schedule(T, () => Audio.Play("clueCollectiblePopIn"));
        // The cell's TotalTime is .6 seconds, or .85 with a prize, so the screens switch after .48
        // or .68, when the .3 second blackout is complete.
        Schedule(
            questionCell.TotalTime * TransitionDurationMultiplier,
            () =>
            {
                transitionView(WagerPopExtraDelay, AnswerDelay);
                blackOverlay.FadeTo(0, T);
            }
        );
        // Without a prize the layer hides after 2 * .3 + .6 = 1.2 seconds, past the cell's landing
        // at .65 and the end of the overlay's fade at .78.
        Schedule(2 * T + questionCell.TotalTime, Hide);
        return T;
    }

    /// <param name="transitionView">Switches the screens, given the delay of the wager's entrance.</param>
    public float PlayCategoryToDailyDouble(Action<float> transitionView)
    {
        StopRoutines();
        inDailyDouble = true;
        questionCell.GoToDailyDouble();
        players?.ShowAllAtTop();
        blackOverlay.FadeTo(BlackoutAlpha, T);
        players?.MakeAITranslucent(tween: true);
        // Without a prize this is .6 seconds, the moment at which the cell begins to vanish; the
        // overlay is gone at .9 and the layer hides at 1.125.
        Schedule(
            questionCell.TotalTime,
            () =>
            {
                transitionView(T + WagerPopExtraDelay);
                blackOverlay.FadeTo(0, T);
            }
        );
        Schedule(1.75f * T + questionCell.TotalTime, Hide);
        return T;
    }

    /// <param name="transitionView">Switches from the clue to the board, behind the layer.</param>
    public void PlayQuestionToCategory(Action transitionView, Action? onComplete, Logic.AnswerState answerState)
    {
        // The transition to the clue may still be about to hide this layer, which it now must not.
        StopRoutines();
        players?.MakeAllInvisible();
        Active = true;
        Run(BackToBoard(transitionView, onComplete, answerState));
    }

    public void UpdateQuestionCellAmount(GameWager wager) => questionCell.UpdateAmount(wager);

    protected override void Created() => Lift(SortingLayer.Default, SortOrder, touchable: false);

    IEnumerator BackToBoard(Action transitionView, Action? onComplete, Logic.AnswerState answerState)
    {
        if (inDailyDouble)
            questionCell.ShowDailyDouble();
        else
            questionCell.HideDailyDouble();
        questionCell.HideCollectionPointFoundText();
        questionCell.ReturnToCenter();
        yield return blackOverlay.FadeTo(BlackoutAlpha, T);

        // Runs when the overlay is at its darkest, so that the switch of screens shows least.
        transitionView();
        players?.ShowAllAtTop();
        yield return Wait.Seconds(DelayBeforeResultPopIn);

        var shown = false;
        ShowAnswerResult(answerState, () => shown = true);
        // The checkbox reports its end by callback, so the coroutine polls a flag instead of
        // waiting a fixed time.
        yield return Wait.Until(() => shown);
        yield return Wait.Seconds(TimeToShowResult);

        var scoreTime = AnimateScoreAndCollectible(answerState);
        blackOverlay.FadeTo(0, scoreTime, Ease.OutQuad);
        // Calling ReturnToOriginalPosition here also starts the flight home. Its .3 seconds are
        // the whole wait when no score is animated and scoreTime is 0.
        yield return Wait.Seconds(Math.Max(scoreTime, questionCell.ReturnToOriginalPosition()));

        Hide();
        onComplete?.Invoke();
    }

    void ShowAnswerResult(Logic.AnswerState state, Action onComplete)
    {
        var correct = state == Logic.AnswerState.Correct;
        questionCell.HideDailyDouble();
        // A state that is neither Correct nor Pass shows as Wrong.
        answerCheckbox.State =
            correct ? LampState.Right
            : state == Logic.AnswerState.Pass ? LampState.Pass
            : LampState.Wrong;
        if (correct && inDailyDouble)
            applause.Burst(48);
        checkboxAnimator.BeginAnimation(shineAfter: correct, onComplete);
    }

    /// <summary>
    /// Gives the seconds that the score needs, or 0 when there is no token or user player to
    /// animate; the cell then flies home without fading.
    /// </summary>
    float AnimateScoreAndCollectible(Logic.AnswerState state)
    {
        // Question numbers count from 1 and tokens from 0, so question 3 takes token 2.
        if (
            questionCounterAnimator?.Counter.GetTokenForQuestion(questionNumber - 1) is not { } token
            || players is not { UserPlayer: { } user } bar
        )
            return 0;
        // Stays invisible until the flying lamp arrives, whose callback reveals it.
        token.Alpha = 0;
        // Comes before AnimateScore, which on a pass calls AnimatePlayers at once.
        bar.PrepareToAnimatePlayers();
        var moveTime = questionCell.AnimateScore(
            state,
            user,
            () => bar.AnimatePlayers(),
            bar.FlashUserPlayer,
            Ease.InOutCubic
        );
        return SendQuestionResultToQuestionCounter(moveTime, token, state);
    }

    float SendQuestionResultToQuestionCounter(float moveTime, Lamp token, Logic.AnswerState state)
    {
        var correct = state == Logic.AnswerState.Correct;
        checkboxAnimator.SetParticlesEnabled(correct);
        TweenHelper.MoveToPositionWhileScaling(
            token,
            answerCheckbox,
            moveTime,
            CheckboxTargetSize,
            () =>
            {
                checkboxAnimator.Initialize();
                token.Alpha = 1;
                token.Pulse(1.4f);
            }
        );
        // On a right answer the particles need time after the move, and hiding the layer earlier
        // would cut them off.
        return moveTime + (correct ? checkboxAnimator.ParticleSystemParticleLifetime : 0);
    }

    void Hide() => Active = false;
}
