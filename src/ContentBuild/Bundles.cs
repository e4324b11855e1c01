/*
 * Turns each bundle folder into a zip archive and registers its name and version in
 * AssetBundleMetadataStore. Pack groups the files by folder, and PackOne checks the description,
 * the entries and the templates before it hands the archive to the job. FillInVersion later reads
 * the versions from that store, so Pack must have run before any record is filled in. Mistakes go
 * to the job with a file and line, and the checks carry on where they can, so one build reports
 * many.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Brindlex.App;
using Brindlex.Engine;
using Brindlex.RefData;

namespace Brindlex.ContentBuild;

/// <summary>Packs each folder of content/bundles into the archive that the server serves, and lists them for the game.</summary>
static class Bundles
{
    /// <summary>
    /// Used for a folder that has no bundle.json. All such folders share this one instance, so a
    /// change to its Fields would show in each.
    /// </summary>
    static readonly AuthoredRecord Undescribed = new("", 1, []);
    /// <summary>
    /// Every archive entry gets this same time, or else equal pictures would give different bytes
    /// in each build.
    /// </summary>
    static readonly DateTimeOffset AnyDate = new(2020, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <returns>The bundles' descriptions.</returns>
    public static List<AuthoredRecord> Pack(PackingJob job)
    {
        var descriptions = new List<AuthoredRecord>();
        // A folder inside a bundle forms a group of its own here, which PackOne then refuses.
        foreach (var folder in job.Take("bundles").GroupBy(file => Path.GetDirectoryName(file)!))
        {
            if (PackOne(job, folder.Key, [.. folder]) is { } description)
                descriptions.Add(description);
        }
        job.Write(AssetBundleMetadataStore.ResourcePath, Encoding.UTF8.GetBytes(AssetBundleMetadataStore.Save()));
        return descriptions;
    }

    /// <summary>A record names only its bundle. Its version follows from the bundle's files, so new art is never hidden by a cache.</summary>
    public static void FillInVersion(PackingJob job, AuthoredRecord record)
    {
        // A record can name two bundles: asset_bundle_name gets asset_bundle_version, and
        // base_asset_bundle_name gets base_asset_bundle_version.
        foreach (var prefix in new[] { "", "base_" })
        {
            if (record.Fields[prefix + "asset_bundle_name"]?.ToString() is not { } name)
                continue;
            if (AssetBundleMetadataStore.Get(name) is { } bundle)
                record.Fields[prefix + "asset_bundle_version"] = bundle.Version;
            // One with mistakes of its own has been reported.
            else if (!Directory.Exists(job.Authored("bundles/" + name)))
                job.Mistake(
                    record.File,
                    record.LineOf(record.Fields[prefix + "asset_bundle_name"]),
                    $"There is no folder bundles/{name}.{Hint.For(name, AssetBundleMetadataStore.All().Select(bundle => bundle.Name))}"
                );
        }
    }

    static AuthoredRecord? PackOne(PackingJob job, string folder, string[] files)
    {
        var name = Path.GetFileName(folder);
        var descriptionFile = Path.Combine(folder, BundleDescription.FileName);
        var written = File.Exists(descriptionFile) ? AuthoredRecord.ReadOne(job, descriptionFile) : Undescribed;
        // Either failure has told the job already. The bundle then stays out of the store, which
        // is why FillInVersion looks for the folder before it complains.
        if (written == null || !Shape.Check(job, written, typeof(BundleDescription)))
            return null;
        var description = BundleDescription.Read(JsonSerializer.SerializeToUtf8Bytes(written.Fields));

        // From the name inside the archive to the file on disk. The two differ for borrowed
        // pictures.
        var entries = files.ToDictionary(file => Path.GetFileName(file));
        foreach (var (alias, picture) in description.Borrowed)
        {
            // The alias takes the extension of the file found: "hat" for a picture kept as .svg
            // becomes "hat.svg". It replaces a file of that name in the folder.
            if (job.FindImage(picture) is { } file)
                entries[alias + Path.GetExtension(file)] = file;
            else
                Refuse(written.Fields["borrowed"]![alias], $"There is no picture \"{picture}\" in images to borrow.");
        }
        foreach (var (entry, file) in entries)
        {
            // The last condition catches nesting: bundles/a/b has the name "b", but its path is
            // not bundles/b.
            var belongs = file == descriptionFile || PackingJob.PictureEndings.Contains(Path.GetExtension(entry));
            if (
                !belongs
                || !AssetBundle.PlainName.IsMatch(entry)
                || job.Relative(folder) != Path.Combine("bundles", name)
            )
                job.Mistake(file, 1, "A bundle is one folder of plainly named pictures and a bundle.json.");
        }
        // Templates name pictures without an extension. Borrowed aliases count as the bundle's
        // own.
        var own = entries.Keys.Select(entry => Path.GetFileNameWithoutExtension(entry)).ToHashSet();
        foreach (var (key, template) in description.Templates)
        {
            foreach (
                var fault in FaultsOf(template, picture => own.Contains(picture) || job.FindImage(picture) != null)
            )
                Refuse(PlaceOf(fault, written.Fields["templates"]![key]!), fault);
        }

        // The files that the entries are made from serve twice: their contents decide the version,
        // and they are passed to the job as the archive's inputs.
        var sources = entries.Values.SelectMany(VectorPictures.SourcesOf).ToList();
        var version = VersionOf(entries.Keys, sources);
        AssetBundleMetadataStore.Add(
            new()
            {
                Name = name,
                Path = "bundles/" + name,
                Version = version,
                IncludeInBuild = description.IncludeInBuild,
            }
        );
        job.Write("AssetBundles/" + name, [folder, .. sources], () => Archive(job, folder, entries));
        return written;

        void Refuse(JsonNode? place, string fault) => job.Mistake(descriptionFile, written.LineOf(place), fault);

        // The value that the fault quotes, or else the template.
        JsonNode PlaceOf(string fault, JsonNode template) =>
            written.Values(template).FirstOrDefault(value => fault.Contains($"\"{value}\"")) ?? template;
    }

    /// <summary>
    /// Each fault about a picture or colour quotes the value in double quotes, because PlaceOf
    /// searches for it in that form to find the line. The fault about sizes quotes nothing and so
    /// lands on the template itself.
    /// </summary>
    static IEnumerable<string> FaultsOf(ArtTemplate template, Func<string, bool> isPicture)
    {
        var pictures = template.Layers.Select(layer => layer.Picture).OfType<string>().Concat(template.Pictures.Values);
        foreach (var picture in pictures.Where(picture => !isPicture(picture)))
            yield return $"There is no picture \"{picture}\" in this bundle or in images.";
        foreach (var color in template.Layers.SelectMany(layer => layer.Colors).Concat(template.Colors.Values))
        {
            if (!Color.TryParse(color, out _))
                yield return $"\"{color}\" is no colour. One is written as \"#RRGGBB\".";
        }
        var places = template.Layers.Select(layer => layer.Place).Concat(template.Places.Values);
        // An empty array passes, as a size or place that was left out.
        if (template.Size.Length is not (0 or 2) || places.Any(place => place.Length is not (0 or 4)))
            yield return "A size has two numbers and a place four.";
    }

    /// <summary>
    /// Depends on the names, the contents and the order of both, so a renamed picture changes the
    /// version as well as a repainted one.
    /// </summary>
    static int VersionOf(IEnumerable<string> names, List<string> sources)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(Encoding.UTF8.GetBytes(string.Join('/', names)));
        foreach (var source in sources.Where(File.Exists))
            hash.AppendData(File.ReadAllBytes(source));
        // Takes the first four bytes of the hash and clears the sign bit, so the version is never
        // negative; a 0 becomes 1. For example, FF FF FF FE gives 2147483646, and 80 00 00 00
        // gives 1.
        return Math.Max(1, BinaryPrimitives.ReadInt32BigEndian(hash.GetHashAndReset()) & int.MaxValue);
    }

    // Vector pictures travel as pixels: a drawing list from the network is not safe to read.
    static byte[]? Archive(PackingJob job, string folder, Dictionary<string, string> entries)
    {
        using var archive = new MemoryStream();
        // Closing the zip writes its directory, so the size is only right after this block. The
        // stream has to stay open for Length to be read.
        using (var zip = new ZipArchive(archive, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var (name, file) in entries)
            {
                var isVector = file.EndsWith(".svg");
                // Only a vector picture can give null here, and then the whole archive is dropped.
                if ((isVector ? VectorPictures.Rasterize(job, file) : File.ReadAllBytes(file)) is not { } bytes)
                    return null;
                var entry = zip.CreateEntry(
                    isVector ? Path.ChangeExtension(name, ".webp") : name,
                    CompressionLevel.NoCompression
                );
                // Must come before Open: a zip being created refuses a new time once the entry has
                // been opened.
                entry.LastWriteTime = AnyDate;
                // Closed at the end of each round, since such a zip allows only one open entry at
                // a time.
                using var content = entry.Open();
                content.Write(bytes);
            }
        }
        if (archive.Length <= AssetBundle.LargestSize)
            return archive.ToArray();
        job.Mistake(folder, 1, $"The game refuses a bundle of more than {AssetBundle.LargestSize} bytes.");
        return null;
    }
}
