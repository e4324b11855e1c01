using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json.Nodes;
using Brindlex.App;
using Brindlex.Core;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.RefData;

namespace Brindlex.Game.Tests.RefData;

public sealed class DownloadTests : IDisposable
{
    const string Assignments = "/api/client_event/ab_test_load";

    readonly HttpListener server = new();
    readonly ConcurrentDictionary<string, string> answers = new();
    readonly ConcurrentQueue<(string Path, string? Authorization, string Body)> requests = new();
    readonly TestGame game;

    public DownloadTests()
    {
        var url = Listen();
        _ = Task.Run(Serve);
        game = new TestGame(url);
        Settings.AuthToken = "player";
        answers[Assignments] = """[{"event": "AbTestLoad", "payload": {"jwt": "secret", "ab_test_assignments": {"prices": "low"}}}]""";
        answers[RefdsDownloader.CHECKSUM_URL] = """{"checksum": "new"}""";
        answers[RefdsDownloader.DEPOT_URL] = Newer().ToJsonString();
    }

    public void Dispose()
    {
        game.Dispose();
        server.Close();
    }

    [Fact]
    public void New_data_is_fetched_for_the_players_variants_once_and_waits_for_the_next_scene()
    {
        Assert.Equal(RequestResult.Success, Update());
        Assert.False(SettingStore.ContainsKey("downloaded"));
        Vesker.TransitionToScene("Lobby");
        Assert.True(SettingStore.ContainsKey("downloaded"));

        Assert.Equal(RequestResult.Success, Update());
        Assert.False(ReferenceDataUpdater.ApplyPendingUpdate());

        var download = Assert.Single(requests, request => request.Path == RefdsDownloader.DEPOT_URL);
        Assert.Equal("Bearer secret", download.Authorization);
        Assert.Equal("low", (string?)JsonNode.Parse(download.Body)!["alt_value_criteria"]!["prices"]);
        Assert.Equal("low", (string?)JsonNode.Parse(requests.Last(request => request.Path == Assignments).Body)!["payload"]!["ab_tests"]!["prices"]);
        Assert.DoesNotContain("secret", AbTestStore.ReadSavedDataJson());

        game.Restart();
        Assert.True(SettingStore.ContainsKey("downloaded"));
    }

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
    public void A_bad_download_leaves_the_old_data_and_is_asked_for_again(string fault)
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
            "an unknown power-up" => Spoiled(document => Entries(document, "power_up")[0]!["document"]!["reference"] = "hand_grenade"),
            "a reference twice" => Spoiled(document => Entries(document, "item").Add(Entries(document, "item")[0]!.DeepClone())),
            _ => Spoiled(document => Entries(document, "stage")[0]!["document"]!["base_cost"] = "free"),
        };
        var before = File.ReadAllText(ReferenceDataStore.RefDataPath);

        Assert.Equal(RequestResult.Failure, Update());
        Assert.False(ReferenceDataUpdater.ApplyPendingUpdate());
        Assert.Equal(before, File.ReadAllText(ReferenceDataStore.RefDataPath));

        answers[RefdsDownloader.DEPOT_URL] = good;
        Assert.Equal(RequestResult.Success, Update());
        Assert.True(ReferenceDataUpdater.ApplyPendingUpdate());
    }

    [Theory]
    [InlineData("[]")]
    [InlineData("""[{"event": "AbTestLoad", "payload": {"jwt": ""}}]""")]
    [InlineData("""[{"event": "AbTestLoad", "payload": {"jwt": "secret", "ab_test_assignments": {"version": "b"}}}]""")]
    public void A_reply_without_usable_assignments_ends_the_update(string reply)
    {
        answers[Assignments] = reply;

        Assert.Equal(RequestResult.Failure, Update());
    }

    [Fact]
    public void A_second_update_during_the_download_does_not_silence_the_first_caller()
    {
        var results = new List<RequestResult>();
        ReferenceDataUpdater.Update(null, results.Add);
        game.RunUntil(() => File.Exists(AbTestStore.DataPath));
        Assert.Empty(results);

        ReferenceDataUpdater.Update(null, results.Add);
        game.RunUntil(() => results.Count == 2);

        Assert.All(results, result => Assert.Equal(RequestResult.Success, result));
    }

    [Fact]
    public void Unreadable_assignments_count_as_none()
    {
        game.Restart(() => File.WriteAllText(AbTestStore.DataPath, """{"ab_test_assig"""));

        Assert.Empty(AbTestStore.Choices!);
    }

    RequestResult Update()
    {
        RequestResult? result = null;
        ReferenceDataUpdater.Update(null, outcome => result = outcome);
        game.RunUntil(() => result != null);
        return result!.Value;
    }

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

    static JsonArray Entries(JsonObject document, string depot) => document[depot + Depot.Version]!["entities"]!.AsArray();

    string Listen()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        var url = $"http://{probe.LocalEndpoint}";
        probe.Stop();
        server.Prefixes.Add(url + "/");
        server.Start();
        return url;
    }

    async Task Serve()
    {
        while (server.IsListening)
        {
            var call = await server.GetContextAsync();
            var path = call.Request.Url!.AbsolutePath;
            requests.Enqueue((path, call.Request.Headers["Authorization"], await new StreamReader(call.Request.InputStream).ReadToEndAsync()));
            call.Response.Close(Encoding.UTF8.GetBytes(answers.GetValueOrDefault(path, "[]")), willBlock: true);
        }
    }
}
