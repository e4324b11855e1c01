using System.Numerics;
using SkiaSharp;
using Topten.RichTextKit;

namespace Brindlex.Engine;

/// <summary>A text laid out once, as glyph runs that can be painted in any colour. Its top left corner is 0, 0, y down.</summary>
public sealed class TextLayout : IDisposable
{
    internal readonly record struct Run(SKTextBlob Glyphs, Color? Color);

    /// <summary>Where a character begins, on its baseline. The index counts UTF-16 units of the text without its tags.</summary>
    public readonly record struct Letter(int Index, Vector2 Position);

    sealed class PieceStyle(TextMarkup.Piece piece, Font font) : Style
    {
        public TextMarkup.Piece Piece => piece;
        public Font Font => font;
    }

    sealed class ShippedFonts : FontMapper
    {
        public override SKTypeface TypefaceFromStyle(IStyle style, bool ignoreFontVariants) =>
            ((PieceStyle)style).Font.Typeface;
    }

    const int BalanceSteps = 4,
        MostBalancedLines = 5;

    // The package shares its shapers between all blocks, so one block under one lock serves every thread.
    static readonly TextBlock block = new() { FontMapper = new ShippedFonts(), Alignment = TextAlignment.Left };
    static readonly FontSearch otherFonts = new();

    readonly List<Letter> letters = [];
    readonly List<(float Top, float Bottom)> glyphBounds = [];

    static TextLayout()
    {
        if (OperatingSystem.IsLinux())
            FontFallback.CharacterMatcher = otherFonts;
    }

    /// <param name="width">Of the box that the lines are aligned in; may be infinite, then they align with the longest.</param>
    public TextLayout(
        string text,
        in Typesetting format,
        float width = float.PositiveInfinity,
        float height = float.PositiveInfinity
    )
    {
        Size = format.Size;
        if (text == "")
            return;
        lock (block)
        {
            otherFonts.Running = null;
            Fill(text, format, width, height);
            if (format.Wrap && float.IsFinite(width))
                Balance();
            foreach (var line in block.Lines)
                Width = Math.Max(Width, line.Width);
            foreach (var line in block.Lines)
                Add(line, format, float.IsFinite(width) ? width : Width);
            Lines = block.Lines.Count;
            IsTruncated = EndsInDots();
            Search = otherFonts.Running;
        }
    }

    public float Size { get; }

    /// <summary>Of the longest line.</summary>
    public float Width { get; }
    public float Height { get; private set; }
    public int Lines { get; }
    public bool IsTruncated { get; }

    /// <summary>A word was wider than the box and goes on in the next line.</summary>
    public bool BrokeWord { get; private set; }
    public IReadOnlyList<Letter> Letters => letters;

    /// <summary>How far up and down each glyph that is not blank reaches, in reading order.</summary>
    public IReadOnlyList<(float Top, float Bottom)> GlyphBounds => glyphBounds;

    internal List<Run> Runs { get; } = [];

    /// <summary>Until it ends, some characters are missing; a new layout then has them if there is a font for them.</summary>
    internal Task? Search { get; }

    /// <summary>The layout in the format's size or else the first of the smaller <paramref name="sizes"/> that fits; at worst the last.</summary>
    public static TextLayout BestFit(
        string text,
        Typesetting format,
        float width,
        float height,
        float least,
        ReadOnlySpan<float> sizes
    )
    {
        foreach (var size in sizes)
        {
            if (size >= format.Size || size < least)
                continue;
            var layout = new TextLayout(text, format, width, height);
            if (layout.Fits(width, height))
                return layout;
            layout.Dispose();
            format = format with { Size = size };
        }
        return new(text, format, width, height);
    }

    /// <summary>One line may be higher than its box: what stands out is mostly the air above and below the letters.</summary>
    public bool Fits(float width, float height) =>
        !IsTruncated && !BrokeWord && Width <= width + .5f && (Lines <= 1 || Height <= height + .5f);

    public void Dispose()
    {
        foreach (var run in Runs)
            run.Glyphs.Dispose();
        Runs.Clear();
    }

    static void Fill(string text, in Typesetting format, float width, float height)
    {
        block.Clear();
        block.MaxWidth = (format.Wrap || format.Ellipsis) && float.IsFinite(width) ? Math.Max(width + .5f, 1) : null;
        var lines = format.Wrap ? Math.Clamp((height + .5f) / (format.Size * format.LineHeight), 1, 10000) : 1;
        block.MaxLines = format.Ellipsis ? (int)lines : null;
        foreach (var piece in format.Tags ? TextMarkup.Parse(text) : [new(text)])
            block.AddText(piece.Text, new PieceStyle(piece, format.Font) { FontSize = piece.Size ?? format.Size });
    }

