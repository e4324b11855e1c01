/*
 * Sends real requests from the event channel, the API client, the older web controller and the
 * image cacher to a loopback server, and checks both what the server saw and what the callbacks
 * heard. A test sets the body and statuses first, sends, then runs the game until heard has grown
 * enough. Server handlers and the game work at the same time, so requests and statuses pass
 * through concurrent queues. The class is also the configuration handed to the API client.
 */
using System.Collections.Concurrent;
using Brindlex.Analytics;
using Brindlex.App;
using Brindlex.Core;
using Brindlex.Engine;
using Brindlex.GameAnalytics;
using Brindlex.Social;
using SkiaSharp;

namespace Brindlex.Game.Tests;

/// <summary>The game's three web clients against a server that answers as it is told.</summary>
public sealed class WebClientTests : IDisposable, IApiConfig
{
    sealed record Seen(string Line, Dictionary<string, string> Headers, string Body);

    sealed class Service(IApiConfig config) : ApiClient(config);

    readonly ConcurrentQueue<Seen> seen = [];
    readonly ConcurrentQueue<int> statuses = [];
    readonly List<string> heard = [];
    readonly LoopbackServer server;
    /// <summary>
    /// Every recorded request waits for this task before it is answered. It starts out completed,
    /// so replies are immediate unless a test puts in a pending task before sending.
    /// </summary>
    Task held = Task.CompletedTask;
    byte[] reply = "[]"u8.ToArray();

    public string GetBaseUrl() => server.Url + "/";

    public string? GetAuthorizationToken() => "secret";

    public int GetTimeoutSeconds() => 0;

    /// <summary>
    /// The values are chosen to be changed on the way: accents and the emoji are lost from Name,
    /// which arrives as "Ee e", and Authorization arrives as "Bearer secret" instead of this text.
    /// </summary>
    public Dictionary<string, object> GetHeaders() =>
        new() { ["Authorization"] = "Token secret", ["Name"] = "Éé e\u0301🎲" };

    /// <summary>
    /// Requests are recorded before the wait on held, so seen also counts those still unanswered.
    /// Each one takes the next status, or 200 once the queue is empty. The two background paths
    /// return earlier and therefore use up no status.
    /// </summary>
    public WebClientTests() =>
        server = new(async http =>
        {
            var request = http.Request;

            // The game asks for the time and sends its analytics whenever it likes.
            if (request.Path == "/services/v1/time" || request.Path == "/collector")
                return;
            seen.Enqueue(
                new(
                    $"{request.Method} {request.Path}{request.QueryString}",
                    request.Headers.ToDictionary(header => header.Key, header => $"{header.Value}"),
                    await new StreamReader(request.Body).ReadToEndAsync()
                )
            );
            await held;
            http.Response.StatusCode = statuses.TryDequeue(out var status) ? status : 200;
            http.Response.Headers.SetCookie = "sid=abc; Path=/";
            await http.Response.Body.WriteAsync(reply);
        });

    public void Dispose() => server.Dispose();

    /// <summary>A game whose channel leads to this server.</summary>
    TestGame Start(params int[] answers)
    {
        var game = new TestGame();
        foreach (var status in answers)
            statuses.Enqueue(status);
        Settings.Endpoint = server.Url;
        Settings.AuthToken = "secret";
        NetworkManager.Initialize("/events");
        return game;
    }

    /// <summary>
    /// The count is the total heard since the test began, not the number of new entries, so loops
    /// pass a rising number.
    /// </summary>
    void Hear(TestGame game, int count) => game.RunUntil(() => heard.Count >= count);

