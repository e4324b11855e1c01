/*
 * Runs the real content build as a separate process on a spoiled or extended copy of the authored
 * content and compares what it writes to standard error. CopyContent lays out the copy under a
 * temporary folder, a test edits files in it, and Build starts the program and returns its lines.
 * AssertTold does all of this for a list of planted mistakes and expects exactly one line for
 * each. The copy must be made before the edits, since folders without edits are only links into
 * the source tree.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Brindlex.Game.Tests;

/// <summary>What an author gets wrong stops the build, once, with its line, instead of reaching the player.</summary>
public sealed class ContentBuildTests : IDisposable
{
    /// <summary>
    /// The test framework creates a new instance for each test, so each one works in a folder of
    /// its own.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("content").FullName;

    /// <summary>
    /// A recursive delete removes symbolic links without following them, so the linked source
    /// folders keep their files.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// All mistakes are planted in one copy and told by a single build, so this also shows that one
    /// mistake does not hide another. The last value of each row is a part of the message, often
    /// the right name that the author missed.
    /// </summary>
    [Fact]
    public void WhatTheGameWouldLookUpInVainIsTold()
    {
        (string File, string Right, string Wrong, string Told)[] mistakes =
        [
            ("catalogue/settings/pacing.json", "lobby.pop_ups_per", "lobby.popups_per", "lobby.pop_ups_per_entry"),
            ("catalogue/settings/pacing.json", "\"30\"", "\"half an hour\"", "a whole number"),
            ("texts/en/home_and_stages.json", "\"home.events_line\"", "\"home.event_line\"", "home.events_line"),
            ("programme/sweepstakes.json", "grand_prize_letter", "grand_price_letter", "grand_prize_letter"),
            ("texts/en/lobby.json", "_locked_title.events\"", "_locked_title.event\"", "_locked_title.events"),
            ("texts/en/collections.json", "{0}", "{7}", "only {0} to"),
            ("texts/en/collections.json", "\"Next level\"", "\"Level {0}\"", "fills in nothing"),
            (
                "catalogue/item.json",
                "{\"reference\": \"soft_currency\"",
                "{\"reference\": \"title_puzzler\", \"type\": \"title\"}, {\"reference\": \"soft_currency\"",
                "title_puzzler.title"
            ),
            ("catalogue/daily/goal.json", "\"correct_clues\"", "\"corect_clues\"", "correct_clues"),
            ("catalogue/achievement.json", "\"game_first_win\"", "\"game_first_wins\"", "game_first_win"),
            ("catalogue/stage.json", "\"base_cost\": 130", "\"base_cost\": -130", "below zero"),
            ("catalogue/stage.json", "#FFC4DC", "#FFC4D", "no colour"),
            ("catalogue/stage.json", "\"fir\"", "\"furr\"", "images/icons"),
            ("clues/space.json", "\"subject\": \"Space\"", "\"subject\": \"Spoons\"", "There are animals, art"),
            ("pop-ups/pop-ups.json", "\"jazz_week\"", "\"jazz_weak\"", "jazz_week"),
            ("programme/rooms.json", "\"room_spin_1\"", "\"moonbeam_letter\"", "sponsored_reward_receive.{showing}"),
            ("sounds/plan.json", "\"timeout\"", "\"timeoot\"", "timeout"),
            ("data/residents.json", "\"food\"", "\"foot\"", "food"),
        ];
        AssertTold(mistakes);
    }

    /// <summary>
    /// Here the files break while being read: a missing comma, a key given twice, a value of the
    /// wrong kind. Since AssertTold counts the lines, a further complaint caused by the unread
    /// entry would fail the test.
    /// </summary>
    [Fact]
    public void WhatCannotBeReadIsToldWithoutWhatFollowsFromIt() =>
        AssertTold([
            ("catalogue/stage.json", "\"unlock_level\": 3,", "\"unlock_levl\": 3,", "unlock_level"),
            (
                "catalogue/daily/goal.json",
                "\"progress_requirement\": 5",
                "\"progress_requirement\": \"5\"",
                "whole number"
            ),
            (
                "catalogue/stage.json",
                "\"unlock_level\": 5,",
                "\"unlock_level\": 5, \"unlock_level\": 6,",
                "'unlock_level'"
            ),
            ("programme/sweepstakes.json", "{\"places\": 10", "{\"place\": 10", "places"),
            ("pop-ups/pop-ups.json", "\"from_level\": 17", "\"from_level\" 17", "comma"),
            ("sounds/plan.json", "\"timeout\"", "[]", "a text in quotes"),
            ("data/clubs.json", "\"seats\"", "\"seat\"", "seats"),
            ("data/pass_words.json", "\"able\",", "\"able\"", "comma"),
        ]);

    /// <summary>
    /// The misspelt key does not contain the expected text, so the message has to name the right
    /// key and not merely repeat the wrong one.
    /// </summary>
    [Fact]
    public void ATextUnderAWrongKeyIsTold() =>
        AssertTold([
            (
                "texts/en/host_results.json",
                "round_summary.winning.5",
                "round_sumary.winning.5",
                "round_summary.winning"
            ),
        ]);

    [Fact]
    public void EveryExampleForAuthorsWorksWhenPasted()
    {
        var page = File.ReadAllText(Path.Combine(SourceTree.Root, "content", "README.md"));
        // An example is a path in backquotes with a json block on the very next line. Singleline
        // lets the second group run over line breaks, and the lazy match ends it at the first
        // closing fence.
        var examples = Regex
            .Matches(page, "`([^`\n]+)`\n```json\n(.*?)```", RegexOptions.Singleline)
            .Select(example => (File: example.Groups[1].Value, Entry: example.Groups[2].Value.TrimEnd()))
            .ToList();
        // Without this check, a page laid out differently would match nothing and the test would
        // pass without trying an example.
        Assert.NotEmpty(examples);
        // The images folder is named as edited because a picture is added to it below. As a link
        // it would pass that picture on into the source tree.
        var authored = CopyContent(["images", .. examples.Select(example => example.File)]);
        foreach (var (name, example) in examples)
        {
            var file = Path.Combine(authored, name);
            var entry = example;
            if (File.Exists(file))
            {
                var text = File.ReadAllText(file);
                // The example goes in right behind the first bracket: [a] becomes [example,a]. The
                // comma relies on an entry that follows. A file that does not exist yet consists
                // of the example alone.
                var start = text.IndexOfAny(['[', '{']) + 1;
                entry = $"{text[..start]}\n{entry},{text[start..]}";
            }
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, entry);
        }
        var sets = Path.Combine(authored, "images", "sets");
        File.Copy(Path.Combine(sets, "space.svg"), Path.Combine(sets, "moonbase.svg"));

        Assert.Empty(Build(authored));
    }

    /// <summary>
    /// Plants each mistake, builds once and checks that there are as many lines as mistakes. Then
    /// it looks for a line with both the place and the hint of each.
    /// </summary>
    void AssertTold((string File, string Right, string Wrong, string Told)[] mistakes)
    {
        var authored = CopyContent([.. mistakes.Select(mistake => mistake.File)]);
        var expected = new List<string>();
        foreach (var (file, right, wrong, _) in mistakes)
        {
            var path = Path.Combine(authored, file);
            var text = File.ReadAllText(path);
            var place = text.IndexOf(right, StringComparison.Ordinal);
            // Fails with the file and the text sought when the content has changed, instead of
            // spoiling the wrong place.
            Assert.True(place >= 0, $"{file} has no {right}");
            File.WriteAllText(path, text[..place] + wrong + text[(place + right.Length)..]);
            // The line number is the count of line breaks before the mistake plus one, so two
            // breaks give file(3). No replacement holds a line break, so numbers noted earlier
            // stay right when a file is edited again.
            expected.Add($"{file}({text[..place].Count(letter => letter == '\n') + 1})");
        }
        var told = Build(authored);

        Assert.True(told.Count == mistakes.Length, string.Join('\n', told));
        foreach (var (mistake, place) in mistakes.Zip(expected))
            Assert.Contains(told, line => line.Contains(place) && line.Contains(mistake.Told));
    }

    /// <summary>Folders in which nothing is edited are only linked.</summary>
    string CopyContent(string[] edited)
    {
        var authored = Path.Combine(folder, "authored");
        Directory.CreateDirectory(authored);
        // The first part of a path decides which folder is copied: catalogue/daily/goal.json leads
        // to catalogue, and a bare images to itself.
        var folders = edited.Select(file => file.Split('/')[0]).ToHashSet();
        foreach (var part in Directory.GetDirectories(Path.Combine(SourceTree.Root, "content")))
        {
            var copy = Path.Combine(authored, Path.GetFileName(part));
            if (folders.Contains(Path.GetFileName(part)))
                Copy(part, copy);
            else
                Directory.CreateSymbolicLink(copy, part);
        }
        // With what is packed already, no picture is drawn anew.
        Copy(Path.Combine(SourceTree.Root, "artifacts", "content"), Path.Combine(folder, "packed"));
        return authored;
    }

    List<string> Build(string authored)
    {
        // The tests run from a folder such as bin/Debug/net10.0, whose parent names the
        // configuration. The build program must already have been compiled in the same one.
        var configuration = new DirectoryInfo(AppContext.BaseDirectory).Parent!.Name;
        var program = Path.Combine(
            SourceTree.Root,
            "src/ContentBuild/bin",
            configuration,
            "net10.0/Brindlex.ContentBuild.dll"
        );
        using var build = Process.Start(
            new ProcessStartInfo("dotnet", [program, authored, Path.Combine(folder, "packed")])
            {
                RedirectStandardError = true,
            }
        )!;
        // Reading comes before waiting: a program that fills the pipe would otherwise block while
        // this side waits for its end.
        var told = build.StandardError.ReadToEnd();
        build.WaitForExit();
        // Silence must go with exit code 0 and any message with 1.
        Assert.Equal(told == "" ? 0 : 1, build.ExitCode);
        return [.. told.Split('\n', StringSplitOptions.RemoveEmptyEntries)];
    }

    static void Copy(string from, string to)
    {
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            // Copying does not overwrite, so CopyContent can run only once in a test.
            File.Copy(file, copy);
        }
        // A bundle whose folder looks older than its archive is not packed anew.
        foreach (var part in Directory.GetDirectories(to, "*", SearchOption.AllDirectories))
            Directory.SetLastWriteTimeUtc(part, DateTime.UnixEpoch);
    }
}
