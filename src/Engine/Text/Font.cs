using System.Collections.Concurrent;
using SkiaSharp;

namespace Brindlex.Engine;

/// <summary>A shipped font, by its file's name in the fonts folder. It is read at its first use, on any thread.</summary>
public sealed class Font
{
    static readonly ConcurrentDictionary<string, Font> all = new();
    readonly Lazy<SKTypeface> typeface;

    Font(string name) => typeface = new(() => Load(name));

    public static Font Named(string name) => all.GetOrAdd(name, static name => new(name));

    internal SKTypeface Typeface => typeface.Value;

    static SKTypeface Load(string name)
    {
        if (Shipped.Find($"fonts/{name}.ttf") is { } file && SKTypeface.FromFile(file) is { } found)
            return found;
        Log.WarnOnce($"There is no font \"{name}\".");
        return Shipped.Files("fonts", "*.ttf") is [var other, ..] ? SKTypeface.FromFile(other) : SKTypeface.Default;
    }
}
