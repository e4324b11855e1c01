namespace Brindlex.Ui;

/// <summary>The scalloped cloth under the top bar of a room. It runs on to the edges of a wide window.</summary>
public sealed class Valance : Node
{
    const float Scallop = 80;
    const float Depth = 116;

    Skin? cloth;
    float length;

    public Valance() => Bleed = true;

    protected override void Created() => Resized();

    // One picture, since pieces side by side show their seams. An even count keeps a point of it in the middle.
    protected override void Resized()
    {
        var scallops = 2 * (int)MathF.Ceiling(Width / Scallop / 2);
        length = scallops * Scallop;
        cloth = new()
        {
            Layers = new(
                Hanging(101, Kit.Dark.Fade(.35f)),
                Hanging(96, (Color)0xFFC24A),
                Hanging(92, new(0x3A0A2E, 0x8E1250))
            ),
        };

        Layer Hanging(int down, Brush fill)
        {
            var outline = $"M0 0V{down}{string.Concat(Enumerable.Repeat("q40 26 80 0", scallops))}V0Z";
            return new(
                new()
                {
                    Fill = fill,
                    Outline = outline,
                    Grid = (length, Depth),
                },
                0,
                0,
                length,
                Depth
            );
        }
    }

    protected override void Draw(Painter painter)
    {
        if (cloth != null)
            painter.Draw(cloth, (Width - length) / 2, 0, length, Depth);
    }
}
