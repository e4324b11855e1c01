/*
 * Builds the frame from two layers: the border's own skin carries the stage's gradient, and a dark
 * box inset by Thickness covers all but its rim. ApplyLook can be called again for another stage,
 * since it replaces the skin and both paths.
 */
namespace Brindlex.Ui;

/// <summary>The frame around the board, 628 wide, in a stage's two colours and with its two pictures on the upper corners.</summary>
public class BoardBorder : Box
{
    public const float Thickness = 9;

    static readonly Skin inside = new()
    {
        Fill = 0x2A1040,
        Radius = 22,
        Inner = Kit.Shadow(4, 8, .6f),
    };

    /// <summary>
    /// The negative X scale mirrors the right picture, so that it faces the other way.
    /// </summary>
    readonly Picture left = new() { Place = At(14, -64, 72, 72) },
        right = new() { Place = FromRight(6, -68, 76, 76), Scale = (-1, 1) };

    public BoardBorder() => Children = [new Box { Skin = inside, Place = Inset(Thickness) }, left, right];

    public BoardBorder(Color top, Color bottom, string? leftPicture, string? rightPicture)
        : this() => ApplyLook(top, bottom, leftPicture, rightPicture);

    public void ApplyLook(Color top, Color bottom, string? leftPicture, string? rightPicture)
    {
        Skin = new()
        {
            Fill = new(top, bottom),
            Radius = 30,
            Highlight = Kit.Shine(.6f),
            Shadow = Kit.PanelShadow,
        };
        left.Path = leftPicture;
        right.Path = rightPicture;
    }
}
