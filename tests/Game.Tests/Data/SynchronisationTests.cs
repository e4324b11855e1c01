/*
 * Tests how a device's tables and the server's copy of them are kept in step, with games that talk
 * to a test server. Sync and Earn wait for the synchronisation's answer, and Uploaded reads the
 * coins back from the server, so a test can compare both sides. UploadElsewhere writes that copy
 * under a different sync token, which the device's next synchronisation must notice as a conflict.
 * A game has to be signed in, or hold a token, before it can synchronise, and server faults stay
 * in force until they are cleared.
 */
using System.Text.Json.Nodes;
using Brindlex.App;
using Brindlex.Core;
using Brindlex.Data;
using Brindlex.Server;
using Brindlex.Util;

namespace Brindlex.Game.Tests;

public sealed class SynchronisationTests : ServerTest
{
    /// <summary>
    /// Returns only after the answer has come. Tests that need to act while rows are travelling
    /// call SyncData themselves with a null callback.
    /// </summary>
    static RequestResult Sync(TestGame game) =>
        Answer<RequestResult>(game, answer => RemoteDataStore.SyncData(answer, 60));

    /// <summary>
    /// A synchronisation that runs into a conflict also answers Success, so tests that expect one
    /// can use this and then look at RemoteDataStore.Conflict.
    /// </summary>
    static void Earn(TestGame game, long coins)
    {
        game.User.GrantSoftCurrency(coins);
        Assert.Equal(RequestResult.Success, Sync(game));
    }

    /// <summary>Starts the game on an empty device that holds the account's token.</summary>
    TestGame Device(string token)
    {
        // With the token in place the device can synchronise as that account without SignIn, while
        // its own tables are still empty.
        var game = new TestGame(Server.Url);
        Settings.AuthToken = token;
        return game;
    }

    /// <summary>
    /// Asks the server itself instead of relying on what RemoteDataStore remembers. The reply is an
    /// array whose first element holds the payload; an empty array would throw here.
    /// </summary>
    static JsonObject ServersCopy(TestGame game)
    {
        var body = Answer<string>(
            game,
            answer =>
                NetworkManager.SendObject("DownloadRemoteData", new { last_sync = "0" }, reply => answer(reply.Body))
        );
        return JsonNode.Parse(body)![0]!["payload"]!.AsObject();
    }

    /// <summary>The coins in the server's copy.</summary>
    static long Uploaded(TestGame game) =>
        ServersCopy(game)["player_items"]!
            .AsArray()
            .Where(item => (string?)item!["item_reference"] == "soft_currency")
            .Sum(item => (long)item!["quantity"]!);

    /// <summary>Another device writes the server's copy.</summary>
    static void UploadElsewhere(TestGame game, long coins) =>
        Answer<bool>(
            game,
            answer =>
                NetworkManager.SendObject(
                    "UploadRemoteData",
                    new RemoteDataPayload
                    {
                        Force = true,
                        PlayerItems = [new("soft_currency", coins)],
                        PlayerData = [new("sync_token", "other")],
                    },
                    _ => answer(true)
                )
        );

    [Fact]
    public void ANewDeviceTakesOverTheAccountsCopyWithoutAsking()
    {
        string token;
        using (var first = new TestGame(Server.Url))
        {
            SignIn(first);
            token = Settings.AuthToken!;
            // Puts something into several tables besides the coins, so that the second device
            // shows whether each of them made the journey. The upload happens in Earn below.
            PlayerCollectibleStore.Grant("space", 2, 1);
            StageStatsStore.Get(first.User.HighestUnlockedStage.Reference)!.UpdateCorrectlyAnsweredClues(9);
            MailboxMessageStore.Create(
                MailboxMessage.MessageTypes.Admin,
                new { body_translation_key = "é" },
                Repeatable.Now
            );
            // Five billion exceeds the largest 32-bit integer, 2,147,483,647, so the amount must
            // stay a long on the whole way there and back.
            Earn(first, 5_000_000_000);
            Assert.False(RemoteDataStore.HaveUnsyncedData());
        }

        using var second = Device(token);
        Assert.Equal((RequestResult.Success, false), (Sync(second), RemoteDataStore.Conflict));
        // Synchronising only fetches the copy; this stores it, and ForceReload then makes the
        // stores in memory read it. No force is needed because there is no conflict.
        Assert.True(RemoteDataStore.ApplyDownloadData(force: false));
        Vesker.ForceReload();
        Assert.Equal(
            (5_000_000_000, 2, 9, 1),
            (
                second.User.SoftCurrency,
                PlayerCollectibleStore.Get("space", 1)!.Quantity,
                second.User.HighestUnlockedStage.Stats.CorrectlyAnsweredClues,
                MailboxMessageStore.Count
            )
        );
        Assert.Empty(second.Reports);
    }

