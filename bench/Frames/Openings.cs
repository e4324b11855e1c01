using System.Text.Json;
using Brindlex.App;
using Brindlex.Engine;
using Brindlex.Gallery;

namespace Brindlex.Bench;

/// <summary>
/// The first opening of every panel, room and modal, drawn by the processor at 640 x 1136. A fresh process taps through a game
/// with all its events; a second one shows the gallery's pages for those that no tap led to.
/// </summary>
static class Openings
{
    public const string ChildArgument = "--openings";
    const string Played = "played",
        FromGallery = "gallery";
    const int Level = 22,
        FramesForAPageToOpen = 270;

    public static Figure Measure()
    {
        var all = Ask(Played);
        all.AddRange(Ask(FromGallery, [.. all.Select(opening => opening.Name)]));
        foreach (var opening in all.OrderBy(opening => opening.Met).ThenByDescending(opening => opening.FirstPicture))
            Console.Error.WriteLine($"  {(opening.Met ? "" : "missed: ")}{opening}");

        var uncovered = OpeningWatch
            .Kinds.Select(kind => kind.Name)
            .Except(all.Select(opening => opening.Name))
            .Order();
        var slowest = all.MaxBy(opening => opening.FirstPicture)!;
        var roughest = all.MaxBy(opening => opening.SlowFrames)!;
        return new(
            $"{all.Count(opening => opening.Met)} of {all.Count} ({all.Count(opening => opening.Way == "tap")} by tap); "
                + $"first picture: median {all.Select(opening => opening.FirstPicture).Median():0} ms, "
                + $"worst {slowest.FirstPicture:0} ms ({slowest.Name}); "
                + $"then 99 % under {all.SelectMany(opening => opening.Frames).Percentile(.99):0.0} ms, "
                + $"worst {roughest.SlowFrames} slow ({roughest.Name}); "
                + $"not covered: {string.Join(", ", uncovered.DefaultIfEmpty("none"))}",
            $"each: first picture within {Opening.FirstPictureGoal} ms, then 99 frames in 100 under {Opening.FrameGoal} ms",
            all.TrueForAll(opening => opening.Met)
        );
    }

    public static int RunChild(string part, string[] known)
    {
        var watch = new OpeningWatch(known);
        if (part == Played)
            Play(watch);
        else
            ShowPages(watch);
        return 0;
    }

    static List<Opening> Ask(string part, params string[] known)
    {
        using var child = OwnProcess.Start([ChildArgument, part, .. known]);
        var lines = child.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
        child.WaitForExit();
        if (child.ExitCode != 0)
            throw new InvalidOperationException($"The {part} openings failed.");
        return [.. lines.Select(line => JsonSerializer.Deserialize<Opening>(line)!)];
    }

    static void Play(OpeningWatch watch)
    {
        using var game = PlayedGame.AtHome(
            Level,
            user =>
            {
                user.GrantSoftCurrency(10_000_000);
                user.GrantHardCurrency(500);
            },
            server: options => options with { Timetables = null }
        );
        game.WaitsForServer = false;
        // In a window the lobby has been drawn by now.
        game.Host.Draw(atRest: false);
        watch.Hear(game.Host);
        new Explorer(game, watch).TapEverything();
    }

    static void ShowPages(OpeningWatch watch)
    {
        // The pages have no server, and would say so all the time.
        Console.SetError(TextWriter.Null);
        var scratch = Directory.CreateTempSubdirectory("brindlex-");
        // One for all pages, as the game has one for all screens.
        var painter = new Painter();
        using var surface = SkiaSharp.SKSurface.Create(
            new SkiaSharp.SKImageInfo(640, 1136, SkiaSharp.SKColorType.Bgra8888, SkiaSharp.SKAlphaType.Premul)
        );
        var fresh = Path.Combine(scratch.FullName, "fresh");
        DataFolder.Path = fresh;
        using (new HeadlessHost())
        {
            LiveView.LoadGame();
            Vesker.Shutdown();
        }
        foreach (var (name, make) in GalleryPages.All())
        {
            DataFolder.Path = Path.Combine(scratch.FullName, name);
            foreach (var file in Directory.GetFiles(fresh))
                File.Copy(file, DataFolder.File(Path.GetFileName(file)));
            using var host = new HeadlessHost();
            LiveView.LoadGame();
            watch.Way = $"page {name}";
            ShowPage(watch, make, painter, () => host.DrawOn(surface.Canvas, other: painter));
            painter.WaitForBackground();
            Vesker.Shutdown();
            Directory.Delete(DataFolder.Path, recursive: true);
        }
        scratch.Delete(recursive: true);
    }

    /// <summary>The time of making the page counts for a modal that opens with it. Pages that show nothing new are hardly drawn.</summary>
    static void ShowPage(OpeningWatch watch, Func<Node> make, Painter painter, Action draw)
    {
        var making = Samples.Milliseconds(() => LiveView.Show(make));
        for (var frame = 0; frame < FramesForAPageToOpen || watch.IsMeasuring; frame++)
        {
            var drawn = false;
            var time = Samples.Milliseconds(() => World.Frame(1 / 60.0, () => drawn = true));
            if (!watch.IsMeasuring && !OpeningWatch.OpenNow().Exists(watch.IsNew))
            {
                // What lies behind a modal that opens later is on the screen already.
                if (frame is 20 or 90)
                    draw();
                continue;
            }
            if (drawn)
                time += Samples.Milliseconds(draw);
            watch.Frame(time + (frame == 0 ? making : 0), painter.Incomplete);
        }
    }
}
