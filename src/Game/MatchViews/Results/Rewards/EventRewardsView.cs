/*
 * Turns a wide reward line into one for event totals, whose icon is known only when the match data
 * arrives.
 */
namespace Brindlex.MatchViews;

/// <summary>The event points or reward generators of a match.</summary>
public sealed class EventRewardsView(string caption) : RewardLine(null, caption, wide: true)
{
    /// <summary>
    /// Zero points still show the line, since Show hides it for null alone.
    /// </summary>
    public void Initialize(string? icon, int basePoints)
    {
        Icon.Path = icon;
        Show(basePoints, TextFormatter.Commas);
    }

    public void TweenPointsBy(int increment, Action? onComplete) => PopAndCountBy(increment, onComplete);

    public IAdExplosionAnimationHooks CreateAdAnimationLogic(int totalPoints, int rewardedPoints, Action onComplete) =>
        new EventPointsAdExplosionAnimationHooks(totalPoints, rewardedPoints, Icon.Path, Icon, AmountText, onComplete);
}
