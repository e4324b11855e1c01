/*
 * Builds the two cloth halves of the curtain and slides them apart or together. The constructor
 * places both through Half, which lays the same shading and hems over each, the right one with
 * mirrored cloth. From then on only Closed changes anything, by shifting the halves sideways;
 * Curtain sets it with an eased value while a scene is covered or uncovered.
 */
namespace Brindlex.App;

/// <summary>The two halves of the curtain, as wide as the window. Closed, they are all that the loader scene shows.</summary>
public sealed class Drapes : Node
{
    const int Repeats = 2;

    /// <summary>
    /// Must stay above the cloth field: static initializers run in textual order, and Cloth() reads
    /// this array.
    /// </summary>
    static readonly Brush.Stop[] folds =
    [
        new(0, 0x440B38),
        new(.2f, 0x8C1C57),
        new(.36f, 0x560E42),
        new(.58f, 0x9A2160),
        new(.76f, 0x5A0F44),
        new(.9f, 0x861A54),
    ];
    static readonly Skin cloth = new() { Fill = Cloth() },
        mirroredCloth = cloth with { Mirror = true };
    static readonly Skin shadeAbove = new() { Fill = new(Kit.Dark.Fade(.6f), Kit.Dark.Fade(0)) };
    static readonly Skin shadeBelow = new() { Fill = new(Kit.Dark.Fade(0), Kit.Dark.Fade(.55f)) };
    static readonly Skin hem = new() { Fill = Kit.AmberFill };

    readonly Node left,
        right;

    public Drapes()
    {
        Bleed = true;
        Children =
        [
            left = Half(cloth, new(0, (.5f, 1), 0, (1, 0))),
            right = Half(mirroredCloth, new((.5f, 0), 1, 0, 0)),
        ];
    }

    /// <summary>From 0, out of sight, to 1.</summary>
    public float Closed
    {
        set
        {
            // At 1 the gap is 0 and the halves meet; at 0 each is shifted outwards by its full
            // width; at .75 by a quarter of it.
            var gap = (1 - value) * left.Width;
            left.Offset = (-gap, 0);
            right.Offset = (gap, 0);
        }
    }

    static Box Half(Skin skin, Place place) =>
        new()
        {
            Skin = skin,
            Place = place,
            Touchable = true,
            Children =
            [
                new Box { Skin = shadeAbove, Place = Across(0, 360) },
                new Box
                {
                    Skin = hem,
                    Place = AcrossBottom(64, 10),
                    Alpha = .85f,
                },
                new Box
                {
                    Skin = hem,
                    Place = AcrossBottom(48, 4),
                    Alpha = .85f,
                },
                new Box { Skin = shadeBelow, Place = AcrossBottom(0, 220) },
            ],
        };

    static Brush Cloth()
    {
        var stops = new List<Brush.Stop>();
        // Squeezes the folds into each repeat: with two repeats the stop at .2 lands at .1 and .6.
        // The stop at 1 is added once, after the last repeat.
        for (var i = 0; i < Repeats; i++)
            foreach (var fold in folds)
                stops.Add(fold with { At = (i + fold.At) / Repeats });
        return new(90, [.. stops, new(1, 0x2C0726)]);
    }
}
