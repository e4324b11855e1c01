/*
 * Speaks to the server over HTTP as one player and hands its replies to the tests as JSON. SignIn
 * has to come first, because it creates the account and stores the token that later requests
 * carry. Named events go through Events, which Send and Upload build on, and that in turn uses
 * Post. Mark remembers the last sync between uploads.
 */
using System.Net.Http.Json;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brindlex.Server.Tests;

/// <summary>A game as the server sees it.</summary>
public sealed class Client(string url)
{
    static readonly HttpClient Web = new();

    public string Url { get; set; } = url;
    public string Token { get; set; } = "";
    public long Id { get; private set; }
    /// <summary>
    /// Sent with each upload as last_sync and moved on only when the server confirms one, so after
    /// a refusal the next upload still names the older mark.
    /// </summary>
    public string Mark { get; private set; } = "";

    /// <summary>
    /// Without an identifier a fresh one is made, which gives each caller a player of its own. The
    /// request itself goes out with an empty token.
    /// </summary>
    public static async Task<Client> SignIn(string url, string? identifier = null)
    {
        var client = new Client(url);
        var body = new
        {
            CredentialType = "unique_identifier",
            CredentialIdentifier = identifier ?? Guid.NewGuid().ToString(),
        };
        var account = await Json(await client.Post("/api/create_account", JsonSerializer.Serialize(body)));
        client.Token = (string)account["Token"]!;
        client.Id = (long)account["UserId"]!;
        return client;
    }

    public Task<HttpResponseMessage> LogIn() => Post("/api/login", "{}");

    public static async Task<JsonNode> Json(HttpResponseMessage reply) =>
        (await reply.Content.ReadFromJsonAsync<JsonNode>())!;

    /// <summary>
    /// Each call gets a new request id unless one is given; repeating an id lets a test send the
    /// same request twice.
    /// </summary>
    public Task<HttpResponseMessage> Post(string path, string body, string? requestId = null) =>
        Web.SendAsync(
            new(HttpMethod.Post, Url + path)
            {
                Content = new StringContent(body, Encoding.UTF8, "application/json"),
                Headers =
                {
                    { "Authorization", $"Token {Token}" },
                    { "X-Vorn-Request-Id", requestId ?? Guid.NewGuid().ToString() },
                    // A body that is refused unread would otherwise break the connection while it is sent.
                    { "Expect", body.Length > Http.LargestBody ? ["100-continue"] : Array.Empty<string>() },
                },
            }
        );

    public Task<HttpResponseMessage> Get(string path) =>
        Web.SendAsync(new(HttpMethod.Get, Url + path) { Headers = { { "Authorization", $"Token {Token}" } } });

    /// <summary>The last event of the reply.</summary>
    public async Task<(string? Name, JsonNode Payload)> Send(
        string name,
        object? payload = null,
        string? requestId = null
    )
    {
        var reply = await Events(name, payload, requestId);
        // A reply without events gives a null name, with the empty array as its payload.
        return reply.LastOrDefault() is { } last ? ((string?)last["event"], last["payload"]!) : (null, reply);
    }

    public async Task<JsonArray> Events(string name, object? payload = null, string? requestId = null)
    {
        var answer = await Post("/api/client_event/" + name, JsonSerializer.Serialize(new { payload }), requestId);
        // A refused sign-in also answers with a list of events, so 401 is let through here.
        // Another status fails the test at once.
        Assert.Contains((int)answer.StatusCode, new[] { 200, 401 });
        return (await Json(answer)).AsArray();
    }

    /// <returns>The name of the reply's last event: "GetCommands" when commands ride on it.</returns>
    public async Task<string?> Upload(Dictionary<string, object> lists, bool force = false)
    {
        // The lists are copied first, so the caller's dictionary stays as it was.
        var reply = await Events(
            "upload_remote_data",
            new Dictionary<string, object>(lists) { ["last_sync"] = Mark, ["force"] = force }
        );
        // The first event tells whether the upload was taken, the last is what the caller sees.
        // For UploadedRemoteData followed by GetCommands, Mark moves and "GetCommands" is
        // returned.
        if ((string?)reply[0]!["event"] == "UploadedRemoteData")
            Mark = (string)reply[0]!["payload"]!["last_sync"]!;
        return (string?)reply[^1]!["event"];
    }

    /// <summary>
    /// The guid is the same each time, so repeated uploads speak of one and the same item.
    /// </summary>
    public Task<string?> UploadCoins(long coins, bool force = false) =>
        Upload(
            new()
            {
                ["player_items"] = new[]
                {
                    new
                    {
                        guid = "g",
                        item_reference = "soft_currency",
                        quantity = coins,
                    },
                },
            },
            force
        );

    /// <summary>
    /// Asks from mark "0" and leaves Mark alone, so looking at the server's copy does not disturb
    /// later uploads.
    /// </summary>
    public async Task<JsonNode> Copy() => (await Send("download_remote_data", new { last_sync = "0" })).Payload;

    /// <summary>
    /// Null when the copy has no player_items.
    /// </summary>
    public async Task<long?> Coins() => (long?)(await Copy())["player_items"]?[0]?["quantity"];
}
