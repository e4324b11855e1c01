/*
 * Starts a GameServer on a temporary folder and checks over HTTP how it handles sign-in, uploads,
 * commands, bad requests, reference data and faults. InitializeAsync copies the shipped content
 * into the folder and plants entries that later tests rely on, and only then starts the server.
 * The database lies in the same folder, so disposing the server and calling Start again is a
 * restart with the data kept.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json.Nodes;

namespace Brindlex.Server.Tests;

public sealed class ServerTests : IAsyncLifetime
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    /// <summary>
    /// A test may replace this by a restarted server; DisposeAsync then stops the newer one.
    /// </summary>
    GameServer server = null!;

    public async Task InitializeAsync()
    {
        var shipped = Path.Combine(AppContext.BaseDirectory, "content");
        // File.Copy does not create folders, so the subfolder has to exist first.
        Directory.CreateDirectory(Path.Combine(folder, "data"));
        // GetFiles does not go into subfolders, so the two levels are listed separately. The
        // relative path puts each file back at its own level.
        foreach (var file in Directory.GetFiles(Path.Combine(shipped, "data")).Concat(Directory.GetFiles(shipped)))
            File.Copy(file, Path.Combine(folder, Path.GetRelativePath(shipped, file)));

        var document = JsonNode.Parse(File.ReadAllText(Path.Combine(folder, "refData.json")))!;
        var settings = document["setting59.0.0"]!["entities"]!.AsArray();
        // Inactive, so it must be missing from the reference data that players get.
        settings.Add(JsonNode.Parse("""{"document": {"reference": "retired", "active": false}}"""));
        // The price is 1 unless the request asks for prices "high", which gives 2, or version
        // "9.1", which gives 3.
        settings.Add(
            JsonNode.Parse(
                """
                {"document": {"reference": "price", "value": "1"},
                    "alt_values": [{"args": "prices, high", "attribute": "value", "value": "2"},
                        {"args": "version, 9.1", "attribute": "value", "value": "3"}]}
                """
            )
        );
        File.WriteAllText(Path.Combine(folder, "refData.json"), document.ToJsonString());
        // Replaces the shipped categories with a single one at version 2, against which the test
        // of packs compares the versions held.
        File.WriteAllText(
            Path.Combine(folder, "data", "categories.json"),
            """[{"reference": "space", "version": 2, "global_content": true}]"""
        );
        server = await Start();
    }

    Task<GameServer> Start() =>
        GameServer.StartAsync(
            new(Path.Combine(folder, "server.sqlite")) { ContentFolder = folder, OwnsProcess = false }
        );

    /// <summary>
    /// The server goes first because it has the database open, and Windows refuses to delete an
    /// open file.
    /// </summary>
    public async Task DisposeAsync()
    {
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task TokensSurviveARestartAndAreNotInTheFile()
    {
        var player = await Client.SignIn(server.Url, "my-secret-guest-id");
        await player.UploadCoins(5);
        // The server is stopped before its file is read and before another one opens it.
        await server.DisposeAsync();
        // Latin1 turns each byte into one character, so the binary file can be searched for plain
        // text.
        var file = Encoding.Latin1.GetString(File.ReadAllBytes(Path.Combine(folder, "server.sqlite")));
        server = await Start();
        // The restarted server may listen elsewhere. The client keeps its old token and does not
        // sign in again.
        player.Url = server.Url;

        Assert.Equal(5, await player.Coins());
        Assert.DoesNotContain(player.Token, file);
        Assert.DoesNotContain("my-secret-guest-id", file);
    }

    [Fact]
    public async Task PlayersReachOnlyTheirOwnData()
    {
        var one = await Client.SignIn(server.Url);
        var other = await Client.SignIn(server.Url);
        await one.UploadCoins(5);

        // Null and not 0: this account has never uploaded any coins.
        Assert.Null(await other.Coins());
        // The token is valid but belongs to another player than the path names, hence Forbidden
        // and not a request to sign in.
        Assert.Equal(
            HttpStatusCode.Forbidden,
            (
                await other.Post($"/platform/league/api/entities/{one.Id}", """{"point": 9, "entityData": "{}"}""")
            ).StatusCode
        );
        var stranger = new Client(server.Url) { Token = "guess" };
        Assert.Equal("InvalidApiToken", (await stranger.Send("download_remote_data")).Name);
        // A body of 100,000 characters must not change the answer to an unknown token.
        Assert.Equal("InvalidApiToken", (await stranger.Send("upload_remote_data", new string(' ', 100_000))).Name);
    }

    [Fact]
    public async Task OnlyTheDeviceThatSignedInLastPlaysAndItConflictsUntilItForcesAndReadMailStays()
    {
        // The same guest id gives the same account on two devices, and the later sign-in takes it
        // over.
        var first = await Client.SignIn(server.Url, "same");
        var second = await Client.SignIn(server.Url, "same");
        // Force settles conflicts between copies but does not help a device that has lost its
        // turn. LogIn gives the turn back.
        Assert.Equal("DeviceMutex", await first.UploadCoins(9, force: true));
        await first.LogIn();
        await first.Upload(
            new()
            {
                ["mailbox_messages"] = new[]
                {
                    new { guid = "opened", read = true },
                    new { guid = "waiting", read = false },
                },
            }
        );

        // Having the turn is not enough: the stored copy came from the other device, so an upload
        // conflicts until it is forced. The same then holds for the first device.
        await second.LogIn();
        Assert.Equal("RemoteDataConflict", await second.UploadCoins(7));
        Assert.Equal("UploadedRemoteData", await second.UploadCoins(7, force: true));
        await first.LogIn();
        Assert.Equal("RemoteDataConflict", await first.UploadCoins(1));
        Assert.Equal(7, await first.Coins());
        // The second device's forced upload replaced the copy, yet the letter already read is kept
        // while the unread one is gone.
        Assert.Equal("opened", (string?)Assert.Single((await first.Copy())["mailbox_messages"]!.AsArray())!["guid"]);
    }

    [Fact]
    public async Task ACommandIsSentUntilAnUploadShowsItApplied()
    {
        var player = await Client.SignIn(server.Url);
        var id = server.SendCommand(player.Id, "grant_item", new { reference = "soft_currency", quantity = 5 });
        // Fetching twice gives the command twice, since fetching alone does not count as applying
        // it.
        Assert.Single((await player.Send("get_commands")).Payload.AsArray());
        Assert.Single((await player.Send("get_commands")).Payload.AsArray());

        await player.Upload(
            new()
            {
                ["player_data"] = new[]
                {
                    new
                    {
                        // The player reports the last command applied as a row of its data, with
                        // the id as text. That is what ends the sending.
                        guid = "g",
                        reference = "last_command_id",
                        value = id.ToString(),
                    },
                },
            }
        );
        Assert.Empty((await player.Send("get_commands")).Payload.AsArray());
    }

    [Theory]
    [InlineData("upload_remote_data", "{\"payload\":", 400)]
    [InlineData("upload_remote_data", "[1]", 400)]
    [InlineData(
        "upload_remote_data",
        """{"payload":{"force":true,"player_items":[{"item_reference":"soft_currency","quantity":9}],"stage_stats":[7]}}""",
        400
    )]
    [InlineData(
        "upload_remote_data",
        """{"payload":{"force":true,"player_items":[{"item_reference":"a","note":"\ud800"}]}}""",
        400
    )]
    [InlineData("upload_remote_data", """{"\ud800":1}""", 400)]
    [InlineData("pii_opt_out", """{"payload":{"credential_identifier":"taken"}}""", 409)]
    [InlineData("upload_remote_data", "huge", 413)]
    [InlineData("upload_remote_data", "many rows", 413)]
    [InlineData("pii_opt_out", "large", 413)]
    [InlineData("no_such_request", "{}", 404)]
    [InlineData("pii_opt_out", """{"payload":{"credential_identifer":"misspelt"}}""", 400)]
    public async Task ABadRequestChangesNothing(string name, string body, int status)
    {
        // Gives the 409 case an id that is already in use.
        await Client.SignIn(server.Url, "taken");
        var player = await Client.SignIn(server.Url);
        await player.UploadCoins(5);

        // The 1,100,000 characters test the size of an upload, the 70,000 the smaller limit of
        // pii_opt_out, and the 4001 short rows a limit on their number. The spaces before the last
        // braces keep these from being read as part of the hole.
        body = body switch
        {
            "huge" => new string(' ', 1_100_000),
            "large" => new string(' ', 70_000),
            "many rows" => $$"""{"payload":{"force":true,"player_items":{{Rows(4001)}} } }""",
            _ => body,
        };
        var reply = await player.Post("/api/client_event/" + name, body);
        Assert.Equal((status, "[]"), ((int)reply.StatusCode, await reply.Content.ReadAsStringAsync()));
        // Still the 5 from before, whatever the refused body held.
        Assert.Equal(5, await player.Coins());

        static string Rows(int count) =>
            $"[{string.Join(',', Enumerable.Range(0, count).Select(i => $$"""{"item_reference":"{{i}}"}"""))}]";
    }

    [Fact]
    public async Task OldLettersMakeRoomInAFullCopy()
    {
        var player = await Client.SignIn(server.Url);
        // Read letters are normally kept, but two batches of 3000 with different guids would make
        // 6000. The copy then gives up the old ones and ends with none.
        foreach (var year in new[] { "first", "second" })
            await player.Upload(new() { ["mailbox_messages"] = Letters(year, 3000) });
        Assert.Empty((await player.Copy())["mailbox_messages"]!.AsArray());

        // The copy must not stay closed to letters afterwards: ten new ones are all kept.
        await player.Upload(new() { ["mailbox_messages"] = Letters("third", 10) });
        Assert.Equal(10, (await player.Copy())["mailbox_messages"]!.AsArray().Count);

        static IEnumerable<object> Letters(string year, int count) =>
            Enumerable.Range(0, count).Select(i => new { guid = $"{year} {i}", read = true });
    }

    [Fact]
    public async Task WhoIsSlowToSendHoldsUpNobodyElse()
    {
        var slow = await Client.SignIn(server.Url);
        // Both connections promise nine bytes and send one, which leaves the server waiting for
        // the rest. One hangs in the creation of an account, the other in an upload by a signed-in
        // player.
        using var stranger = await Begin("/api/create_account", "");
        using var player = await Begin(
            "/api/client_event/upload_remote_data",
            $"Authorization: Token {slow.Token}\r\n"
        );

        // Creating an account and uploading must both work for someone else while the two still
        // hang.
        var other = await Client.SignIn(server.Url);
        Assert.Equal("UploadedRemoteData", await other.UploadCoins(5));
        // Once the stalled connection is closed, the same player must be able to upload again.
        player.Dispose();
        Assert.Equal("UploadedRemoteData", await slow.UploadCoins(5));

        // A raw socket is needed because HttpClient would send the whole body. The token argument
        // is a full header line with its own line end, or empty. The doubled brace at the end is
        // the single byte that is sent.
        async Task<TcpClient> Begin(string path, string token)
        {
            var address = new Uri(server.Url);
            var connection = new TcpClient();
            await connection.ConnectAsync(address.Host, address.Port);
            var head = $"POST {path} HTTP/1.1\r\nHost: localhost\r\nContent-Type: application/json\r\n{token}";
            await connection.GetStream().WriteAsync(Encoding.ASCII.GetBytes($"{head}Content-Length: 9\r\n\r\n{{"));
            return connection;
        }
    }

    /// <summary>
    /// Each case changes one header of a request that is otherwise accepted. A page can post
    /// text/plain to another site without a preflight request, but not application/json. Any Origin
    /// given here is refused, even "null".
    /// </summary>
    [Theory]
    [InlineData("Origin", "https://page.example", 403)]
    [InlineData("Origin", "null", 403)]
    [InlineData("Host", "page.example", 403)]
    [InlineData("Content-Type", "text/plain", 415)]
    [InlineData("Content-Type", "application/json", 200)]
    [InlineData("Host", "localhost:8642", 200)]
    public async Task APageInABrowserCannotWriteHere(string header, string value, int status)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, server.Url + "/platform/aid/api/opencase");
        request.Content = new StringContent("{}", Encoding.UTF8, "application/json");
        // Content-Type belongs to the content; adding it to the request's own headers would throw.
        if (header == "Content-Type")
            request.Content.Headers.ContentType = new(value);
        else
            request.Headers.Add(header, value);
        using var web = new HttpClient();
        Assert.Equal(status, (int)(await web.SendAsync(request)).StatusCode);
    }

    [Theory]
    [InlineData("prices", "high", "2")]
    [InlineData("prices", "control", "1")]
    [InlineData("version", "9.1", "3")]
    public async Task ReferenceDataComesInTheVariantAskedFor(string criterion, string variant, string price)
    {
        var player = await Client.SignIn(server.Url);
        var asked = $$$"""{"alt_value_criteria": {"{{{criterion}}}": "{{{variant}}}"}}""";
        // The token from signing in is not accepted here. The one that ab_test_load hands out as
        // jwt is, so it takes its place below.
        Assert.Equal(HttpStatusCode.Unauthorized, (await player.Post("/refds/depots", asked)).StatusCode);

        var tests = (await player.Send("ab_test_load")).Payload;
        player.Token = (string)tests["jwt"]!;
        var settings = (await Client.Json(await player.Post("/refds/depots", asked)))["setting59.0.0"]![
            "entities"
        ]!.AsArray();

        // Only prices is a test that players are assigned to; version is a criterion but gets no
        // assignment. The price follows the variant in the request, not the one assigned.
        var assigned = Assert.Single(tests["ab_test_assignments"]!.AsObject());
        Assert.Equal("prices", assigned.Key);
        Assert.Contains((string?)assigned.Value, new[] { "high", "control" });
        // ToDictionary throws if a reference comes twice. A setting may have no value, hence the
        // nullable text.
        var values = settings
            .Select(setting => setting!["document"]!)
            .ToDictionary(setting => (string)setting["reference"]!, setting => (string?)setting["value"]);
        Assert.Equal(price, values["price"]);
        Assert.DoesNotContain("retired", values.Keys);
    }

    /// <summary>
    /// The server has version 2. Holding 3 also brings new packs, so versions are compared for
    /// being different and not for being older.
    /// </summary>
    [Theory]
    [InlineData(1, "NewPacks")]
    [InlineData(2, "NoNewPacks")]
    [InlineData(3, "NewPacks")]
    public async Task OnlyPacksOfAnotherVersionAreSent(int held, string reply)
    {
        var player = await Client.SignIn(server.Url);
        Assert.Equal(reply, (await player.Send("packs", new { CurrentPackVersions = new { space = held } })).Name);
    }

    [Fact]
    public async Task AServerThatIsKilledKeepsEveryAcknowledgedUploadWhole() =>
        Assert.Empty((await KilledServer.Run(kills: 2)).Faults);

    [Fact]
    public async Task AFaultHitsItsRouteOnly()
    {
        var player = await Client.SignIn(server.Url);
        server.Faults.Set("packs=gone");

        // The fault breaks the connection, so the client gets an exception and no reply. The other
        // route still gives its usual answer to a player without a club.
        await Assert.ThrowsAsync<HttpRequestException>(() => player.Send("packs"));
        Assert.Equal("ClubsErrorNotInClub", (await player.Send("clubs_details")).Name);
    }
}
