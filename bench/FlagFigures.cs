/*
 * Finds the flags whose flipped value breaks the game. For each flag, Plays builds a temporary
 * content folder with CopyContentFlipping, starts a game whose server reads from it, and plays one
 * match. Whatever throws on the way marks that flag as broken and is printed, and the next flag
 * starts afresh with its own folder and game.
 */
using System.Text.Json.Nodes;
using Brindlex.Engine;
using Brindlex.RefData;

namespace Brindlex.Bench;

/// <summary>With each flag flipped on the server, one at a time, the game starts, shows its lobby and plays a match.</summary>
sealed class FlagFigures : IBenchArea
{
    const int Level = 22;

    public void Register(Dictionary<string, Func<Figure>> figures) => figures["flipped-flags"] = Measure;

    static Figure Measure()
    {
        var flags = Feature.All();
        // Kept as a list because the filter plays a match for each flag and the result is read
        // several times.
        var broken = flags.Where(flag => !Plays(flag)).ToList();
        return new(
            $"{broken.Count} of {flags.Count} break the game {string.Join(' ', broken)}".Trim(),
            "none",
            broken.Count == 0
        );
    }

    static bool Plays(string flag)
    {
        var content = Directory.CreateTempSubdirectory("brindlex-flags-").FullName;
        try
        {
            var on = CopyContentFlipping(flag, content);
            // Disposed of on leaving the try block, so the game has ended before the finally block
            // deletes its content.
            using var game = PlayedGame.Undisturbed(
                Level,
                user =>
                {
                    user.GrantSoftCurrency(100_000);
                    user.GrantHardCurrency(1000);
                },
                server: options => options with { ContentFolder = content, Timetables = null }
            );
            // Without this check a flag that never reached the game would pass untested. The
            // exception lands in the catch below, so the flag counts as broken.
            if (Feature.Enabled(flag) != on)
                throw new InvalidOperationException("The game did not take the server's flag.");
            game.PlayMatch();
            game.DismissPopUps();
            return true;
        }
        catch (Exception error)
        {
            Console.WriteLine($"  {flag}: {error.Message[..Math.Min(error.Message.Length, 600)]}");
            return false;
        }
        finally
        {
            Directory.Delete(content, recursive: true);
        }
    }

    static bool CopyContentFlipping(string flag, string folder)
    {
        // The large rest of the content is linked, not copied. refData.json must be left out:
        // writing through a link would change the shipped one.
        foreach (
            var entry in Directory
                .GetFileSystemEntries(Shipped.Folders[0])
                .Where(entry => !entry.EndsWith("refData.json"))
        )
            File.CreateSymbolicLink(Path.Combine(folder, Path.GetFileName(entry)), entry);
        var document = JsonNode.Parse(Shipped.Text("refData.json")!)!;
        // Single throws when the flag has no record or several, which also reports it as broken.
        var setting = document["setting59.0.0"]!["entities"]!
            .AsArray()
            .Select(entity => entity!["document"]!)
            .Single(record => (string?)record["reference"] == Feature.Prefix + flag);
        // The state after the flip: "1" becomes "0", and anything else becomes "1". Plays compares
        // it with what the game sees.
        var on = (string?)setting["value"] != "1";
        setting["value"] = on ? "1" : "0";
        File.WriteAllText(Path.Combine(folder, "refData.json"), document.ToJsonString());
        return on;
    }
}
