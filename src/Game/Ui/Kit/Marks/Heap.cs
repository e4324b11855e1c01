namespace Brindlex.Ui;

/// <summary>
/// One to six of a picture, piled up. They stand on the foot of its place and are as large as its width allows:
/// a third of it and a little more, so that heaps of one width match whatever their counts.
/// </summary>
public sealed class Heap : Node
{
    const float WidthInPictures = 2.28f;

    // The middle of each picture's foot, in pictures from the middle of the heap's foot; the rear ones first.
    static readonly Vec2[][] piles =
    [
        [(0, 0)],
        [(-.28f, .08f), (.28f, 0)],
        [(0, .42f), (-.36f, 0), (.36f, 0)],
        [(0, .42f), (-.64f, 0), (.64f, 0), (0, -.04f)],
        [(-.32f, .42f), (.32f, .42f), (-.64f, 0), (.64f, 0), (0, -.04f)],
        [(0, .84f), (-.32f, .42f), (.32f, .42f), (-.64f, 0), (.64f, 0), (0, -.04f)],
    ];

    // In the 240 x 200 of a pack's drawing, from its top left corner.
    static readonly (float X, float Y, float Size, float Degrees)[][] fans =
    [
        [(120, 124, 116, 0)],
        [(72, 138, 88, 16), (168, 138, 88, -16), (120, 118, 116, 0)],
        [(84, 72, 76, 14), (156, 72, 76, -14), (46, 144, 80, 22), (194, 144, 80, -22), (120, 126, 120, 0)],
    ];

    public Heap(string? picture = null, int count = 1) => Show(picture, count);

    /// <summary>The place of a heap whose pictures have this size, by the middle of its foot from the top left.</summary>
    public static Place Standing(float middle, float foot, float size) =>
        At(middle - size * WidthInPictures / 2, foot - size, size * WidthInPictures, size);

    /// <summary>One, three or five pictures fanned out like a pack's drawing, for a place of 6 to 5.</summary>
    /// <param name="size">0, 1 or 2.</param>
    public static Node Fanned(string picture, int size) => Fanned(() => new Picture(picture), size);

    /// <param name="make">Makes one of the things that lie there.</param>
    public static Node Fanned(Func<Node> make, int size) =>
        new()
        {
            Children =
            [
                .. fans[Math.Clamp(size, 0, fans.Length - 1)]
                    .Select(part =>
                    {
                        var thing = make();
                        thing.Place = new(
                            ((part.X - part.Size / 2) / 240, 1 - (part.Y + part.Size / 2) / 200),
                            ((part.X + part.Size / 2) / 240, 1 - (part.Y - part.Size / 2) / 200),
                            0,
                            0
                        );
                        thing.Rotation = part.Degrees;
                        return thing;
                    }),
            ],
        };

    public void Show(string? picture, int count)
    {
        DestroyChildren();
        Children = Make(Math.Clamp(count, 1, piles.Length), _ => new Picture(picture));
        Resized();
    }

    protected override void Created() => Resized();

    protected override void Resized()
    {
        var size = MathF.Round(Width / WidthInPictures);
        foreach (var (picture, foot) in Children.Zip(piles[Children.Count - 1]))
            picture.Place = Anchored((.5f, 0), size, size, foot.X * size, (foot.Y + .5f) * size);
    }
}
