namespace Brindlex.Ui;

/// <summary>Colours each line of its label from its highest glyph to its lowest, where the label's own gradient runs across them all.</summary>
public sealed class GradientText : Component
{
    TextLayout? coloured;

    public Color TopColor { get; init; } = Color.White;
    public Color BottomColor { get; init; } = Color.Black;

    Label Label => (Label)Node;

    protected override void Activated() => Label.MeasuresGlyphs = true;

    protected override void LateUpdate()
    {
        var text = Label.Lines;
        if (text == coloured || text.GlyphBounds.Count == 0)
            return;
        List<Brush.Stop> stops = [];
        foreach (var (top, bottom) in Lines(text.GlyphBounds))
            stops.AddRange(new(Part(top), TopColor), new(Part(bottom), BottomColor));
        Label.Gradient = new Brush(0, [.. stops]);
        // A new gradient has the text laid out again.
        coloured = Label.Lines;

        float Part(float y) => Math.Clamp(y / text.Height, 0, 1);
    }

    protected override void Deactivated()
    {
        coloured = null;
        if (Node.Exists())
            Label.Gradient = null;
    }

    /// <summary>Glyphs whose heights overlap, directly or through others, are one line.</summary>
    static List<(float Top, float Bottom)> Lines(IEnumerable<(float Top, float Bottom)> glyphs)
    {
        List<(float Top, float Bottom)> lines = [];
        foreach (var glyph in glyphs.OrderBy(glyph => glyph.Top))
        {
            if (lines.Count == 0 || glyph.Top > lines[^1].Bottom)
                lines.Add(glyph);
            else
                lines[^1] = (lines[^1].Top, Math.Max(lines[^1].Bottom, glyph.Bottom));
        }
        return lines;
    }
}
