/*
 * Tests how event bundles and single pictures are downloaded, checked, kept and served, using a
 * local server in place of the real content host. Each test starts a TestGame, points it at the
 * server and runs the game until the downloads are done. It then looks at the state of events,
 * bundles and pictures. The number of requests shows whether something was fetched again or came
 * from what had been kept.
 */
using System.IO.Compression;
using Brindlex.App;
using Brindlex.Engine;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

/// <summary>Against a content server that has one picture, a bundle of it under every name but those of faults, and counts its requests.</summary>
public sealed class DownloadedArtTests : IDisposable
{
    readonly byte[] picture = Shipped.Bytes("images/icons/coin.webp")!;
    readonly LoopbackServer server;
    /// <summary>
    /// The test framework makes a new instance for each test case, so the count starts at zero
    /// every time.
    /// </summary>
    int requests;

    string Url => server.Url;

    public DownloadedArtTests() =>
        server = new(http =>
        {
            // Requests may be handled on several threads at once, and a plain increment could lose
            // one.
            Interlocked.Increment(ref requests);
            var name = Path.GetFileName(http.Request.Path.Value!);
            // The body for "missing" is still a sound bundle, so the 404 status alone has to cause
            // the refusal.
            http.Response.StatusCode = name == "missing" ? 404 : 200;
            return http.Response.Body.WriteAsync(name.EndsWith(".webp") ? picture : Bundle(name)).AsTask();
        });

    /// <summary>
    /// Each named fault spoils one thing. "broken" loses its last 30 bytes, and with them the zip's
    /// end record. "too_large" is stored uncompressed, so the download itself exceeds the limit,
    /// while "swelling" has zeros that compress well and exceeds it only when unpacked. "climbing"
    /// and "rooted" have entry names that point outside the target folder. "no_picture" holds three
    /// bytes that are no image, and "no_json" a template that is null. Other names give a sound
    /// bundle.
    /// </summary>
    byte[] Bundle(string name) =>
        name switch
        {
            "broken" => Zip("other.webp", picture)[..^30],
            "too_large" => Zip("other.webp", new byte[AssetBundle.LargestSize], CompressionLevel.NoCompression),
            "swelling" => Zip("other.webp", [.. picture, .. new byte[AssetBundle.LargestSize]]),
            "climbing" => Zip("../other.webp", picture),
            "rooted" => Zip("/tmp/other.webp", picture),
            "no_picture" => Zip("other.webp", [1, 2, 3]),
            "no_json" => Zip(BundleDescription.FileName, """{"templates": {"a": null}}"""u8.ToArray()),
            _ => Zip(
                BundleDescription.FileName,
                """{"templates": {"sign": {"layers": [{"picture": "icon"}, {"picture": "gem"}]}}, "texts": {"motto": "Hello"}}"""u8.ToArray()
            ),
        };

    /// <summary>
    /// Puts a good icon.webp ahead of the given entry, so even a faulty bundle has something that
    /// could wrongly be kept.
    /// </summary>
    byte[] Zip(string name, byte[] content, CompressionLevel level = CompressionLevel.Fastest)
    {
        using var bundle = new MemoryStream();
        // The archive writes its directory when it is disposed, so it must be closed before the
        // bytes are taken; leaveOpen keeps the stream usable for that.
        using (var zip = new ZipArchive(bundle, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var (file, bytes) in new[] { ("icon.webp", picture), (name, content) })
            {
                // Disposed at the end of each round, because a zip being created allows one open
                // entry at a time.
                using var entry = zip.CreateEntry(file, level).Open();
                entry.Write(bytes);
            }
        }
        return bundle.ToArray();
    }

    public void Dispose() => server.Dispose();

    [Fact]
    public void AnEventIsHiddenUntilItsArtIsThereWhichIsThenKeptForTheNextRun()
    {
        using var game = new TestGame();
        // Called again after the restart, since the new run needs its stages and events set up
        // afresh. The unlock levels come out as 0 for spring, 5 for broken and 10 for summer.
        Event[] Schedule()
        {
            SettingStore.Set("asset_bundle_base_url", Url + "//");
            string[] names = ["spring", "broken", "summer"];
            StageStore.AddFromList(
                names.Select(
                    (name, i) =>
                        new Stage
                        {
                            Reference = name,
                            UnlockLevel = i * 5,
                            BaseAssetBundleName = name,
                            BaseAssetBundleVersion = 3,
                        }
                )
            );
            Event[] events =
            [
                .. names.Select(name => new Event
                {
                    Reference = name,
                    TargetModel = Event.STAGE_MODEL,
                    TargetReference = name,
                    Start = SystemTime.Now.AddDays(-1),
                    Finish = SystemTime.Now.AddDays(1),
                }),
            ];
            EventStore.AddFromList(events);
            return events;
        }
        void Pass(IAssetBundleDownloadRequirement requirement)
        {
            AssetBundleDownloader.LoadOrDownloadUpTo(requirement);
            game.RunUntil(() => AssetBundleManager.PendingDownloads == 0);
        }

        var running = Schedule();
        Pass(new LevelBasedDownloadRequirement(5));
        // Having been downloaded does not yet make an event usable. The next pass, with a quantity
        // of 0, takes the stored bundle into use, and only spring has a sound one.
        Assert.All(running, timed => Assert.False(timed.Usable));
        Pass(new QuantityBasedDownloadRequirement(0));
        Assert.Equal([true, false, false], running.Select(timed => timed.Usable));
        Assert.Equal(
            ("events/spring/icon", null),
            (AssetBundleManager.LoadAsset("spring", "icon"), AssetBundleManager.LoadAsset("summer", "icon"))
        );

        game.Restart();
        Assert.Null(AssetBundleManager.LoadAsset("spring", "icon"));
        Schedule();
        Pass(new QuantityBasedDownloadRequirement(0));
        // Still the two requests made before the restart: spring was read from what the earlier
        // run had kept.
        Assert.Equal((AssetBundleState.Ready, 2), (AssetBundleManager.GetAssetBundleState("spring"), requests));
    }

