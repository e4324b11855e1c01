using System.Buffers.Binary;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;
using Brindlex.Match;
using Brindlex.Util;

namespace Brindlex.ContentBuild;

/// <summary>
/// Checks the files of clues and makes a pack of each. A category is known by its name and a clue by its place in it,
/// so a mended clue stays "seen". The first choice of a clue is the right one; the game shuffles them.
/// </summary>
static partial class Clues
{
    /// <summary>Its categories appear only where the catalogue names them, as "ftue_" and the name in snake case.</summary>
    const string TutorialFile = "tutorial";

    /// <summary>
    /// Packs in these folders are named after a stage and come from the server. An event's pack is used only in its
    /// room.
    /// </summary>
    const string StagesFolder = "stages",
        EventsFolder = "events";

    static readonly JsonSerializerOptions SnakeCase = new() { PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower };

    /// <param name="Picture">A file by its path in the content, such as "clues/pictures/flags/peru.webp".</param>
    internal sealed record AuthoredClue(string Clue, string[] Answers, string? Picture = null);

    /// <param name="CorrectRate">The share of its clues that players answer rightly, which sorts it as easy, middling or hard.</param>
    /// <param name="LeadIn">The category's rule, shown above each of its clues.</param>
    internal sealed record AuthoredCategory(
        string Subject,
        string Name,
        AuthoredClue[] Clues,
        float CorrectRate,
        string LeadIn = ""
    );

    public static void Pack(PackingJob job)
    {
        var check = new ClueCheck(job, References(job, "collectible"));
        var stages = References(job, "stage");
        List<Pack> shipped = [],
            served = [];
        job.Take(Path.Combine("clues", "pictures"), "*.webp");
        foreach (var source in job.Take("clues", "*.json"))
        {
            var records = AuthoredRecord.ReadAll(job, source);
            if (records.Count(record => !Shape.Check(job, record, typeof(AuthoredCategory))) > 0)
                continue;
            var categories = records
                .Select(record => record.Fields.Deserialize<AuthoredCategory>(SnakeCase)!)
                .ToArray();
            check.File(source, categories);
            var stage = Path.GetFileNameWithoutExtension(source);
            if (IsServed(source) && stages?.Contains(stage) == false)
                job.Mistake(
                    source,
                    1,
                    $"A file in this folder is named after its stage, and there is no stage \"{stage}\".{Hint.For(stage, stages)}"
                );
            var pack = MakePack(source, categories);
            (IsServed(source) ? served : shipped).Add(pack);
            PackPictures(job, source, pack, categories);
        }
        check.Repeats();
        job.Write("data/categories.json", Encoding.UTF8.GetBytes(Json.Write(shipped)));
        job.Write("data/stage_packs.json", Encoding.UTF8.GetBytes(Json.Write(served)));
    }

    /// <summary>"What's It Made Of?" gives "whats_it_made_of".</summary>
    internal static string Slug(string text) => Gaps().Replace(text.ToLowerInvariant().Replace("'", ""), "_").Trim('_');

    static string? FolderOf(string source) => Path.GetFileName(Path.GetDirectoryName(source));

    static bool IsServed(string source) => FolderOf(source) is StagesFolder or EventsFolder;

    // The game finds a clue's picture by the clue's reference, so that the file's name gives nothing away.
    static void PackPictures(PackingJob job, string source, Pack pack, AuthoredCategory[] authored)
    {
        var questions = pack.Categories.SelectMany(category => category.Questions);
        foreach (var (question, clue) in questions.Zip(authored.SelectMany(category => category.Clues)))
        {
            if (clue.Picture is not { } picture)
                continue;
            // The check has reported a picture that does not exist.
            foreach (var file in job.Find(Path.GetDirectoryName(picture)!, Path.GetFileName(picture)))
                job.Write(
                    $"images/{question.ShippedPicture}{Path.GetExtension(file)}",
                    [source, file],
                    () => File.ReadAllBytes(file)
                );
        }
    }

    static Pack MakePack(string source, AuthoredCategory[] authored)
    {
        var name = Path.GetFileNameWithoutExtension(source);
        var isTutorial = name == TutorialFile;
        var reference =
            isTutorial ? PackManager.FTUE_PACK_PREFIX + name
            : IsServed(source) ? BackgroundContentFetcher.STAGE_PACK_PREFIX + name
            : name;
        var prefix = isTutorial ? PackManager.FTUE_PACK_PREFIX : reference + "_";
        var pack = new Pack(
            reference,
            0,
            [.. authored.Select(category => MakeCategory(prefix + Slug(category.Name), category))],
            !isTutorial && FolderOf(source) != EventsFolder
        );
        pack.Version = VersionOf(pack);
        return pack;
    }

    /// <summary>
    /// Nobody has to count: whatever is edited gives another version, which a device imports at its next start, and the
    /// same content gives the same one wherever it is built.
    /// </summary>
    static int VersionOf(Pack pack)
    {
        var hash = SHA256.HashData(Encoding.UTF8.GetBytes(Json.Write(pack)));
        return BinaryPrimitives.ReadInt32BigEndian(hash) & int.MaxValue;
    }

    static Category MakeCategory(string reference, AuthoredCategory category) =>
        new()
        {
            Reference = reference,
            Name = category.Name,
            CorrectRate = category.CorrectRate,
            Questions =
            [
                .. category.Clues.Select(
                    (clue, index) =>
                        new Question
                        {
                            Reference = string.Create(CultureInfo.InvariantCulture, $"{reference}_{index + 1}"),
                            Clue = clue.Clue,
                            LeadIn = category.LeadIn,
                            PhotoClue = clue.Picture != null,
                            Subject = Slug(category.Subject),
                            Difficulty = index + 1,
                            Answers = [.. clue.Answers.Select((text, place) => new Answer(text, correct: place == 0))],
                        }
                ),
            ],
        };

    /// <summary>The names of the records of one kind; null when a file is broken, which the catalogue's own check reports.</summary>
    static HashSet<string>? References(PackingJob job, string depot)
    {
        try
        {
            return
            [
                .. job.Find("catalogue", depot + ".json")
                    .SelectMany(file => Json.Parse(File.ReadAllText(file)).EnumerateArray())
                    .Select(record => record.GetProperty("reference").ToString()),
            ];
        }
        catch (Exception error) when (error is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            return null;
        }
    }

    [GeneratedRegex(@"[^\p{L}\p{N}]+")]
    private static partial Regex Gaps();
}