    [Fact]
    public void TheServerKeepsEveryTableThatTheGameSends()
    {
        using var game = new TestGame(Server.Url);
        SignIn(game);
        Earn(game, 1);
        // The names come from serialising an empty payload, so a list added to RemoteDataPayload
        // is covered without touching this test. "force" is a flag of the request and not a table.
        // Sorting makes the order irrelevant.
        var sent = JsonNode.Parse(Json.Write(new RemoteDataPayload()))!.AsObject().Select(list => list.Key);
        Assert.Equal(sent.Except(["force"]).Order(), ServersCopy(game).Select(list => list.Key).Order());
    }

    [Fact]
    public void AForcedUploadKeepsTheProgressOfEventsThatTheCatalogueDoesNotHaveNow()
    {
        using var game = new TestGame(Server.Url);
        SignIn(game);
        // The reference is not in the catalogue. After the reload a forced upload replaces the
        // server's copy, and the row would be lost there if the game left it out.
        PlayerRewardGeneratorStore.Write(new("toy_town_of_2027w02", Repeatable.Now));
        Vesker.ForceReload();
        Answer<RequestResult>(game, answer => RemoteDataStore.UploadData(force: true, answer, 60));
        Assert.Equal(
            "toy_town_of_2027w02",
            (string?)Assert.Single(ServersCopy(game)["player_reward_generators"]!.AsArray())!["reference"]
        );
    }

    /// <summary>
    /// The device holds 10 + 1 = 11 coins and the other one uploaded 500. One more coin after the
    /// choice gives 12 or 501, on the device and on the server alike.
    /// </summary>
    [Theory]
    [InlineData(true, 11)]
    [InlineData(false, 500)]
    public void WhenAnotherDeviceHasWrittenThePlayerChooses(bool keepDevice, long coins)
    {
        using var game = new TestGame(Server.Url);
        SignIn(game);
        Earn(game, 10);
        UploadElsewhere(game, 500);
        Earn(game, 1);
        Assert.Equal((true, 500), (RemoteDataStore.Conflict, RemoteDataStore.DownloadedItemQuantity("soft_currency")));
        // While the conflict stands, the download is applied only with force, so the player's
        // choice cannot be skipped.
        Assert.False(RemoteDataStore.ApplyDownloadData(force: false));

        if (keepDevice)
            Answer<RequestResult>(game, answer => RemoteDataStore.UploadData(force: true, answer, 60));
        else
            RemoteDataStore.ApplyDownloadData(force: true);
        Vesker.ForceReload();
        // Shows that the choice settled the conflict for good: the next ordinary synchronisation
        // goes through and raises none.
        Earn(game, 1);
        Assert.Equal((false, coins + 1, coins + 1), (RemoteDataStore.Conflict, game.User.SoftCurrency, Uploaded(game)));
    }

    [Fact]
    public void ACopyThatCannotBeStoredWholeChangesNothing()
    {
        using var game = new TestGame(Server.Url);
        SignIn(game);
        UploadElsewhere(game, 500);
        Earn(game, 10);
        // The other device's copy carries "other" as its sync token, and this trigger refuses that
        // row. The 500 coins of the same copy must then not stay behind either, so the balance
        // remains 10.
        Database.NonQuery(
            "CREATE TRIGGER refuse BEFORE INSERT ON user_data WHEN new.value = 'other' BEGIN SELECT RAISE(ABORT, 'no'); END;"
        );
        Assert.False(RemoteDataStore.ApplyDownloadData(force: true));
        Assert.Equal((10, true), (game.User.SoftCurrency, game.User.Id > 0));
    }

    [Fact]
    public void TheServerIsNotToldOfRowsThatTheDeviceCouldNotStore()
    {
        using var game = new TestGame(Server.Url);
        SignIn(game);
        Earn(game, 10);
        game.User.GrantSoftCurrency(5);
        // There is no such table, so this queued write fails. The synchronisation after it must
        // fail too and leave the server at 10, although memory already holds 15.
        Database.NonQuery("INSERT INTO nowhere VALUES (1);");
        Assert.Equal((RequestResult.Failure, 10), (Sync(game), Uploaded(game)));

        // Once the failure has been reported and the queue flushed, the next synchronisation works
        // again and brings the missing 5 coins.
        game.RunUntil(() => game.Reports.Count > 0);
        Database.Flush();
        Assert.Equal((RequestResult.Success, 15), (Sync(game), Uploaded(game)));
    }

    [Fact]
    public void ARowThatChangesWhileItTravelsTravelsAgain()
    {
        using var game = new TestGame(Server.Url);
        SignIn(game);
        game.User.GrantSoftCurrency(1);
        RemoteDataStore.SyncData(null, 60);
        // The upload under way carries 1 coin. If its success marked the changed row as
        // synchronised, the second upload would skip it and the server would stay at 1 instead of
        // 3.
        game.User.GrantSoftCurrency(2);
        game.RunUntil(() => !RemoteDataStore.Syncing);
        Sync(game);
        Assert.Equal(3, Uploaded(game));
    }

