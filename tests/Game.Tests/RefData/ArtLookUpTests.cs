/*
 * Checks under which names stages, collections, events and prizes find their pictures, both in a
 * downloaded asset bundle and among the shipped pictures. The first test packs its own zip with
 * BundleOf, serves it from a loopback server and runs the game until the download is done. The
 * others register a shipped picture by hand and then look it up through a stage or a prize
 * element.
 */
using System.IO.Compression;
using Brindlex.App;
using Brindlex.Engine;
using Brindlex.Events;
using Brindlex.MatchViews;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

/// <summary>The names under which authors put art into a bundle or among the shipped pictures.</summary>
public sealed class ArtLookUpTests
{
    /// <summary>
    /// One real picture serves as the content of every entry, because the tests compare names and
    /// not pixels.
    /// </summary>
    static readonly byte[] picture = Shipped.Bytes("images/icons/coin.webp")!;

    [Fact]
    public void EachPieceOfArtIsFoundUnderItsNameOnceTheBundleIsThere()
    {
        using var game = new TestGame();
        var stage = new Stage { Reference = "spring", BaseAssetBundleName = "spring" };
        var collection = new JourneyCollection { Reference = "spring", BaseAssetBundleName = "spring" };
        StageStore.Add(stage);
        var timed = Rooms.RunEventOn(stage);
        (string Name, Func<string?> Find)[] lookUps =
        [
            ("podiums", () => stage.SetIcon("podiums")),
            ("background", () => stage.LobbyIcon("background")),
            ("question_mark", () => stage.IconFromAssetBundle("question_mark")),
            ("ingame_floor", stage.InGameFloor),
            ("border_side", stage.BorderSide),
            ("border_top", stage.BorderTop),
            ("mountain_2", () => collection.CollectionMountainSprite(2)),
            ("social_mode_button_decoration", () => collection.SocialModeButtonDecoration()?.Layers[0].Picture),
            ("event_reward", () => timed.RewardTemplate()?.Layers[0].Picture),
            (
                "results_event_progression_animatable_reward",
                () => timed.GetRewardAnimatorController()?.Layers[0].Picture
            ),
        ];
        Assert.All(lookUps, lookUp => Assert.Null(lookUp.Find()));

        var bundle = BundleOf(lookUps.Select(lookUp => lookUp.Name));
        using var server = new LoopbackServer(http => http.Response.Body.WriteAsync(bundle).AsTask());
        AssetBundleManager.LoadOrDownloadAssetBundle("spring", server.Url + "/spring", 1);
        // The download ends while the game runs, so asking again at once could still give null.
        game.RunUntil(() => AssetBundleManager.PendingDownloads == 0);

        Assert.All(lookUps, lookUp => Assert.Equal("events/spring/" + lookUp.Name, lookUp.Find()));
        // The bundle has no entry for the event's icon, so the default name stays.
        Assert.Equal("events/stage/default_icon", timed.Icon());
    }

    [Fact]
    public void OnlyAStageWithoutABundleTakesShippedIcons()
    {
        const string floor = "stages/plain/game_icons/ingame_floor";
        Pictures.Add(floor, picture);
        // Both stages have the same reference, so the shipped path would fit either. Only the
        // bundle name, even of a bundle that is not there, keeps the second from using it.
        var plain = new Stage { Reference = "plain" };
        var bundled = new Stage { Reference = "plain", BaseAssetBundleName = "absent" };
        using var game = new TestGame();

        Assert.Equal((floor, null, null), (plain.InGameFloor(), plain.SetIcon("ingame_floor"), bundled.InGameFloor()));
        Pictures.Forget(floor);
    }

    [Fact]
    public void PrizesPastTheTenthShareItsPictureWhichGoesWithThem()
    {
        const string last = "event_rewards/soft_currency_9";
        using var game = new TestGame();
        Pictures.Add(last, picture);
        var prize = World.Add(new EventRewardElement());

        // Index 12 is held at 9, the tenth picture when counted from 0.
        prize.Initialize(claimed: false, index: 12, amount: 500, Item.SOFT_CURRENCY);
        Assert.Equal(last, prize.Sprite);
        prize.Active = false;
        Assert.False(Pictures.Exists(last));
    }

    static byte[] BundleOf(IEnumerable<string> names)
    {
        using var bundle = new MemoryStream();
        // The archive writes its directory when disposed, so this block must close before the
        // bytes are taken, and leaveOpen keeps the stream usable after that.
        using (var zip = new ZipArchive(bundle, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var name in names)
            {
                // In Create mode only one entry can be open at a time, so each is closed before
                // the next.
                using var entry = zip.CreateEntry(name + ".webp").Open();
                entry.Write(picture);
            }
        }
        return bundle.ToArray();
    }
}
