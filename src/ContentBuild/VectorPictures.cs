using System.Text.RegularExpressions;
using System.Xml;
using Svg.Skia;

namespace Brindlex.ContentBuild;

/// <summary>Turns every SVG into a ready list of strokes, with the pictures that it refers to inside.</summary>
static partial class VectorPictures
{
    [GeneratedRegex("""(?<=href=")[^"#:]+(?=")""")]
    private static partial Regex Reference { get; }

    public static void Pack(PackingJob job)
    {
        foreach (var source in job.Take("images", "*.svg"))
        {
            var text = File.ReadAllText(source);
            string[] sources =
            [
                source,
                .. Reference.Matches(text).Select(reference => Beside(source, reference.Value)),
            ];
            job.Write(Path.ChangeExtension(job.Relative(source), ".skp"), sources, () => Convert(job, source, text));
        }
    }

    static string Beside(string source, string reference) => Path.Combine(Path.GetDirectoryName(source)!, reference);

    static byte[]? Convert(PackingJob job, string source, string text)
    {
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
            using var data = svg.FromSvg(Reference.Replace(text, reference => Embed(Beside(source, reference.Value))))
                ?.Serialize();
            if (data == null)
                job.Mistake(source, 1, "This is not a picture.");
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