    /// <summary>
    /// The answers run out after the listed statuses, so 503, 502 is followed by a 200 on the third
    /// try. Three failures exhaust the tries, and a 404 is not tried again at all.
    /// </summary>
    [Theory]
    [InlineData(new[] { 503, 502 }, 3, "success")]
    [InlineData(new[] { 503, 503, 503 }, 3, "failure")]
    [InlineData(new[] { 404 }, 1, "failure")]
    public void TheChannelTriesAgainUnderOneIdAndDispatchesOnlyTheLastReply(int[] answers, int tries, string outcome)
    {
        using var game = Start(answers);
        reply = """[{"event": "Hello", "payload": {"a": 1}}, {"event": "Unheard"}]"""u8.ToArray();
        Vesker.Listen("Hello", data => heard.Add(data.Payload!));
        NetworkManager.SendObject("PiiOptOut", null, _ => heard.Add("success"), _ => heard.Add("failure"));
        Hear(game, 2);

        // Every try is answered with the same Hello event, yet its payload is heard once. It comes
        // before the outcome, and also when the last reply is a failure.
        Assert.Equal(["""{"a":1}""", outcome], heard);
        Assert.Equal(tries, seen.Count);
        // Distinct merges equal tuples, so a single one left over proves that line, body, token
        // and request id were the same on every try. A new id for a retry would leave several.
        var (line, body, token, _) = Assert.Single(
            seen.Select(request =>
                    (request.Line, request.Body, request.Headers["Authorization"], request.Headers["X-Vorn-Request-Id"])
                )
                .Distinct()
        );
        Assert.Equal(
            ("POST /events/pii_opt_out", """{"payload":null,"event":null}""", "Token secret"),
            (line, body, token)
        );
    }

    /// <summary>
    /// Both rows are answered with status 200. The second fails only because its body is incomplete
    /// JSON, which must reach the failure callback instead of leaving the caller waiting.
    /// </summary>
    [Theory]
    [InlineData("""{"score": 7}""", "7")]
    [InlineData("{", "failed")]
    public void AStoredRecordIsAskedForByItsKeyAndAnUnreadableOneFails(string stored, string outcome)
    {
        using var game = new TestGame();
        Settings.AuthToken = "secret";
        reply = System.Text.Encoding.UTF8.GetBytes(stored);
        new NetworkDataManager(server.Url + "/records").Get<Dictionary<string, int>>(
            "best",
            record => heard.Add($"{record["score"]}"),
            _ => heard.Add("failed")
        );
        game.RunUntil(() => heard.Count > 0);

        Assert.Equal([outcome], heard);
        // Neither bucket nor collection was given, so both are sent as "default" beside the key.
        Assert.Equal("GET /records?_bucket=default&_collection=default&_key=best", Assert.Single(seen).Line);
    }

    [Fact]
    public void ABlockedQueueLetsOnlyABypassThroughUntilItIsLifted()
    {
        using var game = new TestGame();
        var service = new Service(this);
        // The block is static and would hold requests of other clients too. The test lifts it
        // further down by passing a time that has long gone by.
        RequestQueue.BlockUntil(DateTime.MaxValue);
        service.Request(RequestMethod.GET, "queued", null, _ => heard.Add("queued"), null);
        service.Request(
            RequestMethod.GET,
            "urgent",
            null,
            _ => heard.Add("urgent"),
            null,
            bypassRequestQueueBlock: true
        );
        game.RunUntil(() => heard.Count > 0);
        // The blocked request was made first, yet only the bypassing one has reached the server.
        Assert.Equal(["GET /urgent"], seen.Select(request => request.Line));

        RequestQueue.BlockUntil(DateTime.UnixEpoch);
        game.RunUntil(() => heard.Count == 2);
        Assert.Equal(["urgent", "queued"], heard);
    }

