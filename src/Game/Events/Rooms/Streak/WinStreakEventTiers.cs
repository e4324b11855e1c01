/*
 * Places the steps as a staircase around a streak that may be fractional. Initialize creates the
 * steps, HighlightCurrentTier colours them, and Arrange positions them; the climb calls Arrange
 * for each value between two tiers and colours again at the end.
 */
namespace Brindlex.Events;

/// <summary>The steps of the win-streak room, the highest on top. They slide so that the player's stays fourth from the top.</summary>
public sealed class WinStreakEventTiers : Node
{
    const float TweenTierChangeTime = .7f;
    const float StepGap = 6;
    const float StepAcross = 68;
    const float TopStepLeft = 424;
    const float TopMargin = 14;
    const int StepsAbovePlayer = 3;
    const int StepsInSight = 6;

    readonly Node steps = new();
    readonly SelfUpdatingAvatar marker = new() { Active = false };
    WinStreakEventTier[] tiers = [];
    float shownStreak;

    public WinStreakEventTiers()
    {
        Clips = true;
        Children = [steps, marker];
    }

    public void Initialize(int numTiers)
    {
        // A climb still running would otherwise go on to arrange and colour the new steps.
        this.CancelTweens();
        steps.DestroyChildren();
        tiers = Make(numTiers, i => steps.Add(new WinStreakEventTier(numTiers - i)));
    }

    public void HighlightCurrentTier(int currentTier)
    {
        marker.Active = currentTier >= 1;
        foreach (var tier in tiers)
            tier.ShowFor(currentTier);
        Arrange(currentTier);
    }

    public void HighlightCurrentTierThenAnimateChange(int initialTier, int newTier, Action? onComplete)
    {
        HighlightCurrentTier(initialTier);
        // At tier 0 the highlight has just hidden the marker. It is shown again so that the player
        // can hop up onto step 1.
        marker.Active = true;
        if (initialTier == newTier)
        {
            onComplete?.Invoke();
            return;
        }
        this.Animate(initialTier, newTier, TweenTierChangeTime, Arrange, Ease.InOutCubic)
            .Then(() => HighlightCurrentTier(newTier))
            .Then(onComplete);
    }

    protected override void Resized() => Arrange(shownStreak);

    // Between two whole numbers the player is in the middle of a hop.
    void Arrange(float streak)
    {
        shownStreak = streak;
        var stepDown = MathF.Floor((Height - TopMargin) / StepsInSight);
        var stepHeight = stepDown - StepGap;
        // With 10 tiers, streak 5 puts step 8 on top and the player fourth. Streak 2 would give 5,
        // but the minimum of 6 keeps six steps in view, with the player fifth.
        var topTier = Math.Max(streak + StepsAbovePlayer, Math.Min(StepsInSight, tiers.Length));
        foreach (var tier in tiers)
        {
            // The top step starts at 424 and each one below it 68 further left, down to 16 at six
            // steps.
            var (left, top) = Corner(tier.TierNumber);
            tier.Place = At(left, top, WinStreakEventTier.Length, stepHeight);
            tier.LengthInSight = Viewport.Width - left;
            // Steps above the top fade: halfway from 5 to 6 the top is 8.5, so step 9 has alpha
            // .5.
            tier.Alpha = Math.Clamp(topTier + 1 - tier.TierNumber, 0, 1);
        }
        var (x, y) = Corner(streak);
        // The sine is 0 on whole streaks and 1 halfway, which lifts the marker by up to 44 during
        // a hop.
        marker.Place = At(x + 6, y + stepHeight / 2 - 48 - 44 * float.SinPi(streak % 1), 76, 76);

        (float Left, float Top) Corner(float tier) =>
            (Math.Max(16, TopStepLeft - (topTier - tier) * StepAcross), TopMargin + (topTier - tier) * stepDown);
    }
}
