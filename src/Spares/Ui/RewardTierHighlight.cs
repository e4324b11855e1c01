/*
 * Builds its three children once, in the constructor, and afterwards only switches or fades them.
 * The pulse runs on the border's own alpha and TweenAlpha on the whole node's, so neither fade
 * overwrites the other. The silver ground stays off until EnableSilverFill turns it on.
 */
namespace Brindlex.Ui;

/// <summary>Marks the current row of a list of tiers: a border that pulses, a silver ground if wanted, and the player's picture.</summary>
public sealed class RewardTierHighlight : Node
{
    const float PulseTime = .4f,
        MaxAlpha = 1,
        MinAlpha = .5f;

    static readonly Skin silver = new() { Fill = new(0xF4F1FA, 0xB9B2CC), Radius = 24 };
    static readonly Skin border = new()
    {
        Radius = 24,
        Stroke = Kit.Ring(Kit.Gold, 5),
        Glow = new(0, 0, 18, Kit.Gold.Fade(.5f)),
    };

    readonly Box silverFill,
        highlightedBorder;
    readonly Node profile;

    public RewardTierHighlight() =>
        Children = [
            silverFill = new Box { Skin = silver, Active = false },
            highlightedBorder = new Box { Skin = border },
            profile = new SelfUpdatingAvatar { Place = LeftMiddle(-30, 60, 60) },
        ];

    public void HideProfile() => profile.Active = false;

    public void EnableSilverFill(bool enable) => silverFill.Active = enable;

    public void TweenAlpha(float initialAlpha, float finalAlpha, float time)
    {
        Alpha = initialAlpha;
        this.FadeTo(finalAlpha, time);
    }

    protected override void Created()
    {
        highlightedBorder.Alpha = MinAlpha;
        // The pulse goes up from the alpha set just before, taking .4 seconds from .5 to 1.
        highlightedBorder.FadeTo(MaxAlpha, PulseTime, Ease.InOutSine).PingPong();
    }
}