    [Fact]
    public void EveryClientWaitsForALateAnswer()
    {
        using var game = Start();
        using var cacher = new VornImageCacher();
        // Without this option SetResult could run the waiting server handlers on the test's own
        // thread.
        var release = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        var transfers = new List<WebTransfer>();
        held = release.Task;
        game.ServerWait.Enabled = false;
        WebTransfer.Started += transfers.Add;
        NetworkManager.SendObject("Any", null, _ => heard.Add("channel"));
        NetworkManager.SendObject("Any", null, _ => heard.Add("timed"), onTimeout: () => heard.Add("time-out"));
        new Service(this).Request(
            RequestMethod.GET,
            "/any",
            null,
            (_, _) => heard.Add("service"),
            (_, _, _) => heard.Add("failure")
        );
        new VornWebController(new(GetBaseUrl())).Send("/any", VornRequestType.GET, null, (_, _) => heard.Add("older"));
        // The body is an empty JSON list and no picture, so the callback notes only that it was
        // called and ignores success.
        cacher.DownloadImage(GetBaseUrl(), (_, _) => heard.Add("picture"));
        World.Step(1);
        WebTransfer.Started -= transfers.Add;
        // A copy is needed because heard goes on growing. It is checked only after the release, so
        // a failed check cannot leave the server's handlers waiting.
        var early = heard.ToList();

        release.SetResult();
        // Finishing a transfer does not run its callback. The step after the wait delivers them,
        // and the names are then sorted because the clients may be answered in any order.
        transfers.ForEach(transfer => transfer.Finished.Wait());
        World.Step(1);
        Assert.Empty(early);
        Assert.Equal(["channel", "older", "picture", "service", "timed"], heard.Order());
    }

    [Fact]
    public void AListenerThatThrowsEndsTheDispatchButNotTheRequest()
    {
        using var game = Start();
        reply = """[{"event": "First", "payload": {"ApiToken": "theirs"}}, {"event": "Second"}]"""u8.ToArray();
        // The exception keeps Second from being heard, but the request still reports success and
        // the error goes to the game's reports.
        Vesker.Listen("First", _ => throw new InvalidOperationException("Oops"));
        Vesker.Listen("Second", _ => heard.Add("second"));
        var logged = new ConcurrentQueue<string>();
        Engine.Log.Written += Keep;
        NetworkManager.SendObject("Any", null, _ => heard.Add("success"));
        Hear(game, 1);
        Engine.Log.Written -= Keep;

        Assert.Equal(["success"], heard);
        Assert.Equal(["NetworkCallback: Oops"], game.Reports);
        // The reply is written to the log after the failure, so the ApiToken value in it must have
        // been masked.
        Assert.DoesNotContain("theirs", Assert.Single(logged, line => line.StartsWith("The JSON was")));

        void Keep(LogLevel level, string text, Exception? error) => logged.Enqueue(text);
    }

    /// <summary>
    /// With two retries allowed, two 503s are followed by a 200 on the third try. The 400, listed
    /// in the settings, ends the request with a retry to spare. With the longest pause at 2,000 it
    /// gives up on the second 503.
    /// </summary>
    [Theory]
    [InlineData(new[] { 503, 503 }, 10_000, "200", 3)]
    [InlineData(new[] { 503, 400 }, 10_000, "400", 2)]
    [InlineData(new[] { 503, 503 }, 2_000, "503", 2)]
    public void AServiceIsTriedAgainAsItsSettingsAllow(int[] answers, int longestPause, string outcome, int tries)
    {
        using var game = Start(answers);
        var queued = new List<BaseEvent>();
        // Collects the analytics events as they are queued. The registration is static, so it is
        // removed by the same key after the request has ended.
        CallbackManager.RegisterCallback("failures", jsonEventAction: queued.Add);
        new Service(this).Request(
            RequestMethod.GET,
            "/api/messages",
            new
            {
                channel = "club 7",
                ids = new[] { 1, 2 },
                none = (string?)null,
            },
            (_, _) => heard.Add("200"),
            (_, status, _) => heard.Add($"{status}"),
            retrySettings: new(2, 500, longestPause, [400])
        );
        Hear(game, 1);
        CallbackManager.UnregisterCallback("failures");

        // Only a request that has failed for good is told to the collector.
        Assert.Equal(
            outcome == "200" ? [] : [("client_metric", long.Parse(outcome))],
            queued
                .Where(record => record.Name == "http_request")
                .Select(record => (record.Type, (long)record.GetEventData("status")!))
        );
        // The last try carries the final retry number, one less than the tries. In the query a
        // space becomes a plus, the list is joined by an encoded comma and the null member is left
        // out.
        var last = seen.Last();
        Assert.Equal(
            (outcome, tries, "GET /api/messages?channel=club+7&ids=1%2C2"),
            (heard.Single(), seen.Count, last.Line)
        );
        Assert.Equal(
            ("Bearer secret", "Ee e", $"{tries - 1}"),
            (last.Headers["Authorization"], last.Headers["Name"], last.Headers["X-Vorn-Retry-Attempt"])
        );
    }

