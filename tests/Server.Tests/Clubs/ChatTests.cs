/*
 * Tests the club's chat: saying lines by POST, reading them back from the history, and hearing
 * them on a stream that stays open. The history's connection details supply the address and the
 * secret for the stream. Membership is what opens all three, and removal has to close them.
 */
using System.Net;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brindlex.Server.Tests;

public sealed class ChatTests : ClubTest
{
    static readonly HttpClient Web = new();

    /// <summary>
    /// Returns as soon as the headers are in. The stream does not end by itself, so waiting for the
    /// whole body would hang.
    /// </summary>
    Task<HttpResponseMessage> Get(string url, string secret) =>
        Web.SendAsync(
            new(HttpMethod.Get, url) { Headers = { { "Authorization", "Bearer " + secret } } },
            HttpCompletionOption.ResponseHeadersRead
        );

    Task<HttpResponseMessage> History(Client player) =>
        Get($"{player.Url}/platform/chat/api/messages?channel_name=club{ClubId}&message_limit=25", player.Token);

    /// <summary>
    /// Each line carries a name of the sender's own choosing in its data, which listeners must not
    /// receive.
    /// </summary>
    async Task<HttpStatusCode> Say(Client player, string text, string type = "User") =>
        (
            await player.Post(
                "/platform/chat/api/messages",
                JsonSerializer.Serialize(
                    new
                    {
                        channel_name = $"club{ClubId}",
                        type,
                        text,
                        data = """{"name":"Vesker"}""",
                    }
                )
            )
        ).StatusCode;

    [Fact]
    public async Task AMemberMissesNoLineAndHearsNoMoreOnceRemoved()
    {
        var member = Players["member"];
        var details = (await Client.Json(await History(member)))["connection_details"]!;
        Task<HttpResponseMessage> Listen() =>
            Get((string)details["aws_iot_endpoint"]!, (string)details["aws_cognito_identity_pool_id"]!);
        // Said after the details were fetched but before the stream is opened, so it must be kept
        // for the listener. The line break arrives as a space and the direction override is
        // dropped.
        await Say(Leader, "before\nthe \u202Eline opened");
        using var line = new StreamReader(await (await Listen()).Content.ReadAsStreamAsync());
        await Say(Leader, "after");

        foreach (var expected in new[] { "before the line opened", "after" })
        {
            // The message inside the event is itself a string of JSON, hence the two parses.
            var heard = JsonNode.Parse(
                (string)JsonNode.Parse((await line.ReadLineAsync())!["data: ".Length..])!["message"]!
            )!;
            Assert.Equal(expected, (string)heard["text"]!);
            Assert.DoesNotContain("Vesker", (string)heard["data"]!);
            // Skips the blank line that ends each event.
            await line.ReadLineAsync();
        }

        await Answer(Leader, "clubs_kick", new { user_id = member.Id });
        await Say(Leader, "good riddance");
        // Reading to the end returns only because the server closes the stream, and it is empty
        // because the line after the removal was not delivered.
        Assert.Equal("", await line.ReadToEndAsync());
        Assert.Equal(HttpStatusCode.Forbidden, (await Listen()).StatusCode);
        Assert.Equal(HttpStatusCode.Forbidden, (await History(member)).StatusCode);
        Assert.Equal(HttpStatusCode.Forbidden, await Say(member, "let me in"));
    }

    /// <summary>
    /// An "Info" line is answered with OK and yet must not appear, whereas the other two are
    /// refused outright.
    /// </summary>
    [Theory]
    [InlineData(10_000, "User", HttpStatusCode.BadRequest)]
    [InlineData(5, "Admin", HttpStatusCode.BadRequest)]
    [InlineData(5, "Info", HttpStatusCode.OK)]
    public async Task ALineThatNoMemberCouldHaveWrittenIsNotShown(int length, string type, HttpStatusCode status)
    {
        Assert.Equal(status, await Say(Leader, new string('a', length), type));
        Assert.Empty((await Client.Json(await History(Leader)))["messages"]!.AsArray());
    }
}
