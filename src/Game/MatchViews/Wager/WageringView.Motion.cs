/*
 * Plays the entrances that PlayAnimations picks from, and the spin that hides a category change.
 * PrepareEntrance runs at the end of the setup and hides what the entrance will bring in. The
 * daily double then enters in one call, while the final round runs as a coroutine that waits for
 * the header's callbacks.
 */
using System.Collections;

namespace Brindlex.MatchViews;

// The two entrances, and the shuffle of the final round's category.
public sealed partial class WageringView
{
    const float AmountPopSeconds = .22f,
        ButtonPopupDelayRatio = .33f,
        ShuffleSeconds = .8f;

    readonly Node content,
        dice;
    readonly ZText dailyDoubleTitle,
        finalTitle;
    readonly RoundHeaderAnimator roundHeader;
    readonly HostFigure host;

    void PrepareEntrance()
    {
        wager.Active = false;
        submitButton.Active = false;
        content.Active = !final;
        finalTitle.Active = false;
        // MoveToClueBoard later takes this same vector off its node's offset, so a title that
        // starts here ends at 0.
        finalTitle.Offset = roundHeader.OffsetVector;
        if (final)
            Players.Hide();
    }

    void EnterDailyDouble()
    {
        wager.Slam();
        dailyDoubleTitle.Pulse(1.12f, .4f);
        host.React(HostMood.Surprised);
        submitButton.Appear().After(AmountPopSeconds * ButtonPopupDelayRatio);
        Players.UserPlayer?.AnimateDailyDouble(AmountPopSeconds * .5f);
    }

    IEnumerator EnterFinalRound()
    {
        var popped = false;
        var moved = false;
        roundHeader.PopInRoundHeader(() => popped = true);
        yield return Wait.Until(() => popped);
        yield return Wait.Seconds(.4);
        // Cancels the header's tweens, so it has to wait until the pop has reported back.
        roundHeader.PrepareForMove();
        Audio.Play("finalBrindlexIntro");
        roundHeader.MoveToClueBoard(() => moved = true);
        content.RiseIn(.25f);
        yield return Wait.Until(() => moved);
        wager.Slam();
        host.React(HostMood.Happy);
        submitButton.Appear();
        yield return Wait.Seconds(.3);
        Players.Show(Players.ShowCrown, 0);
    }

    Tween SpinCategory()
    {
        Audio.Play("categoryShuffle");
        category.Text = "? ? ?";
        // The remainder keeps its sign: -450 gives -90, and the final -720 gives 0, so the dice
        // end upright.
        dice.Animate(0, -720, ShuffleSeconds, angle => dice.Rotation = angle % 360, Ease.OutCubic);
        return category.Animate(0, 1080, ShuffleSeconds, angle => category.Turn = (angle % 360, 0), Ease.OutQuad);
    }
}
