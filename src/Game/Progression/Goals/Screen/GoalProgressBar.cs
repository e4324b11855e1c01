/*
 * Draws a goal's progress as a filling bar with its count to the right. Show sets both at once,
 * AnimateProgress later fills the bar from what Show left there, and ShowCompleted reuses Show and
 * then gives bar and count the full width. Call Show first, since AnimateProgress passes on only
 * an end value.
 */
namespace Brindlex.Progression;

/// <summary>A bar with its count beside it. Once complete it takes the whole width and says so.</summary>
public sealed class GoalProgressBar : Node
{
    const float CountWidth = 84;
    const float LongCountWidth = 118;

    readonly SimpleProgressBar bar;
    readonly Skin paint;
    readonly Color countColor;

    public GoalProgressBar(Skin? paint = null, Color? countColor = null, float textSize = 18)
    {
        this.paint = paint ?? Bar.Mint;
        this.countColor = countColor ?? Kit.Cream;
        bar = Add(new SimpleProgressBar(this.paint, textSize));
    }

    /// <summary>Also stops a filling that is under way or about to begin.</summary>
    public void Show(int progress, int requirement)
    {
        // The delay before a filling runs on this node and the filling itself on the bar, so both
        // are cancelled.
        this.CancelTweens();
        bar.CancelTweens();
        bar.Initialize(requirement, paint);
        bar.SetProgress(progress);
        // Up to 999 the bar ends 84 short of the right edge; from 1000 on it ends 118 short, to
        // fit longer counts.
        var countWidth = requirement < 1000 ? CountWidth : LongCountWidth;
        bar.Place = Fill(0, 2, countWidth, 2);
        bar.ProgressCount.Place = RightMiddle(4 - countWidth, countWidth - 12, 30);
        bar.ProgressCount.Align = TextAlign.Left;
        bar.ProgressCount.Color = countColor;
        bar.ProgressCount.Shadow = default;
    }

    public void ShowCompleted()
    {
        // Goes first, because it also sets the places and the alignment that the lines below
        // replace.
        Show(1, 1);
        bar.SetComplete(true);
        bar.SetDefaultCompletedText();
        bar.Place = Fill();
        bar.ProgressCount.Place = Fill();
        bar.ProgressCount.Align = TextAlign.Centre;
    }

    public void AnimateProgress(int end, float delay, float seconds, Action onComplete) =>
        this.Delay(delay, () => bar.AnimateProgress(end, seconds, onComplete));
}
