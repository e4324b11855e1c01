using SkiaSharp;

namespace Brindlex.Engine;

public sealed partial class Painter
{
    /// <summary>One thing that a frame shows. If two frames have the same mark, it has left the same pixels in both.</summary>
    /// <param name="Look">A hash of all that decides how it looks.</param>
    internal readonly record struct Mark(SKRectI Area, int Look);

    /// <summary>All that the last frame shows, back to front.</summary>
    internal List<Mark> Marks { get; } = [];

    /// <summary>Everything that is drawn has to be noted, with where it is in the current space.</summary>
    void Note(float x, float y, float width, float height, int look)
    {
        var area = Bounds(x, y, width, height);
        // Smooth edges and whole pixels reach a little over.
        area.Inflate(2, 2);
        area.Intersect(at.Clip);
        if (area.IsEmpty)
            return;
        // The area alone does not tell a move by less than a pixel.
        var place = HashCode.Combine(at.Space, x, y, width, height);
        Marks.Add(
            new(SKRectI.Ceiling(area, outwards: true), HashCode.Combine(look, place, at.Alpha, at.Grey, at.Within))
        );
    }
}
