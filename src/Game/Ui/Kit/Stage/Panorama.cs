namespace Brindlex.Ui;

/// <summary>A picture as wide as the canvas that runs on, mirrored, to the edges of a wide window.</summary>
public sealed class Panorama : Node
{
    const int CopiesEachSide = 2;

    // Edges that only touch would show as thin lines where they fall between two pixels.
    const float Overlap = 1;

    readonly Box[] copies;

    public Panorama(string? path = null)
        : this(SkinOf(path)) { }

    /// <param name="skin">Solid from edge to edge, or its copies show where they overlap.</param>
    public Panorama(Skin? skin)
    {
        Children = copies = Make(
            2 * CopiesEachSide + 1,
            i => new Box { Offset = ((i - CopiesEachSide) * (Viewport.Width - Overlap), 0) }
        );
        Show(skin);
    }

    public string? Path
    {
        set => Show(SkinOf(value));
    }

    static Skin? SkinOf(string? path) => path == null ? null : new Skin { Fill = Brush.Picture(path, Fit.Stretch) };

    void Show(Skin? skin)
    {
        // A skin that is mirrored is kept so; a node that is would be drawn slowly in every frame.
        var mirrored = skin == null ? null : skin with { Mirror = true };
        for (var i = 0; i < copies.Length; i++)
            copies[i].Skin = (i - CopiesEachSide).IsEven() ? skin : mirrored;
    }
}
