namespace Brindlex.Ui;

/// <summary>The scalloped cloth under the top bar of a room. It runs on to the edges of a wide window.</summary>
public sealed class Valance : Node
{
    const float Scallop = 80;
    const float Depth = 112;

    static readonly Skin cloth = new()
    {
        Fill = Kit.White.Fade(0),
        Layers = new(
            new Layer(Shape("M0 0H80V97Q40 123 0 97Z", Kit.Dark.Fade(.35f)), 0, 4, Scallop, Depth),
            new Layer(Shape("M0 0H80V96Q40 122 0 96Z", (Color)0xFFC24A), 0, 0, Scallop, Depth),
            new Layer(Shape("M0 0H80V92Q40 118 0 92Z", new(0x3A0A2E, 0x8E1250)), 0, 0, Scallop, Depth)
        ),
    };

    public Valance() => Bleed = true;

    protected override void Draw(Painter painter)
    {
        for (var x = (Width - Viewport.Width) / 2 % Scallop - Scallop; x < Width; x += Scallop)
            painter.Draw(cloth, x, 0, Scallop, Depth + 4);
    }

    static Skin Shape(string outline, Brush fill) =>
        new()
        {
            Fill = fill,
            Outline = outline,
            Grid = (Scallop, Depth),
        };
}
