/*
 * Lays itself between two points in the constructor, then paints a track, a glowing part and the
 * bulbs in Draw, all measured along one axis. Lit goes from 0 to 1 and counts from the lower
 * tier's end, whichever way the line runs.
 */
namespace Brindlex.Events;

/// <summary>A string of bulbs from one badge of the ladder to the next, straight across or straight up.</summary>
public sealed class LadderLine : Node
{
    const float Thickness = 22;
    const float BulbStep = 19;
    const float BulbSize = 8;

    static readonly Skin track = new() { Fill = Kit.Night, Radius = Corners.Pill };
    static readonly Skin glow = new()
    {
        Fill = Kit.Amber,
        Radius = Corners.Pill,
        Glow = new(0, 0, 8, 0xFF9E1F),
    };
    static readonly Skin litBulb = new() { Fill = (Color)0xFFFBE6, Radius = Corners.Oval };
    static readonly Skin darkBulb = litBulb with { Fill = Kit.Plum4 };

    readonly bool horizontal;
    readonly bool backwards;

    /// <summary>Both are parts of the parent's size, from its lower left corner.</summary>
    public LadderLine(Vec2 from, Vec2 to)
    {
        horizontal = from.Y == to.Y;
        // A line going up also fills from the far end, since Draw measures from the top. With a
        // length of 200 and Lit at .25, litFrom is 150, and the part from 150 to 200 shines.
        backwards = !horizontal || to.X < from.X;
        // Only X is sorted, so the second point must not lie below the first.
        Place = new((Math.Min(from.X, to.X), from.Y), (Math.Max(from.X, to.X), to.Y), -Thickness / 2, Thickness / 2);
    }

    /// <summary>How much of it, from the lower tier on.</summary>
    public float Lit
    {
        get;
        set => Set(ref field, value);
    }

    protected override void Draw(Painter painter)
    {
        var length = horizontal ? Width : Height;
        var litLength = length * Lit;
        var litFrom = backwards ? length - litLength : 0;
        painter.Draw(track, Width, Height);
        if (litLength > 0)
        {
            // The glow is drawn at full length and cut to the lit part, so its round end does not
            // travel along. Across the line the clip is three times as wide, which leaves room for
            // the shine around the edge.
            if (horizontal)
                painter.EnterClip(litFrom, -Thickness, litLength, 3 * Thickness);
            else
                painter.EnterClip(-Thickness, litFrom, 3 * Thickness, litLength);
            painter.Draw(glow, 4, 4, Width - 8, Height - 8);
            painter.Leave();
        }

        const float across = (Thickness - BulbSize) / 2;
        for (var along = across; along < length - BulbSize; along += BulbStep)
        {
            // A bulb switches as a whole, by where its near edge lies.
            var bulb = along >= litFrom && along < litFrom + litLength ? litBulb : darkBulb;
            painter.Draw(bulb, horizontal ? along : across, horizontal ? across : along, BulbSize, BulbSize);
        }
    }
}
