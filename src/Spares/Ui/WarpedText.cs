/*
 * Draws a line of text letter by letter, each one raised and turned to follow a curve over the
 * text's width. Draw compares the current layout with the one last taken apart and, if it differs,
 * has TakeApart build a layout for each letter. This object owns those letter layouts, and Forget
 * disposes them when the line changes or the node is destroyed.
 */
using System.Numerics;

namespace Brindlex.Ui;

/// <summary>One line of text whose letters stand, and lean, along a curve.</summary>
public sealed class WarpedText(string text, float size, Color? color = null, Font? font = null)
    : ZText(text, size, color, font)
{
    /// <summary>A letter in a layout of its own, and how far its middle is along the text.</summary>
    readonly record struct Glyph(TextLayout Layout, Vector2 Middle, float Along);

    const float Step = .0001f;

    readonly List<Glyph> glyphs = [];
    TextLayout? taken;

    /// <summary>How high the baseline is at each part of the width, in rising order of time.</summary>
    public (float Time, float Height)[] VertexCurve
    {
        get;
        set => Set(ref field, value);
    } = [(0, 0), (.25f, 2), (.5f, 0), (.75f, 2), (1, 0)];

    public float CurveScale
    {
        get;
        set => Set(ref field, value);
    } = 1;

    protected override void Draw(Painter painter)
    {
        var line = Lines;
        if (line != taken)
            TakeApart(line);
        var top = MathF.Round((Height - line.Height) / 2);
        foreach (var (letter, middle, along) in glyphs)
        {
            var height = HeightAt(along);
            // The slope comes from two samples close together. Step is a share of the width, so it
            // is multiplied by the width to match the unit of the heights.
            var lean = MathF.Atan2(HeightAt(along + Step) - height, Step * line.Width);
            painter.Enter(
                Matrix3x2.CreateRotation(-lean) * Matrix3x2.CreateTranslation(middle.X, top + middle.Y - height)
            );
            painter.Write(letter, -letter.Width / 2, -letter.Letters[0].Position.Y, Color, Shadow);
            painter.Leave();
        }
    }

    protected override void Destroyed() => Forget();

    void TakeApart(TextLayout line)
    {
        Forget();
        taken = line;
        var words = ShownText;
        for (var i = 0; i < line.Letters.Count; i++)
        {
            var (index, position) = line.Letters[i];
            // A letter's text runs up to where the next letter starts, so characters without a
            // letter of their own stay with the one before.
            var next = i + 1 < line.Letters.Count ? line.Letters[i + 1].Index : words.Length;
            var letter = new TextLayout(
                words[index..next],
                new Typesetting(Font, line.Size) { LineHeight = LineHeight }
            );
            // Draw reads the first letter of each layout, so an empty one must not get into the
            // list.
            if (letter.Letters.Count == 0)
                continue;
            var middle = position with { X = position.X + letter.Width / 2 };
            glyphs.Add(new(letter, middle, (middle.X - line.Letters[0].Position.X) / line.Width));
        }
    }

    float HeightAt(float along)
    {
        // The first key later than the position: 0 means before the curve and −1 at or past its
        // end, where the end key's height holds.
        var next = Array.FindIndex(VertexCurve, key => key.Time > along);
        if (next <= 0)
            return (next < 0 ? VertexCurve[^1] : VertexCurve[0]).Height * CurveScale;
        var (from, to) = (VertexCurve[next - 1], VertexCurve[next]);
        var part = (along - from.Time) / (to.Time - from.Time);
        // Eases in and out between two keys. With the default curve, .0625 is a quarter of the way
        // from 0 to 2: the weight is .15625 and the height .3125.
        return float.Lerp(from.Height, to.Height, part * part * (3 - 2 * part)) * CurveScale;
    }

    void Forget()
    {
        glyphs.ForEach(glyph => glyph.Layout.Dispose());
        glyphs.Clear();
        taken = null;
    }
}
