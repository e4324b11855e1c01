using System.IO.Compression;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Brindlex.App;

/// <summary>
/// An opened bundle: a flat zip archive of pictures and one <see cref="BundleDescription"/>. Nothing of it is written to
/// the disk; its pictures are known as "events/bundle/picture" until it is unloaded.
/// </summary>
public sealed partial class AssetBundle
{
    /// <summary>The most bytes that a bundle may have, packed or unpacked.</summary>
    public const int LargestSize = 16 * 1024 * 1024;

    readonly Dictionary<string, string> pictures = [];
    readonly BundleDescription description = new();

    /// <summary>Throws an <see cref="InvalidDataException"/>, and keeps nothing, unless all of the archive is sound.</summary>
    public AssetBundle(string name, byte[] archive)
    {
        try
        {
            foreach (var (file, bytes) in Unpack(archive))
            {
                if (file == BundleDescription.FileName)
                    description = BundleDescription.Read(bytes);
                else
                    AddPicture(name, file, bytes);
            }
        }
        catch (Exception error)
            when (error is InvalidDataException or JsonException or IOException or NotSupportedException)
        {
            Unload();
            throw new InvalidDataException(error.Message, error);
        }
    }

    /// <summary>What a bundle or one of its files may be called: no folder, and no way out of one.</summary>
    [GeneratedRegex(@"\A[A-Za-z0-9_-]+(\.[a-z]+)?\z")]
    public static partial Regex PlainName { get; }

    public string? Picture(string name) => pictures.GetValueOrDefault(name);

    public string? Text(string name) => description.Texts.GetValueOrDefault(name);

    public ArtTemplate? Template(string name) =>
        description.Templates.GetValueOrDefault(name)?.WithPicturePaths(picture => Picture(picture) ?? picture)
        ?? (Picture(name) is { } path ? ArtTemplate.Of(path) : null);

    public void Unload()
    {
        foreach (var path in pictures.Values)
            Pictures.Forget(path);
    }

    void AddPicture(string bundle, string file, byte[] bytes)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        var path = $"events/{bundle}/{name}";
        if (!Pictures.AddUndecoded(path, bytes))
            throw new InvalidDataException($"\"{file}\" is no picture, or too large a one.");
        pictures[name] = path;
    }

    static IEnumerable<(string File, byte[] Bytes)> Unpack(byte[] archive)
    {
        using var zip = new ZipArchive(new MemoryStream(archive));
        long room = LargestSize;
        foreach (var entry in zip.Entries)
        {
            if (!PlainName.IsMatch(entry.FullName))
                throw new InvalidDataException("It holds a path instead of a file's name.");
            if (entry.Length < 0 || (room -= entry.Length) < 0)
                throw new InvalidDataException("It is too large.");
            var bytes = new byte[entry.Length];
            using (var packed = entry.Open())
                packed.ReadExactly(bytes);
            yield return (entry.FullName, bytes);
        }
    }
}
