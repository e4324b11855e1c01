using System.IO.Compression;
using Brindlex.App;
using Brindlex.Engine;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

/// <summary>Against a content server that has one picture, a bundle of it under every name but "broken", and counts its requests.</summary>
public sealed class DownloadedArtTests : IDisposable
{
    readonly byte[] picture = Shipped.Bytes("images/icons/coin.webp")!;
    readonly LoopbackServer server;
    int requests;

    string Url => server.Url;

    public DownloadedArtTests()
    {
        using var bundle = new MemoryStream();
        using (var zip = new ZipArchive(bundle, ZipArchiveMode.Create, leaveOpen: true))
        using (var entry = zip.CreateEntry("icon.webp").Open())
            entry.Write(picture);
        var archive = bundle.ToArray();

        server = new(http =>
        {
            Interlocked.Increment(ref requests);
            var path = http.Request.Path.Value!;
            return http
                .Response.Body.WriteAsync(
                    path.EndsWith("broken") ? archive[..40]
                    : path.EndsWith(".webp") ? picture
                    : archive
                )
                .AsTask();
        });
    }

    public void Dispose() => server.Dispose();

    [Fact]
    public void AnEventIsHiddenUntilItsArtIsThereWhichIsThenKeptForTheNextRun()
    {
        using var game = new TestGame();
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
        Assert.Equal((AssetBundleState.Ready, 2), (AssetBundleManager.GetAssetBundleState("spring"), requests));
    }

    [Fact]
    public void APictureIsFetchedOnceAndItsKeyCannotLeaveTheCache()
    {
        using var game = new TestGame();
        TextureDownloadData[] wanted = [new($"{Url}/coin.webp", "../../outside")];
        Assert.Null(TextureCache.LoadTexture(wanted[0].CacheKey));
        TextureCache.Download(wanted);
        game.RunUntil(() => TextureCache.HasTexture(wanted[0].CacheKey));
        TextureCache.Download(wanted);

        Assert.Equal(
            (Pictures.Size("coin"), 1),
            (Pictures.Size(TextureCache.LoadTexture(wanted[0].CacheKey)!), requests)
        );
        Assert.False(File.Exists(DataFolder.File("outside")));
    }
}