    // A short text that would end in a lone word or two is set narrower, in as many lines.
    static void Balance()
    {
        var count = block.Lines.Count;
        if (count is < 2 or > MostBalancedLines || EndsInDots())
            return;
        var longest = block.Lines.Max(line => line.Width);
        if (block.Lines[^1].Width > longest / 2)
            return;
        // Or a line too many would be cut off, not counted.
        block.MaxLines = null;
        var (tooNarrow, enough) = (block.Lines.Sum(line => line.Width) / count, longest + .5f);
        for (var step = 0; step < BalanceSteps; step++)
        {
            var width = (tooNarrow + enough) / 2;
            block.MaxWidth = width;
            if (block.Lines.Count > count || block.Lines.Any(line => BreaksWord(line) || EndsInHyphen(line)))
                tooNarrow = width;
            else
                enough = width;
        }
        block.MaxWidth = enough;
    }

    // The package calls a text truncated as soon as it fills the lines that it may have.
    static bool EndsInDots() => block.Truncated && block.Lines[^1].Runs.Any(run => run.RunKind == FontRunKind.Ellipsis);

    static bool EndsInHyphen(TextLine line) =>
        line.NextLine != null && line.End > 0 && block.CodePoints[line.End - 1] == '-';

    static bool BreaksWord(TextLine line)
    {
        var points = block.CodePoints;
        return line.NextLine != null
            && line.End > 0
            && line.End < points.Length
            && IsInWord(points[line.End - 1])
            && IsInWord(points[line.End]);
    }

    void Add(TextLine line, in Typesetting format, float width)
    {
        var size = line.Runs.Count == 0 ? format.Size : line.Runs.Max(run => run.Style.FontSize);
        using var measure = new SKFont(format.Font.Typeface, size)
        {
            LinearMetrics = true,
            Hinting = SKFontHinting.None,
        };
        var baseline = MathF.Round(
            Height + (size * format.LineHeight - measure.Metrics.Ascent - measure.Metrics.Descent) / 2
        );
        var left =
            (width - line.Width)
            * (
                format.Align switch
                {
                    TextAlign.Left => 0,
                    TextAlign.Right => 1,
                    _ => .5f,
                }
            );
        Height += size * format.LineHeight;

        BrokeWord |= BreaksWord(line);
        foreach (var run in line.Runs)
        {
            if (run.RunKind != FontRunKind.Ellipsis)
                for (var point = run.Start; point < run.End; point++)
                    letters.Add(
                        new(
                            block.CodePointToCharacterIndex(point),
                            new(left + run.GetXCoordOfCodePointIndex(point), baseline)
                        )
                    );
            if (run.RunKind == FontRunKind.TrailingWhitespace || run.Glyphs.Length == 0)
                continue;
            var places = run.GlyphPositions.ToArray();
            foreach (ref var place in places.AsSpan())
                place.Offset(left, baseline - line.YCoord - line.BaseLine);
            if (format.MeasuresGlyphs)
                MeasureGlyphs(run, baseline);
            if (Blob(run, places, format.Arch, new(left + line.Width / 2, baseline)) is { } blob)
                Runs.Add(new(blob, ((PieceStyle)run.Style).Piece.Color));
        }
    }

    void MeasureGlyphs(FontRun run, float baseline)
    {
        using var font = new SKFont(run.Typeface, run.Style.FontSize);
        font.GetGlyphWidths(run.Glyphs.AsSpan(), out var bounds);
        foreach (var glyph in bounds)
            if (glyph.Height > 0)
                glyphBounds.Add((baseline + glyph.Top, baseline + glyph.Bottom));
    }

    // Scripts from U+2E80 on break between any two letters.
    static bool IsInWord(int point) =>
        point < 0x2E80 && (char.IsLetterOrDigit((char)point) || point is ',' or '.' or '\'');

    static SKTextBlob? Blob(FontRun run, SKPoint[] places, float arch, SKPoint top)
    {
        using var font = new SKFont(run.Typeface, run.Style.FontSize)
        {
            Subpixel = true,
            LinearMetrics = true,
            Hinting = SKFontHinting.None,
            Embolden = ((PieceStyle)run.Style).Piece.Bold && !run.Typeface.IsBold,
        };
        using var builder = new SKTextBlobBuilder();
        var glyphs = run.Glyphs.AsSpan();
        if (arch == 0)
        {
            builder.AddPositionedRun(glyphs, font, places);
            return builder.Build();
        }
        var widths = font.GetGlyphWidths(glyphs);
        var turned = new SKRotationScaleMatrix[places.Length];
        for (var i = 0; i < turned.Length; i++)
        {
            var angle = (places[i].X + widths[i] / 2 - top.X) / arch;
            var (sin, cos) = MathF.SinCos(angle);
            turned[i] = SKRotationScaleMatrix.Create(
                1,
                angle,
                top.X + arch * sin,
                top.Y + arch * (1 - cos),
                widths[i] / 2,
                0
            );
        }
        builder.AddRotationScaleRun(glyphs, font, turned);
        return builder.Build();
    }
}
