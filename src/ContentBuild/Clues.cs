using System.Globalization;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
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

    /// <summary>The share of right answers that clues are written for; a category may state its measured one.</summary>
    const float UsualCorrectRate = 0.64f;

    static readonly JsonSerializerOptions Strict = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
    };

    internal sealed record AuthoredClue(string Clue, string[] Answers);

    internal sealed record AuthoredCategory(
        string Subject,
        string Name,
        AuthoredClue[] Clues,
        bool Wordplay = false,
        float CorrectRate = UsualCorrectRate
    );

    public static void Pack(PackingJob job)
    {
        var check = new ClueCheck(job, Subjects(job));
        var packs = new List<Pack>();
        foreach (var source in job.Take("clues", "*.json"))
        {
            try
            {
                var categories =
                    JsonSerializer.Deserialize<AuthoredCategory[]>(File.ReadAllBytes(source), Strict) ?? [];
                check.File(source, categories);
                packs.Add(MakePack(source, categories));
            }
            catch (JsonException mistake)
            {
                job.Mistake(source, (mistake.LineNumber ?? 0) + 1, mistake.Message);
            }
        }
        job.Write("data/categories.json", Encoding.UTF8.GetBytes(Json.Write(packs)));
    }

    /// <summary>"What's It Made Of?" gives "whats_it_made_of".</summary>
    internal static string Slug(string text) => Gaps().Replace(text.ToLowerInvariant().Replace("'", ""), "_").Trim('_');

    static Pack MakePack(string source, AuthoredCategory[] authored)
    {
        var name = Path.GetFileNameWithoutExtension(source);
        var isTutorial = name == TutorialFile;
        var reference = isTutorial ? PackManager.FTUE_PACK_PREFIX + name : name;
        var prefix = isTutorial ? PackManager.FTUE_PACK_PREFIX : name + "_";
        // An edited file is a newer pack without anybody having to count, and a device imports it at its next start.
        var version = (int)Math.Max(1, (File.GetLastWriteTimeUtc(source) - Tollver.RecentEpoch).TotalSeconds);
        return new Pack(
            reference,
            version,
            [.. authored.Select(category => MakeCategory(prefix + Slug(category.Name), category))],
            !isTutorial
        );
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
                            Subject = Slug(category.Subject),
                            Difficulty = index + 1,
                            Answers = [.. clue.Answers.Select((text, place) => new Answer(text, correct: place == 0))],
                        }
                ),
            ],
        };

    /// <summary>The references of the collectibles; null when their file is broken, which the catalogue's own check reports.</summary>
    static HashSet<string>? Subjects(PackingJob job)
    {
        try
        {
            return
            [
                .. job.Find("catalogue", "collectible.json")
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
