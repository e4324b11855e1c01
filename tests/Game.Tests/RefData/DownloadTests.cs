/*
 * Plays a whole update of the reference data against a loopback server: the test assignments, then
 * the checksum, then the document itself. Tests change the answers table to choose what the server
 * says and read the requests queue to see what the game asked for. Update starts one round and
 * runs the game until its outcome is known. A successful download only waits as pending, and a
 * scene change or ApplyPendingUpdate puts it into use.
 */
using System.Collections.Concurrent;
using System.Text.Json.Nodes;
using Brindlex.App;
using Brindlex.Core;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.RefData;
using Microsoft.AspNetCore.Http;

namespace Brindlex.Game.Tests;

public sealed class DownloadTests : IDisposable
{
    const string Assignments = "/api/client_event/ab_test_load";

    readonly LoopbackServer server;
    /// <summary>
    /// Maps a path to the body of its reply. The server reads it while the test may change it,
    /// hence a concurrent table.
    /// </summary>
    readonly ConcurrentDictionary<string, string> answers = new();
    readonly ConcurrentQueue<(string Path, string? Authorization, string Body)> requests = new();
    readonly TestGame game;

    public DownloadTests()
    {
        // The server has to exist first because the game is given its address. Dispose goes the
        // other way round, so the game stops before its server does.
        server = new(Serve);
        game = new TestGame(server.Url);
        Settings.AuthToken = "player";
        answers[Assignments] =
            """[{"event": "AbTestLoad", "payload": {"jwt": "secret", "ab_test_assignments": {"prices": "low"}}}]""";
        answers[RefdsDownloader.CHECKSUM_URL] = """{"checksum": "new"}""";
        answers[RefdsDownloader.DEPOT_URL] = Newer().ToJsonString();
    }

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }

    [Fact]
    public void NewDataIsFetchedForThePlayersVariantsOnceAndWaitsForTheNextScene()
    {
        Assert.Equal(RequestResult.Success, Update());
        // The download has succeeded, but the current scene keeps the data it started with.
        Assert.False(SettingStore.ContainsKey("downloaded"));
        Vesker.TransitionToScene("Lobby");
        Assert.True(SettingStore.ContainsKey("downloaded"));

        // The checksum is still the same, so this round asks for no document and leaves nothing
        // pending.
        Assert.Equal(RequestResult.Success, Update());
        Assert.False(ReferenceDataUpdater.ApplyPendingUpdate());

        var download = Assert.Single(requests, request => request.Path == RefdsDownloader.DEPOT_URL);
        Assert.Equal("Bearer secret", download.Authorization);
        Assert.Equal("low", (string?)JsonNode.Parse(download.Body)!["alt_value_criteria"]!["prices"]);
        Assert.Equal(
            "low",
            (string?)
                JsonNode.Parse(requests.Last(request => request.Path == Assignments).Body)!["payload"]!["ab_tests"]![
                    "prices"
                ]
        );
        // The token authorises the download but must not be written to disk with the assignments.
        Assert.DoesNotContain("secret", AbTestStore.ReadSavedDataJson());

        game.Restart();
        Assert.True(SettingStore.ContainsKey("downloaded"));
    }

    /// <summary>
    /// Each name picks a way to spoil a document that is otherwise good, from text that is no JSON
    /// to a single wrong value. The last one is handled by the default branch below.
    /// </summary>
    [Theory]
    [InlineData("empty")]
    [InlineData("cut off")]
    [InlineData("a web page")]
    [InlineData("a depot is missing")]
    [InlineData("no stages")]
    [InlineData("a reference twice")]
    [InlineData("a flag is missing")]
    [InlineData("an unknown power-up")]
    [InlineData("a text for a number")]
    public void ABadDownloadLeavesTheOldDataAndIsAskedForAgain(string fault)
    {
        var good = answers[RefdsDownloader.DEPOT_URL];
        answers[RefdsDownloader.DEPOT_URL] = fault switch
        {
            "empty" => "{}",
            "cut off" => good[..^1],
            "a web page" => "<html>Please sign in to this network</html>",
            "a depot is missing" => Spoiled(document => document.Remove("goal" + Depot.Version)),
            "no stages" => Spoiled(document => Entries(document, "stage").Clear()),
            "a flag is missing" => good.Replace(Feature.Prefix + Feature.FinalBrindlex + '"', "another_key\""),
            "an unknown power-up" => Spoiled(document =>
                Entries(document, "power_up")[0]!["document"]!["reference"] = "hand_grenade"
            ),
            "a reference twice" => Spoiled(document =>
                Entries(document, "item").Add(Entries(document, "item")[0]!.DeepClone())
            ),
            _ => Spoiled(document => Entries(document, "stage")[0]!["document"]!["base_cost"] = "free"),
        };
        // The saved file is compared before and after, so queued writes are finished both times.
        // Otherwise a bad document could still be on its way to disk unseen.
        Engine.QueuedFiles.Flush();
        var before = File.ReadAllText(ReferenceDataStore.RefDataPath);

        Assert.Equal(RequestResult.Failure, Update());
        Assert.False(ReferenceDataUpdater.ApplyPendingUpdate());
        Engine.QueuedFiles.Flush();
        Assert.Equal(before, File.ReadAllText(ReferenceDataStore.RefDataPath));

        // The server's checksum has not changed. That the document is fetched all the same shows
        // that the failed attempt did not count as received.
        answers[RefdsDownloader.DEPOT_URL] = good;
        Assert.Equal(RequestResult.Success, Update());
        Assert.True(ReferenceDataUpdater.ApplyPendingUpdate());
    }

    /// <summary>
    /// The last reply has the same token as a good one and is refused for its assignments alone.
    /// </summary>
    [Theory]
    [InlineData("[]")]
    [InlineData("""[{"event": "AbTestLoad", "payload": {"jwt": ""}}]""")]
    [InlineData("""[{"event": "AbTestLoad", "payload": {"jwt": "secret", "ab_test_assignments": {"version": "b"}}}]""")]
    public void AReplyWithoutUsableAssignmentsEndsTheUpdate(string reply)
    {
        answers[Assignments] = reply;

        Assert.Equal(RequestResult.Failure, Update());
    }

    [Fact]
    public void ASecondUpdateDuringTheDownloadDoesNotSilenceTheFirstCaller()
    {
        var results = new List<RequestResult>();
        ReferenceDataUpdater.Update(null, results.Add);
        // Once the assignments are queued for saving, the first update is under way but has not
        // answered yet, which is the moment to start the second.
        game.RunUntil(() => Engine.QueuedFiles.Exists(AbTestStore.DataPath));
        Assert.Empty(results);

        ReferenceDataUpdater.Update(null, results.Add);
        game.RunUntil(() => results.Count == 2);

        Assert.All(results, result => Assert.Equal(RequestResult.Success, result));
    }

    [Fact]
    public void UnreadableAssignmentsCountAsNone()
    {
        // The file is cut off while the game restarts, so the new start has to read it.
        game.Restart(() => File.WriteAllText(AbTestStore.DataPath, """{"ab_test_assig"""));

        Assert.Empty(AbTestStore.Choices!);
    }

    /// <summary>
    /// The result stays null until the callback has run, which keeps a failure apart from no answer
    /// yet.
    /// </summary>
    RequestResult Update()
    {
        RequestResult? result = null;
        ReferenceDataUpdater.Update(null, outcome => result = outcome);
        game.RunUntil(() => result != null);
        return result!.Value;
    }

    /// <summary>
    /// The shipped document with one more setting, named downloaded. Its presence in the store
    /// tells whether the new data is in use.
    /// </summary>
    static JsonObject Newer()
    {
        var document = JsonNode.Parse(Shipped.Text("refData.json")!)!.AsObject();
        Entries(document, "setting").Add(JsonNode.Parse("""{"document": {"reference": "downloaded", "value": "1"}}"""));
        return document;
    }

    static string Spoiled(Action<JsonObject> spoil)
    {
        var document = Newer();
        spoil(document);
        return document.ToJsonString();
    }

    /// <summary>
    /// Returns the live array inside the document, so adding to it or clearing it changes the
    /// document. Each entry wraps its record in a document property.
    /// </summary>
    static JsonArray Entries(JsonObject document, string depot) =>
        document[depot + Depot.Version]!["entities"]!.AsArray();

    async Task Serve(HttpContext http)
    {
        var path = http.Request.Path.Value!;
        requests.Enqueue(
            (path, http.Request.Headers.Authorization, await new StreamReader(http.Request.Body).ReadToEndAsync())
        );
        // Paths without a prepared answer get an empty list, so other calls by the game do not
        // fail.
        await http.Response.WriteAsync(answers.GetValueOrDefault(path, "[]"));
    }
}
