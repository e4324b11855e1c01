/*
 * Builds a small badge naming the boosts of one reward and plays it once over the line. Initialize
 * sets the text and Animate shows it, so call them in that order; until then the badge is
 * transparent.
 */
namespace Brindlex.MatchViews;

/// <summary>What raised a reward: it pops over the reward's line, hangs there and melts into it.</summary>
public sealed class RewardBoostsView : Chip
{
    const float PopInTime = .25f,
        DelayBetweenShowAndHide = .6f,
        FadeOutTime = .25f,
        MeltDistance = 44;

    public RewardBoostsView()
        : base(Ui.Tag.Boost, 40, "")
    {
        Place = FromRight(-8, -26, 40, 40);
        Pivot = (1, .5f);
        Alpha = 0;
        IgnoreLayout = true;
    }

    public void Initialize(bool hasVipBonus, float journeyMultiplier, float eventPointsMultiplier)
    {
        List<string> badges = hasVipBonus ? [TranslationStore.GetTranslation("results.vip")] : [];
        // Factors of 1 or less get no badge. With VIP, 1.5 and 1, the VIP text and the 1.5 are
        // joined by a plus. Invariant formatting keeps the decimal point in every device language.
        foreach (var multiplier in (float[])[journeyMultiplier, eventPointsMultiplier])
            if (multiplier > 1)
                badges.Add(TextFormatter.TrailingMult(FormattableString.Invariant($"{multiplier}")));
        // A club's boost has no badge of its own.
        Text = badges.Count > 0 ? string.Join(" + ", badges) : TranslationStore.GetTranslation("results.bonus");
    }

    public void Animate(Action onComplete)
    {
        Scale = 0;
        Audio.Play("clueCollectiblePopIn");
        TweenHelper
            .PopAndFadeInImage(this, 1.1f, PopInTime)
            .AddOnComplete(() =>
            {
                // Shift and fade have the same delay and length and end together, so the fade
                // alone reports: .6 + .25 = .85 seconds after the pop.
                this.ShiftTo((0, -MeltDistance), FadeOutTime, Ease.InQuad).After(DelayBetweenShowAndHide);
                this.FadeTo(0, FadeOutTime).After(DelayBetweenShowAndHide).Then(onComplete);
            });
    }
}