    [Fact]
    public void OnlyAGoodReplyIsSavedToItsFile()
    {
        using var game = Start(404, 200);
        var file = Path.Combine(game.Folder, "download");
        for (var sent = 1; sent <= 2; sent++)
        {
            // On the second round this shows that the 404 of the first left no file behind.
            Assert.False(File.Exists(file));
            new Service(this).RequestToFile(
                "/any",
                file,
                (_, _) => heard.Add("saved"),
                (_, _, _) => heard.Add("failed")
            );
            Hear(game, sent);
        }
        Assert.Equal(["failed", "saved"], heard);
        Assert.Equal(reply, File.ReadAllBytes(file));
    }

    [Fact]
    public void TheOlderClientSignsItsRequestsAndKeepsTheCookie()
    {
        using var game = Start();
        var client = new VornWebController(new(GetBaseUrl(), KeyPoint: "key", UserIdentifier: "me"));
        for (var sent = 1; sent <= 2; sent++)
        {
            client.Send(
                "/x?y=2",
                VornRequestType.GET,
                new() { ["a"] = 1, ["b"] = null },
                (success, _) => heard.Add($"{success}")
            );
            Hear(game, sent);
        }
        var (line, headers, _) = seen.Last();
        Assert.Equal(("GET /x?y=2&a=1", "sid=abc"), (line, headers["Cookie"]));
        // The signature covers the path, the parameter passed in the dictionary, the date header,
        // the user and the key. The y=2 already in the address is sent but not signed, and the
        // null parameter b is in neither.
        Assert.Equal(
            VornRequest.VrnHeader("me", $"/x?a=1{headers["Vorn-Date"]}mekey"),
            headers["Legacy-Authorization"]
        );
    }

    [Fact]
    public void AFailureOfThePlatformIsRecordedWithItsStatus()
    {
        using var game = Start(503);
        WebController.Initialize(server.Url);
        // The handler writes to the same list as the callback, so the order shows that the failure
        // is recorded before the caller is told.
        BrindlexLogger.Dispatched += Keep;
        WebController.PostPlatformDirect(new("/cases", (answer, _) => heard.Add($"{answer.Success}")));
        game.RunUntil(() => heard.Contains("False"));
        BrindlexLogger.Dispatched -= Keep;

        Assert.Equal(["POST /cases HTTP/1.1 503 Service Unavailable", "False"], heard);

        void Keep(CormetEvent told, IReadOnlyDictionary<string, object?> context)
        {
            if (told["event_type"] is "platform_request")
                heard.Add($"{told["location"]} {told["status"]}");
        }
    }

    [Fact]
    public void APictureIsDownloadedOnceForAllWhoWaitThoughOneOfThemThrows()
    {
        using var game = Start();
        using var picture = new SKBitmap(3, 2);
        reply = picture.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        using var cacher = new VornImageCacher();
        // The throwing callback waits first, so it must not cost the next one its picture. The
        // first pass of the loop joins the download under way; the second asks after it has
        // arrived. One request serves all three.
        cacher.DownloadImage(GetBaseUrl(), (_, _) => throw new InvalidOperationException());
        for (var asked = 1; asked <= 2; asked++)
        {
            cacher.DownloadImage(GetBaseUrl(), (success, image) => heard.Add($"{success} {image?.Width}"));
            Hear(game, asked);
        }
        Assert.Equal(["True 3", "True 3"], heard);
        Assert.Single(seen);
    }
}
