/*
 * Fills the width beyond the central canvas with folds under a shade, rebuilt as one Skin on
 * activation and on each new size. When less than 1 is left at each side, there is no Skin at all.
 */
namespace Brindlex.Ui;

/// <summary>Drapes in half light behind a set, so that a wide window goes on where the set ends.</summary>
public sealed class Wings : Box
{
    const float FoldWidth = 58;

    static readonly Skin fold = new()
    {
        Fill = new(
            90,
            new(0, 0x8E1250),
            new(.26f, 0xD3276C),
            new(.48f, 0x8E1250),
            new(.76f, 0xE23A7C),
            new(1, 0x8E1250)
        ),
    };

    public Wings() => Bleed = true;

    protected override void Activated() => Resized();

    protected override void Resized()
    {
        var side = (Width - Viewport.Width) / 2;
        if (side < 1)
        {
            Skin = null;
            return;
        }
        var folds = new List<Layer>();
        // Puts a fold boundary where the set begins: a side of 100 starts at -16, then 42, then
        // 100.
        for (var x = side % FoldWidth - FoldWidth; x < Width; x += FoldWidth)
            folds.Add(new(fold, x, 0, FoldWidth, Height));
        var edge = side / Width;
        var near = Kit.Night.Fade(.42f);
        var far = Kit.Night.Fade(.9f);
        // Darkest at the window's edges, easing to .42 where the set begins.
        var shade = new Skin { Fill = new(90, new(0, far), new(edge, near), new(1 - edge, near), new(1, far)) };
        Skin = new() { Soft = true, Layers = new([.. folds, new(shade, 0, 0, Width, Height)]) };
    }
}
