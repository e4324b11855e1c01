/*
 * Checks that a server request ends in one answer (replied, refused, timed out or offline), or in
 * none if nobody is left to receive it. Each test starts a loopback server and a game pointed at
 * it, asks through a common helper and steps the world. The answers gather as short strings in
 * heard, which the assertions compare.
 */
using Brindlex.Core;
using Brindlex.Engine;
using Microsoft.AspNetCore.Http;

namespace Brindlex.Game.Tests;

public sealed class ServerRequestTests
{
    sealed record Greeting(int Number);

    const string Hello = """[{"event": "Hello", "payload": {"Number": 7}}]""";

    readonly List<string> heard = [];

    static TestGame Start(LoopbackServer server)
    {
        var game = new TestGame();
        Settings.Endpoint = server.Url;
        Settings.AuthToken = "secret";
        NetworkManager.Initialize("/events");
        return game;
    }

    /// <summary>
    /// Paths outside /events get an empty 200, so the chosen status and body reach only requests on
    /// the event channel.
    /// </summary>
    static LoopbackServer Answering(int status, string body) =>
        new(http =>
        {
            if (!http.Request.Path.StartsWithSegments("/events"))
                return Task.CompletedTask;
            http.Response.StatusCode = status;
            return http.Response.WriteAsync(body);
        });

    /// <summary>
    /// Writes the outcome followed by the number or the refusal. If both are null a trailing space
    /// is left, which Trim removes, giving plain "Offline" or "TimedOut".
    /// </summary>
    ServerRequest Ask(ServerRequest request) =>
        request.Ask<Greeting>(
            "Hello",
            answer => heard.Add($"{answer.Outcome} {answer.Reply?.Number}{answer.Refusal}".Trim())
        );

    /// <summary>
    /// A refusal is named after its event whether the status is 200 or 422, and ForceUpdate ahead
    /// of GoAway does not take its place. A payload of the wrong type, broken JSON, an empty list
    /// and a 503 all count as offline.
    /// </summary>
    [Theory]
    [InlineData(200, Hello, "Replied 7")]
    [InlineData(200, """[{"event": "ForceUpdate"}, {"event": "GoAway"}]""", "Refused GoAway")]
    [InlineData(422, """[{"event": "GoAway"}]""", "Refused GoAway")]
    [InlineData(200, """[{"event": "Hello", "payload": {"Number": "many"}}]""", "Offline")]
    [InlineData(200, """[{"event":""", "Offline")]
    [InlineData(200, "[]", "Offline")]
    [InlineData(503, "", "Offline")]
    public void EveryReplyEndsInOneAnswer(int status, string body, string expected)
    {
        using var server = Answering(status, body);
        using var game = Start(server);
        Ask(new ServerRequest("Any"));
        Ask(new ServerRequest("Any") { Retried = true });
        // Asking never answers on the spot; callbacks come while the world is stepped. The 40
        // below must also leave room for the request that is retried.
        Assert.Empty(heard);
        World.Step(40);
        Assert.Equal([expected, expected], heard);
    }

    [Fact]
    public void ASilentServerTimesOutAndWithoutATokenTheGameIsOffline()
    {
        // The handler ends only when the request is aborted, so the game's own time limit has to
        // produce the answer.
        using var server = new LoopbackServer(http => Task.Delay(Timeout.Infinite, http.RequestAborted));
        using var game = Start(server);
        game.ServerWait.Enabled = false;
        var transfers = new List<WebTransfer>();
        WebTransfer.Started += transfers.Add;
        Ask(new ServerRequest("Any"));
        Ask(new ServerRequest("Any") { Retried = true });
        World.Step(40);
        // The token is removed after the first two requests have timed out, so only the third is
        // affected. It is answered as offline within one second.
        Settings.AuthToken = null;
        Ask(new ServerRequest("Any"));
        World.Step(1);
        WebTransfer.Started -= transfers.Add;
        transfers.ForEach(transfer => transfer.Dispose());
        Assert.Equal(["TimedOut", "TimedOut", "Offline"], heard);
    }

    [Fact]
    public void NobodyIsAnsweredWhoIsGone()
    {
        using var server = Answering(200, Hello);
        using var game = Start(server);
        var owner = new Node();
        World.Add(owner).Destroy();
        World.Step();
        // Two ways to lose the answer before it comes: the owner is already destroyed, or the
        // request is cancelled right after asking.
        Ask(new ServerRequest("Any") { Owner = owner });
        Ask(new ServerRequest("Any")).Cancel();

        World.Step(1);

        Ask(new ServerRequest("Any"));
        // The token changes while the request is under way. Its reply belongs to the earlier
        // player and must not be delivered.
        Settings.AuthToken = "another player's";
        World.Step(1);
        Assert.Empty(heard);
    }
}