    // A match's league points are only posted after the check.
    [Fact]
    public void ACheckDuringASynchronisationIsAnsweredAfterIt()
    {
        using var game = new TestGame(Server.Url);
        SignIn(game);
        RemoteDataStore.SyncData(null, 60);
        // Granted after the synchronisation began, yet it must be on the server when the check
        // answers: Uploaded finds it without a further Sync.
        game.User.GrantSoftCurrency(1);
        Assert.True(Answer<bool>(game, answer => Vesker.CheckAuth(() => answer(true))));
        Assert.Equal(1, Uploaded(game));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void AnUploadWhoseAnswerWasLostIsNoConflict(int failedUploadsAfterIt)
    {
        using var game = new TestGame(Server.Url);
        SignIn(game);
        game.User.GrantSoftCurrency(1);
        // Starts an upload and ends the player before its answer is handled. The server then has
        // the coin, while the device never noted that the upload succeeded.
        RemoteDataStore.SyncData(null, 60);
        var token = Settings.AuthToken;
        Lifetime.EndPlayer();
        Settings.AuthToken = token;
        Vesker.ForceReload();
        // Waits for the reply to that first upload, so the server has dealt with it before the
        // faults below begin.
        Answer<NetworkDataEvent>(game, answer => Vesker.Listen("UploadedRemoteData", answer));

        Server.Faults.Set("", Fault.Gone);
        for (var i = 0; i < failedUploadsAfterIt; i++)
            Assert.Equal(RequestResult.Failure, Sync(game));
        Server.Faults.Clear();
        // The copy on the server is the device's own, even after two more failed attempts, so this
        // must bring 1 + 2 = 3 coins and no conflict.
        Earn(game, 2);
        Assert.Equal((false, 3), (RemoteDataStore.Conflict, Uploaded(game)));
    }

    [Theory]
    [InlineData(Fault.Gone, RequestResult.Failure)]
    [InlineData(Fault.Wrong, RequestResult.Failure)]
    [InlineData(Fault.Silent, RequestResult.Timeout)]
    public void AFailedUploadEndsAndTheNextOneCarriesItsRows(Fault fault, RequestResult result)
    {
        using var game = new TestGame(Server.Url);
        SignIn(game);
        game.User.GrantSoftCurrency(1);
        Server.Faults.Set("upload_remote_data", fault);
        // Waiting for the server is switched off only for the silent fault, whose answer does not
        // come, and on again before the next synchronisation.
        game.ServerWait.Enabled = fault != Fault.Silent;
        Assert.Equal(result, Answer<RequestResult>(game, answer => RemoteDataStore.SyncData(answer, 60)));
        Server.Faults.Clear();
        game.ServerWait.Enabled = true;
        // The failed attempt must leave its row marked as unsent, or this synchronisation would
        // have nothing to carry.
        Sync(game);
        Assert.Equal(1, Uploaded(game));
    }

    [Fact]
    public void WithoutATokenASynchronisationFailsAtOnce()
    {
        using var game = new TestGame(Server.Url);
        // The tuple is evaluated from left to right, so Syncing is read after the failure and
        // shows that the attempt did not stay open.
        Assert.Equal((RequestResult.Failure, false), (Sync(game), RemoteDataStore.Syncing));
    }

    [Fact]
    public void ACommandIsAppliedOnceHoweverOftenItIsSent()
    {
        using var game = new TestGame(Server.Url);
        SignIn(game);
        Server.SendCommand(game.User.Id, "grant_item", new { reference = "soft_currency", quantity = 50 });
        // Two commands with the same content are still two messages, so repeats cannot be
        // recognised by comparing what they contain.
        for (var i = 0; i < 2; i++)
            Server.SendCommand(game.User.Id, "mailbox_message", new { body_translation_key = "hello" });

        // As long as no upload arrives, the server sends them again.
        Server.Faults.Set("upload_remote_data", Fault.Gone);
        // Fetches the commands twice while no upload gets through, so the same ones arrive again.
        // A second grant of 50 would end at 107 instead of 57.
        for (var i = 0; i < 2; i++)
            Answer<bool>(game, answer => NetworkManager.SendObject("GetCommands", null, _ => answer(true)));
        game.RunUntil(() => !RemoteDataStore.Syncing);
        Server.Faults.Clear();

        Server.SendCommand(game.User.Id, "grant_item", new { reference = "soft_currency", quantity = 7 });
        game.Restart();
        SignIn(game);
        Assert.Equal((57, 2, 57), (game.User.SoftCurrency, MailboxMessageStore.Count, Uploaded(game)));
    }
}