    [Theory]
    [InlineData("missing")]
    [InlineData("broken")]
    [InlineData("too_large")]
    [InlineData("swelling")]
    [InlineData("climbing")]
    [InlineData("rooted")]
    [InlineData("no_picture")]
    [InlineData("no_json")]
    public void AnUnsoundBundleIsRefusedWholeAndOnlyItsOwnEventWaits(string fault)
    {
        using var game = new TestGame();
        SettingStore.Set("asset_bundle_base_url", Url);
        EventStore.RemoveAll();
        // The faulty event comes first, so the sound one after it shows that a failure does not
        // hold up the rest.
        var events = new[] { fault, "spring" }
            .Select(name =>
            {
                StageStore.Add(
                    new Stage
                    {
                        Reference = name,
                        Special = true,
                        BaseAssetBundleName = name,
                        BaseAssetBundleVersion = 1,
                    }
                );
                return Rooms.RunEventOn(name, Event.STAGE_MODEL);
            })
            .ToList();

        // The first pass fetches both bundles. The second takes spring into use and asks for the
        // refused one again, which makes 2 + 1 = 3 requests.
        for (var pass = 0; pass < 2; pass++)
        {
            AssetBundleDownloader.LoadOrDownloadAll();
            game.RunUntil(() => AssetBundleManager.PendingDownloads == 0);
        }

        Assert.Equal([false, true], events.Select(timed => timed.Active));
        // The icon in the bundle is good in itself; its absence shows that nothing of a refused
        // bundle is used.
        Assert.False(Pictures.Exists($"events/{fault}/icon"));
        Assert.Equal(3, requests);
        // "icon" is in the bundle and becomes the bundle's own path, while "gem" is not and keeps
        // its plain name.
        Assert.Equal(
            ["events/spring/icon", "gem"],
            AssetBundleManager.LoadTemplate("spring", "sign")!.Layers.Select(layer => layer.Picture)
        );
    }

    [Fact]
    public void ABundleServesItsTextsAndTemplatesUntilItIsUnloaded()
    {
        using var game = new TestGame();
        AssetBundleManager.LoadOrDownloadAssetBundle("spring", Url + "/spring", 1);
        // Unloading while the download is still under way does not stop it: the bundle becomes
        // Ready all the same.
        AssetBundleManager.UnloadAssetBundle("spring");
        // Asked too early, the request is already done but has no asset, so a caller that waits
        // for IsDone is not left hanging.
        Assert.True(AssetBundleManager.LoadAssetAsync("spring", "sign") is { IsDone: true, Asset: null });
        game.RunUntil(() => AssetBundleManager.GetAssetBundleState("spring") == AssetBundleState.Ready);

        var request = AssetBundleManager.LoadAssetAsync("spring", "sign");
        // Decoded on another thread, which the game's time says nothing about.
        Assert.True(SpinWait.SpinUntil(() => request.IsDone, TimeSpan.FromMinutes(2)));
        Assert.Equal(
            (2, "Hello"),
            (request.GetAsset<ArtTemplate>()!.Layers.Count, AssetBundleManager.LoadText("spring", "motto"))
        );

        AssetBundleManager.UnloadAssetBundle("spring");
        Assert.Equal(AssetBundleState.Notloaded, AssetBundleManager.GetAssetBundleState("spring"));
        Assert.False(Pictures.Exists("events/spring/icon"));
    }

    [Fact]
    public void APictureIsFetchedOnceAndItsKeyCannotLeaveTheCache()
    {
        using var game = new TestGame();
        // Used as a path, this key would climb two folders up from the cache, which is what the
        // last assertion looks for.
        TextureDownloadData[] wanted = [new($"{Url}/coin.webp", "../../outside")];
        Assert.Null(TextureCache.LoadTexture(wanted[0].CacheKey));
        TextureCache.Download(wanted);
        game.RunUntil(() => TextureCache.HasTexture(wanted[0].CacheKey));
        // The key is already in the cache, so this call must leave the count at 1.
        TextureCache.Download(wanted);

        Assert.Equal(
            (Pictures.Size("coin"), 1),
            (Pictures.Size(TextureCache.LoadTexture(wanted[0].CacheKey)!), requests)
        );
        Assert.False(File.Exists(DataFolder.File("outside")));
    }
}
