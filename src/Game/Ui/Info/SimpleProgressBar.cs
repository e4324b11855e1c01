/*
 * Keeps a bar's fill, its written count and its shine in step. Initialize stores the maximum and
 * the look but redraws neither fill nor text, so SetProgress or AnimateProgress has to follow it.
 * AnimateProgress feeds SetProgress step by step, starting from the value last displayed.
 */
namespace Brindlex.Ui;

/// <summary>A bar with its count written on it. <see cref="ProgressCount"/> can be given another place.</summary>
public sealed class SimpleProgressBar : Bar
{
    public const float DEFAULT_SLIDER_PROGRESS_TIME = 1;

    static readonly Shade underText = new(0, 1, 3, Kit.Night);

    readonly Skin basePaint;
    readonly GenericShineAnimator shine;
    int maximum = 1;
    float displayedValue;

    public SimpleProgressBar(Skin? paint = null, float textSize = 18)
        : base(paint ?? Rose)
    {
        basePaint = Paint;
        ProgressCount = Add(new ZText("", textSize, Kit.White) { Wrap = false, Shadow = underText });
        shine = AddComponent(new GenericShineAnimator(this));
    }

    public ZText ProgressCount { get; }
    public bool Percentage { get; init; }
    public bool DoNotClampTextToMaxValue { get; init; }

    public void Initialize(int maxProgress, Skin? fill = null, bool shineActive = false)
    {
        maximum = maxProgress;
        ApplyLook(fill ?? basePaint, shineActive);
    }

    public void SetProgress(float progress)
    {
        // Math.Clamp throws when its upper bound is below its lower one, so a negative maximum
        // counts as 0 here.
        var clamped = Math.Clamp(progress, 0, Math.Max(0, maximum));
        // With a maximum of 10 and a progress of 12 the bar is full either way, but the count says
        // 12 if the text is not clamped and 10 if it is.
        displayedValue = DoNotClampTextToMaxValue ? progress : clamped;
        Value = clamped / maximum;
        ProgressCount.Text = Percentage ? PercentageText() : TextFormatter.CashFraction((long)displayedValue, maximum);
    }

    /// <summary>
    /// The text lasts until the next SetProgress, which writes the count over it; a running
    /// AnimateProgress does so too.
    /// </summary>
    public void SetCustomText(string text) => ProgressCount.Text = text;

    public void SetDefaultCompletedText() => SetCustomText(TranslationStore.GetTranslation("completed"));

    public void AnimateProgress(int end, float duration = DEFAULT_SLIDER_PROGRESS_TIME, Action? onComplete = null) =>
        this.Animate(displayedValue, end, duration, SetProgress, Ease.OutSine).Then(onComplete);

    public void SetComplete(bool completed) => ApplyLook(completed ? Mint : basePaint, completed);

    void ApplyLook(Skin fill, bool shining)
    {
        // Dark ink without a shadow needs both the shine and the mint fill, as SetComplete(true)
        // gives them; any other pair gets white.
        Paint = fill;
        (ProgressCount.Color, ProgressCount.Shadow) =
            shining && fill == Mint ? (Kit.MintInk, default) : (Kit.White, underText);
        if (shining)
            shine.StartIdleAnimation();
        else
            shine.StopIdleAnimation();
    }

    string PercentageText()
    {
        // A maximum of 0 or less reads as 0 percent instead of dividing by it.
        var percent = TextFormatter.Percent(maximum > 0 ? displayedValue / maximum : 0);
        return maximum < 1000
            ? percent
            : TranslationStore.GetTranslation("simple_progress_bar_percentage", percent, TextFormatter.Cash(maximum));
    }
}
