/*
 * Lays a silver fill, a pulsing border and the player's avatar over a row. The pulse changes the
 * border's alpha and TweenAlpha that of the whole node, so both can run at once.
 */
namespace Brindlex.Progression;

/// <summary>Marks the player's row in a list of tiers: a pulsing border with the player's picture on its left.</summary>
public sealed class RewardTierHighlight : Node
{
    const float PulseTime = .4f,
        MinAlpha = .5f;

    static readonly Skin ring = new()
    {
        Fill = Kit.Amber.Fade(.12f),
        Radius = 16,
        Stroke = new(4, Kit.Amber, Out: 2),
    };

    readonly Box border,
        silverFill;
    readonly SelfUpdatingAvatar profile;

    public RewardTierHighlight() =>
        Children = [
            silverFill = new Box(Kit.Lilac.Fade(.25f), 16) { Active = false },
            border = new Box { Skin = ring },
            profile = new SelfUpdatingAvatar { Place = LeftMiddle(2, 60, 60) },
        ];

    public void HideProfile() => profile.Active = false;

    public void EnableSilverFill(bool enable) => silverFill.Active = enable;

    /// <summary>
    /// The assignment inside the call sets the starting alpha immediately, so the old alpha does
    /// not show before the tween's first step.
    /// </summary>
    public void TweenAlpha(float initialAlpha, float finalAlpha, float time) =>
        TweenHelper.Alpha(this, finalAlpha, Alpha = initialAlpha, time);

    protected override void Created() =>
        TweenHelper.Alpha(border, 1, MinAlpha, PulseTime).Eased(Ease.InOutSine).PingPong().Idle();
}
