using System.Collections.Concurrent;
using SkiaSharp;
using Topten.RichTextKit;

namespace Brindlex.Engine;

/// <summary>
/// Finds a font for characters that a text's own lacks: a player's name may be in any script. The drawing library that comes with
/// the game on Linux knows no font of the system, so the folders are searched, on a thread of their own.
/// </summary>
sealed class FontSearch : ICharacterMatcher
{
    static readonly string[] types = [".ttf", ".otf", ".ttc"];

    readonly ConcurrentDictionary<int, SKTypeface?> known = new();
    readonly ConcurrentQueue<int> asked = new();
    Task search = Task.CompletedTask;

    /// <summary>The search for characters asked for since this was last cleared; null if all were known.</summary>
    public Task? Running { get; set; }

    /// <returns>Null while the search goes on, and if no font has the character: the text then has a gap there.</returns>
    public SKTypeface? MatchCharacter(
        string family,
        int weight,
        int width,
        SKFontStyleSlant slant,
        string[] languages,
        int character
    )
    {
        if (known.TryGetValue(character, out var typeface))
            return typeface;
        asked.Enqueue(character);
        Running = search = search.ContinueWith(_ => FindAsked(), TaskScheduler.Default);
        return null;
    }

    // One pass through the folders serves all characters that a text, or a list of them, lacks.
    void FindAsked()
    {
        var missing = new HashSet<int>();
        while (asked.TryDequeue(out var character))
            if (!known.ContainsKey(character))
                missing.Add(character);
        foreach (var file in missing.Count == 0 ? [] : Files())
        {
            var typeface = SKTypeface.FromFile(file);
            if (typeface == null)
                continue;
            using var font = new SKFont(typeface);
            var here = missing.Where(font.ContainsGlyph).ToList();
            foreach (var character in here)
                known[character] = typeface;
            missing.ExceptWith(here);
            if (here.Count == 0)
                typeface.Dispose();
            if (missing.Count == 0)
                return;
        }
        foreach (var character in missing)
            known[character] = null;
    }

    // Our own come first, as one may have what another lacks. Of the others, those that stand out least among our letters.
    static IEnumerable<string> Files()
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        var data = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData);
        string[] folders = [$"{data}/fonts", $"{home}/.fonts", "/usr/local/share/fonts", "/usr/share/fonts"];
        var anywhere = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        var files = folders
            .Where(Directory.Exists)
            .SelectMany(folder => Directory.EnumerateFiles(folder, "*", anywhere))
            .Where(file => types.Contains(Path.GetExtension(file).ToLowerInvariant()))
            .OrderByDescending(file => file.Contains("ColorEmoji"))
            .ThenByDescending(file => file.Contains("Sans"))
            .ThenByDescending(file => file.Contains("Regular"));
        return Shipped.Files("fonts", "*.ttf").Concat(files);
    }
}
