/*
 * Shows a clue's value and the shield in front of it. Set puts a value up at once and clears what
 * was running, while SetAndAnimate counts from one value to another. The shield comes with
 * DisplayShield and leaves by FadeOutShield or, with sound and a fall, by BreakShield.
 */
namespace Brindlex.MatchViews;

/// <summary>What a clue is worth, with the shield that takes the penalty for a wrong answer.</summary>
public sealed class QuestionWager : Box
{
    readonly Picture background,
        shield;
    readonly GameWagerView wagerView;
    Tween? counting;

    /// <param name="pill">On amber, 156 x 72, as on the clue; else a large bare numeral, 560 x 104, as on the wager.</param>
    public QuestionWager(bool pill = true)
    {
        (Skin, Place) = pill ? (Kit.AmberPill, Centre(156, 72)) : (null, Centre(560, 104));
        Children =
        [
            background = new Picture(null, Fit.Cover, radius: 36) { Active = pill },
            wagerView = pill
                ? new GameWagerView(46, Kit.Ink) { Place = Fill(left: 14, right: 14) }
                : new GameWagerView(100),
            shield = new Picture("shield") { Place = FromRight(-38, -22, 64, 64), Active = false },
        ];
        if (!pill)
            wagerView.Label.Shadow = Kit.TextDrop;
    }

    public void Set(GameWager wager, IGameTheme theme)
    {
        SetSprite(theme);
        shield.CancelTweens();
        shield.Active = false;
        // A count still running would go on writing its own numbers over the new value.
        counting?.Cancel();
        wagerView.Initialize(wager);
    }

    public void SetSprite(IGameTheme theme) => theme.SetupQuestionWager(background);

    public void SetAndAnimate(GameWager oldWager, GameWager newWager)
    {
        counting = wagerView.TweenCount(oldWager, newWager, .5f);
        this.Pulse(1.25f, .5f);
        this.Gleam();
    }

    public void DisplayShield()
    {
        // BreakShield leaves the shield turned and shifted, so its tweens are stopped and its pose
        // is put back before it appears again.
        shield.CancelTweens();
        shield.Alpha = 1;
        shield.Rotation = 0;
        shield.Offset = 0;
        shield.Appear();
    }

    public void FadeOutShield()
    {
        if (shield.Active)
            shield.FadeOut();
    }

    public void BreakShield()
    {
        if (!shield.Active)
            return;
        Audio.Play("powerupNoPenalty");
        // The shield swells first. The turn and the shift run from .15 to .55 seconds and the fade
        // from .3 to .55, so they end together.
        shield.ScaleTo(1.6f, .12f, Ease.OutQuad);
        shield.RotateTo(-40, .4f, Ease.InQuad).After(.15f);
        shield.ShiftTo((10, -70), .4f, Ease.InQuad).After(.15f);
        shield.FadeOut(.25f).After(.3f);
    }
}
