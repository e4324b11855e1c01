namespace Brindlex.Ui;

/// <summary>A picture as wide as the canvas that runs on, mirrored, to the edges of a wide window.</summary>
public sealed class Panorama : Node
{
    const int CopiesEachSide = 2;

    // Edges that only touch would show as thin lines where they fall between two pixels.
    const float Overlap = 1;

    readonly Picture[] copies;

    public Panorama(string? path = null) =>
        Children = copies = Make(
            2 * CopiesEachSide + 1,
            i => new Picture(path, Fit.Stretch)
            {
                Offset = ((i - CopiesEachSide) * (Viewport.Width - Overlap), 0),
                Scale = ((i - CopiesEachSide).IsEven() ? 1 : -1, 1),
            }
        );

    public string? Path
    {
        set => Array.ForEach(copies, copy => copy.Path = value);
    }
}
