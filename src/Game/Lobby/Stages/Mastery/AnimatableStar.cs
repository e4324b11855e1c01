/*
 * Stacks a glow, an empty star and a filled one, and fills the star by activating nodes; Animate
 * builds on Fill.
 */
namespace Brindlex.Lobby;

/// <summary>An empty star that can be filled, at once or with a flourish.</summary>
public sealed class AnimatableStar : Node
{
    static readonly Skin glow = Kit.Glow(Kit.Amber, .55f);

    readonly Box sparkle = new()
    {
        Skin = glow,
        Place = new(-.3f, 1.3f, 0, 0),
        Active = false,
    };
    readonly Picture starFill = new("kit/star-on") { Active = false };

    public AnimatableStar() => Children = [sparkle, new Picture("kit/star-off"), starFill];

    public void Fill(bool sparkle)
    {
        starFill.Active = true;
        // The parameter hides the field of the same name, hence the qualifier.
        this.sparkle.Active = sparkle;
    }

    public void Animate()
    {
        Fill(sparkle: true);
        sparkle.FadeIn(.4f);
        // Scale and rotation are set before their tweens, which start from these values.
        starFill.Scale = 0;
        starFill.Rotation = 140;
        starFill.RotateTo(0, .45f, Ease.OutCubic);
        // Growing takes .3 and settling .15, so both end with the .45 turn, and the gleam comes
        // last.
        starFill
            .ScaleTo(1.5f, .3f, Ease.OutCubic)
            .Then(() => starFill.ScaleTo(1, .15f, Ease.InQuad).Then(() => starFill.Gleam()));
    }
}
