namespace Brindlex.Ui;

/// <summary>The way through a level. A gain fills it once for each level passed, in the same time however many they are.</summary>
/// <param name="maxProgressEmptyVisual">At the top level it shows empty rather than full.</param>
public sealed class LevelProgressBar(
    Bar slider,
    ILevelCurveInfo curveInfo,
    IPlayerLevel playerLevel,
    ILevelDisplay levelDisplay,
    ILevelProgressBarAnimator animator,
    bool maxProgressEmptyVisual = false
)
{
    public const float TWEEN_TIME = 1.4f;

    long lastXp = -1;

    /// <summary>The part that is always filled.</summary>
    public float SliderDeadzone { get; init; }
    public bool XpSame => lastXp == playerLevel.GetCumulativeXp();

    public void UpdateXp(bool tween, Action? onComplete = null)
    {
        if (XpSame)
        {
            onComplete?.Invoke();
            return;
        }
        lastXp = playerLevel.GetCumulativeXp();
        var level = playerLevel.GetLevel();
        var start = curveInfo.GetXpRequired(level);
        var next = curveInfo.GetXpRequired(level + 1);
        var fraction = start < next ? Math.Clamp((float)(lastXp - start) / (next - start), 0, 1) : 1;
        var units = Math.Max(fraction, fraction + level - levelDisplay.DisplayLevel);
        var emptied = start >= next && maxProgressEmptyVisual;
        if (emptied)
            animator.End(null);
        if (!tween || emptied || units <= 0)
        {
            Settle(emptied ? 0 : Drawn(fraction));
            onComplete?.Invoke();
            return;
        }
        animator.Begin();
        Fill(
            slider.Value,
            units,
            TWEEN_TIME / MathF.Ceiling(units),
            () =>
            {
                Settle(Drawn(fraction));
                animator.End(onComplete);
            }
        );
    }

    void Fill(float from, float units, float segmentSeconds, Action onFilled) =>
        slider
            .Animate(from, Drawn(Math.Min(units, 1)), segmentSeconds, value => slider.Value = value)
            .Then(
                units <= 1
                    ? onFilled
                    : () =>
                    {
                        levelDisplay.Increment();
                        Fill(0, units - 1, segmentSeconds, onFilled);
                    }
            );

    void Settle(float value)
    {
        levelDisplay.FinalizeText();
        slider.Value = value;
    }

    float Drawn(float fraction) => SliderDeadzone + (1 - SliderDeadzone) * fraction;
}
