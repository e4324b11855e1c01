/*
 * Plays an endless demonstration while the power-up is explained. Each round resets the scene,
 * brings in the token and hands this animator to the kind of power-up, whose routine is then
 * waited for. The public routines are the scenes on offer; each sends the token to its target or
 * shows its effect on the nodes that the constructor built.
 */
using System.Collections;

namespace Brindlex.MatchViews;

/// <summary>A clue in miniature, on which a power-up does its work over and over.</summary>
public sealed partial class PowerUpInfoModalAnimator : Box
{
    const int InitialQuestionPrice = 400;
    const float QuestionPriceTweenTime = .5f;

    readonly Token token,
        find;
    readonly Price questionPrice;
    readonly Picture shield;
    readonly Tag gain;
    readonly Bar timer;
    readonly AnswerKey[] answers;
    readonly PowerUpType type;

    /// <summary>
    /// Starts from the top at each activation, and Reset clears whatever an interrupted round left
    /// behind.
    /// </summary>
    protected override void Activated() => Run(Demonstrate());

    IEnumerator Demonstrate()
    {
        while (true)
        {
            Reset();
            yield return token.Appear();
            yield return Wait.Seconds(.5);
            yield return token.Pulse(1.2f);
            // Waits for the whole scene, so the pause and the next Reset cannot cut into it.
            yield return Run(PowerUpKind.Of(type).Demonstrate(this));
            yield return Wait.Seconds(1.5);
        }
    }

    void Reset()
    {
        foreach (var answer in answers)
            answer.Look = AnswerLook.Ready;
        // Undoes the shift that FlyTo left on the token.
        token.Offset = 0;
        shield.Active = false;
        gain.Active = false;
        questionPrice.Text = $"{InitialQuestionPrice}";
        // A power-up that helps when time is short starts with a quarter of the bar in the low
        // colour, so that the refill in ExtraTime stands out.
        var shortOfTime = PowerUpKind.Of(type).HelpsWhenShortOfTime;
        timer.Value = shortOfTime ? .25f : .7f;
        timer.Paint = shortOfTime ? Bar.Low : Bar.Amber;
    }

    public IEnumerator Bomb()
    {
        yield return FlyTo(answers[2]);
        answers[2].Become(AnswerLook.TakenAway);
    }

    /// <summary>
    /// The first key is shown wrong and then taken away, the others return to ready, and the second
    /// key turns out right: one miss is forgiven.
    /// </summary>
    public IEnumerator DoubleChance()
    {
        foreach (var answer in answers)
            answer.Become(AnswerLook.SecondChance);
        yield return Wait.Seconds(.7);
        yield return answers[0].Become(AnswerLook.Wrong);
        yield return FlyTo(answers[0]);
        foreach (var answer in answers)
            answer.Look = answer == answers[0] ? AnswerLook.TakenAway : AnswerLook.Ready;
        yield return Wait.Seconds(.5);
        answers[1].Become(AnswerLook.Right);
    }

    public IEnumerator ExtraTime()
    {
        yield return FlyTo(timer);
        // The colour of plenty returns before the bar rises to .9.
        timer.Paint = Bar.Amber;
        timer.MoveValueTo(.9f);
    }

    public IEnumerator NoPenalty()
    {
        yield return FlyTo(questionPrice);
        yield return shield.Appear();
        yield return Wait.Seconds(.4);
        // The wrong answer comes only after the shield is up, and the price stays as it was.
        yield return answers[0].Become(AnswerLook.Wrong);
        shield.Shake();
    }

    public IEnumerator QuestionPriceDoubler()
    {
        yield return FlyTo(questionPrice);
        questionPrice.Pulse(1.2f, QuestionPriceTweenTime);
        // Counts from 400 to 800 in the same half second as the pulse; the right answer waits for
        // the end of the count.
        yield return TweenHelper.TweenCount(
            questionPrice.Label,
            InitialQuestionPrice,
            InitialQuestionPrice * 2,
            QuestionPriceTweenTime,
            count => $"{count}"
        );
        answers[1].Become(AnswerLook.Right);
    }

    public IEnumerator CollectibleMultiplier()
    {
        yield return FlyTo(find);
        yield return gain.Appear();
        answers[1].Become(AnswerLook.Right);
    }

    Tween FlyTo(Node target)
    {
        // The target's position is put into the token's own terms, and the difference is the shift
        // needed from its resting place.
        token.ShiftTo(token.LocalPositionOf(target) - token.LocalPosition, .4f, Ease.InOutCubic);
        // The shrinking starts at .35 and ends at .5 seconds, after the flight of .4, so waiting
        // for this tween covers both.
        return token.ScaleTo(0, .15f, Ease.InQuad).After(.35f);
    }
}
