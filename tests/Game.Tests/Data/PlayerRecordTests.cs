/*
 * Checks the rules of the player's stored records: keyed user data, levels, stage statistics,
 * collectibles, leaderboard rows and friend recommendations. Where persistence matters, a test
 * writes, restarts the game and reads through the stores again, so the values come from the
 * database. Tests that depend on tunable numbers put them into SettingStore first, which makes the
 * expected results computable by hand.
 */
using Brindlex.Data;
using Brindlex.RefData;
using Tollver = Brindlex.Util.Tollver;

namespace Brindlex.Game.Tests;

public sealed class PlayerRecordTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void AReadStoresItsDefaultAndRefusesWhatDoesNotParse()
    {
        // Reading a missing key also stores the default, so after the restart GetString finds "5"
        // without being given one. The same text is no bool, and GetBool throws instead of falling
        // back.
        Assert.Equal(5, UserDataStore.GetInt("fresh", 5));
        game.Restart();
        Assert.Equal(("5", SyncStatus.New), (UserDataStore.GetString("fresh"), UserDataStore.GetData("fresh").Status));
        Assert.Equal(
            "The key 'fresh' was not parseable as a bool",
            Assert.ThrowsAny<Exception>(() => UserDataStore.GetBool("fresh")).Message
        );

        // The stored text is read month first: 3/05 is the fifth of March.
        UserDataStore.Set("last_payment_date", "3/05/2019 14:02:11");
        Assert.Equal(new DateTime(2019, 3, 5, 14, 2, 11), game.User.LastPaymentDate);
    }

    [Fact]
    public void AskingForADateStoresNothingAndAnEmptyOneMakesNobodyAMember()
    {
        // Unlike GetInt above, a date with a null default returns null and creates no row.
        Assert.Null(new DateTimeUserData("fresh", null).Get());
        Assert.False(UserDataStore.Exists("fresh"));

        UserDataStore.Set("subscription_expiry_date_" + PurchaseStore.GetSubscription()!.Reference, "");
        Assert.False(PlayerSubscriptionHelper.HasBeenSubscribedEver);
    }

    [Fact]
    public void ARollingCollectionForgetsItsOldest()
    {
        // Room for two means that adding "c" drops "a". The check builds a new collection after
        // the restart, so it reads what was stored.
        var texts = new UserDataRollingStringCollection("seen", 2);
        foreach (var text in new[] { "a", "b", "c" })
            texts.AddItem(text);
        game.Restart();
        Assert.Equal(
            ["b", "c"],
            new[] { "a", "b", "c" }.Where(new UserDataRollingStringCollection("seen", 2).Contains)
        );
    }

    [Fact]
    public void EveryLevelOnTheWayPaysOnce()
    {
        // One grant passes levels 2 and 3 together, and both rewards must be paid. The restart
        // shows that loading the player does not pay them again.
        game.User.GrantXp(LevelDataStore.XpForLevel(3));
        game.Restart();
        var gems = LevelDataStore.GetHardCurrencyRewardForLevel(2) + LevelDataStore.GetHardCurrencyRewardForLevel(3);
        Assert.Equal((3, gems), (game.User.Level, game.User.HardCurrency));
        // A refused payment must take nothing, or spending the exact balance on the next line
        // would fail.
        Assert.False(game.User.UseHardCurrency(gems + 1));
        Assert.True(game.User.UseHardCurrency(gems));
    }

    [Fact]
    public void StatisticsGoFromAPlainMeanToAMovingOneAndIgnoreTheReturnOfAFreeMatch()
    {
        SettingStore.Set("ai_moving_avg_initialization", 2);
        SettingStore.Set("ai_moving_avg_coefficient", .25f);
        game.User.NumberOfGamesCompleted = 100;
        var stats = new StageStats(StageStore.FirstNonSpecialStage().Reference, 1, 100, 0, 1);
        // From one game with averages 1 and 100, the plain mean gives (1 + 3) / 2 = 2 and 200. The
        // second update moves a quarter of the way: 2 + 0.25 × (6 - 2) = 3 and 300. The NaN return
        // leaves both averages alone but still counts as a game and a loss.
        stats.Update(won: true, rtp: 3, score: 300);
        stats.Update(won: true, rtp: 6, score: 600);
        stats.Update(won: false, rtp: float.NaN, score: 9999);
        game.Restart();
        stats = StageStatsStore.Get(stats.StageReference)!;
        Assert.Equal((3f, 300f, -1, 4), (stats.AverageRtp, stats.AverageScore, stats.WinLossStreak, stats.GamesPlayed));
    }

    [Fact]
    public void CollectiblesMergeUpwardsAndARowOfAnImpossibleLevelIsSkipped()
    {
        // Saved past PlayerCollectibleStore, so that the restart has to load a row of a level that
        // does not exist.
        Database.Save(new PlayerCollectible("space", 99, 1));
        game.Restart();
        SettingStore.Set("collectibles_for_upgrade", 3);
        foreach (var subject in CollectibleStore.AllKeys())
            PlayerCollectibleStore.Grant(subject, subject == "space" ? 13 : 3, 1);
        Assert.Equal(0, PlayerCollectibleStore.HighestCompleteTier);
        // Three of a level make one of the next. For "space", 13 become 4 and 1 left over, then 4
        // become 1 and 1 left over: 1, 1, 1, 0. The other subjects turn 3 into one of level 2,
        // which completes tier 2.
        PlayerCollectibleStore.UpgradeAll();
        Assert.Equal(
            [1, 1, 1, 0],
            Enumerable.Range(1, 4).Select(level => PlayerCollectibleStore.Get("space", level)!.Quantity)
        );
        Assert.Equal(2, PlayerCollectibleStore.HighestCompleteTier);
    }

    [Fact]
    public void ThePlayersOwnRowTellsThePlacesGained()
    {
        var list = new PlayerEntriesProData(
            LeaderboardStoreHelper.GenericHelper(LeaderboardType.ALL_TIME),
            false,
            false
        );
        // Last seen at 10 and now at 7, the player gained 3 places. Another player's row shows no
        // change, and a missing entry gives rank -1.
        list.Store.UpdateLastRankViewed(10);
        Assert.Equal(
            [(7, 3), (7, 0), (-1, 0)],
            new[] { Entry(game.User.Id), Entry(99), null }
                .Select(entry => LeaderboardEntryFactory.GetLeaderboardEntryProData(list, null, true, game.User, entry))
                .Select(row => (row.Rank, row.RankChange))
        );

        static LeaderboardEntry Entry(int id) => new() { EntryId = id, Rank = 7 };
    }

    [Fact]
    public void FriendsAreRecommendedByTheirLatestPlayAndTheirLatestChallenge()
    {
        static string Day(int day) => Tollver.StringFromDate(Tollver.RecentEpoch.AddDays(day));
        var activity = new Dictionary<string, ChallengesFriendActivitiesPayload>
        {
            ["a"] = new(Day(8), null, null, false),
            ["b"] = new(Day(9), null, null, false),
            ["c"] = new(Day(1), Day(9), null, false),
            ["challenged"] = new(Day(10), null, null, false),
        };
        // The later of the two dates counts: a has day 8, b day 9, and c day 9 through its second
        // date. The tie keeps b before c, and "challenged" is left out despite having the latest
        // day.
        Assert.Equal(
            ["b", "c", "a"],
            new RecommendedFriendsLogic(activity, ["challenged"]).EvaluateRecommendedFriends()
        );
    }
}
