/*
 * Converts SVG pictures, either to serialized Skia strokes for the package or to WebP for a caller
 * of Rasterize. Both ways go through Convert, which makes sure that the referred files exist,
 * embeds them in the text, has the SVG parsed and passes the strokes to the caller's encoder. A
 * null result means that the mistake has already been reported to the job.
 */
using System.Text.RegularExpressions;
using System.Xml;
using SkiaSharp;
using Svg.Skia;

namespace Brindlex.ContentBuild;

/// <summary>Turns every SVG into a ready list of strokes, with the pictures that it refers to inside.</summary>
static partial class VectorPictures
{
    /// <summary>
    /// Matches the value of an href that holds neither "#" nor ":", so "wheel.png" is found, while
    /// "#glow", web addresses and data URIs are left as they are.
    /// </summary>
    [GeneratedRegex("""(?<=href=")[^"#:]+(?=")""")]
    private static partial Regex Reference { get; }

    public static void Pack(PackingJob job)
    {
        foreach (var source in job.Take("images", "*.svg"))
            job.Write(
                Path.ChangeExtension(job.Relative(source), ".skp"),
                SourcesOf(source),
                () => Convert(job, source, strokes => strokes.Serialize())
            );
    }

    /// <summary>The picture and, if it is an SVG, those that it refers to.</summary>
    public static string[] SourcesOf(string picture) =>
        picture.EndsWith(".svg")
            ?
            [
                picture,
                .. Reference.Matches(File.ReadAllText(picture)).Select(reference => Beside(picture, reference.Value)),
            ]
            : [picture];

    /// <summary>As WebP, with pixels enough for the largest screens.</summary>
    public static byte[]? Rasterize(PackingJob job, string source) =>
        Convert(
            job,
            source,
            strokes =>
            {
                const int PixelsPerUnit = 2,
                    Quality = 92;
                var area = SKRectI.Ceiling(strokes.CullRect);
                using var surface = SKSurface.Create(
                    new SKImageInfo(area.Width * PixelsPerUnit, area.Height * PixelsPerUnit)
                );
                surface.Canvas.Scale(PixelsPerUnit);
                // The scale is already set, so these offsets are in the picture's units. They
                // bring an area that does not begin at 0,0 to the corner of the surface. An area
                // of 100 by 50 units fills 200 by 100 pixels.
                surface.Canvas.DrawPicture(strokes, -area.Left, -area.Top);
                using var image = surface.Snapshot();
                return image.Encode(SKEncodedImageFormat.Webp, Quality);
            }
        );

    static string Beside(string source, string reference) => Path.Combine(Path.GetDirectoryName(source)!, reference);

    static byte[]? Convert(PackingJob job, string source, Func<SKPicture, SKData> encode)
    {
        var text = File.ReadAllText(source);
        // Looked for before embedding, which would throw on a missing file. Only the first one is
        // reported, and its line is the number of line breaks before it plus one.
        if (
            Reference.Matches(text).FirstOrDefault(reference => !File.Exists(Beside(source, reference.Value))) is
            { } missing
        )
        {
            job.Mistake(
                source,
                text.AsSpan(0, missing.Index).Count('\n') + 1,
                $"There is no picture \"{missing.Value}\"."
            );
            return null;
        }
        try
        {
            using var svg = new SKSvg();
            // The SVG is parsed from text, with no folder from which a relative reference could be
            // found, so the files have to be inside it.
            var strokes = svg.FromSvg(Reference.Replace(text, reference => Embed(Beside(source, reference.Value))));
            using var data = strokes == null ? null : encode(strokes);
            if (data == null)
                job.Mistake(source, 1, "This is not a picture.");
            // The bytes are copied out before the native data is disposed of on return.
            return data?.ToArray();
        }
        catch (XmlException mistake)
        {
            job.Mistake(source, mistake.LineNumber, mistake.Message);
            return null;
        }
    }

    static string Embed(string file) =>
        $"data:image/{Path.GetExtension(file)[1..]};base64,{System.Convert.ToBase64String(File.ReadAllBytes(file))}";
}
