/*
 * Shows one tier as unreached, reached or current, and plays the changes between these. UpdateTier
 * sets the state at rest; then AnimateLines may fill or empty the line, and AnimateIconActivation
 * turns the badge into the current one, with its rays last. SpotOf gives the places of badge, rays
 * and line alike, so the three stay aligned.
 */
using System.Collections;

namespace Brindlex.Events;

/// <summary>One badge of the ladder with its name. Its line and its rays lie behind all badges, so the ladder places them.</summary>
public sealed class LeaguesTierIconsWithLines : Node
{
    const float POP_SCALE = 1.25f;
    const float BadgeSize = 140;
    const float LargeBadgeSize = 190;

    static readonly Color tierColorDisabled = 0x9C8FA8;
    static readonly ChipStyle reached = Ui.Tag.Dark with
    {
        Skin = new() { Fill = Kit.Plum5, Radius = Corners.Pill },
        Text = .56f,
    };
    static readonly ChipStyle unreached = reached with
    {
        Skin = reached.Skin! with { Fill = Kit.Night },
        Color = Kit.Lilac,
    };
    static readonly ChipStyle current = new(Kit.RosePlate, Face.Display, Kit.White) { Text = .64f, Margin = .5f };

    readonly Picture tierIcon;
    readonly Chip name;
    readonly int index;

    public LeaguesTierIconsWithLines(LeagueTierViewData tier)
    {
        index = tier.Index;
        var size = LeagueHelper.IsLastTier(index) ? LargeBadgeSize : BadgeSize;
        Place = Anchored(SpotOf(index), size, size);
        Children =
        [
            tierIcon = new Picture(LeagueHelper.GetBadgeForTier(index)),
            name = new Chip(unreached, 32, tier.Name) { Place = BottomCentre(-24, 32, 32) },
        ];
        GodRay = new Node
        {
            Place = Place,
            Active = false,
            Children =
            [
                new Rays { Place = Centre(680, 680) },
                new Box { Skin = Kit.Glow(0xFFB3D0, .9f), Place = Centre(340, 340) },
            ],
        };
        // The lowest tier has nothing below it: Max keeps SpotOf from a negative tier, and the
        // line, which has no length, stays hidden.
        Line = new LadderLine(SpotOf(Math.Max(0, index - 1)), SpotOf(index)) { Active = index > 0 };
    }

    public Node GodRay { get; }

    /// <summary>From the tier below.</summary>
    public LadderLine Line { get; }

    public void UpdateTier(bool active)
    {
        ShowReached(active);
        Line.Lit = active ? 1 : 0;
    }

    public void AnimateLines(bool promotion, float animTime, float delay)
    {
        // Grey at once in both directions: after a promotion Pop lights the badge again, after a
        // demotion it stays grey.
        ShowReached(false);
        Line.Lit = promotion ? 0 : 1;
        // Runs from 0 to 1 for a promotion and from 1 to 0 for a demotion.
        this.Animate(Line.Lit, 1 - Line.Lit, animTime, lit => Line.Lit = lit, Ease.Linear).After(delay);
    }

    public void AnimateIconActivation(float popAnimTime, float delay) => Run(Pop(popAnimTime, delay));

    IEnumerator Pop(float seconds, float delay)
    {
        yield return Wait.Seconds(delay);
        // Brings the badge to the size of the last tier's: 190 / 140 is about 1.36, with a peak of
        // about 1.7. The last tier's own ends at 1 and peaks at 1.25.
        var size = LargeBadgeSize / Width;
        Audio.Play("collectibleToPanel");
        tierIcon.TintTo(Kit.White, seconds);
        // The icon grows past the node's lower edge by 25 while the node keeps its size, so the
        // name goes down by as much, to -61. For the last tier it is -36.
        name.Place = BottomCentre(-36 - (LargeBadgeSize - Width) / 2, 44, 44);
        name.Label.Font = current.Font;
        name.Style = current;
        yield return tierIcon.ScaleTo(size * POP_SCALE, seconds, Ease.InOutQuad);
        yield return tierIcon.ScaleTo(size, seconds, Ease.InOutQuad);
        GodRay.FadeIn();
    }

    void ShowReached(bool isReached)
    {
        tierIcon.Tint = isReached ? Kit.White : tierColorDisabled;
        name.Style = isReached ? reached : unreached;
        GodRay.Active = false;
    }

    // Three to a row, to and fro from the bottom; the last two have the top row to themselves.
    static Vec2 SpotOf(int tier)
    {
        // Odd rows run backwards, so a row starts right above the end of the one below. Tier 2 has
        // column 2 and x 524; tier 3 has row 1, column 2 - 0 = 2 and the same x, so the line
        // between them goes straight up.
        var row = tier / 3;
        var column = row % 2 == 0 ? tier % 3 : 2 - tier % 3;
        var x = LeagueHelper.IsLastTier(tier) ? 420 : 116 + column * 204;
        var y = 152 + row * 194;
        return (x / 640f, y / 1136f);
    }
}
