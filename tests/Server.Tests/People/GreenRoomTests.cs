/*
 * Tests the green room, where a player joins under a name and gets a member id, a token and a
 * pass, and the challenges that members can then receive and send. Most tests begin with
 * Person.Join, which signs a client in, joins and links the new member to the game account. The
 * returned admission holds the values that the credential tests try out, and expiry is tested by
 * moving the world's clock forward. Each test starts a world of its own.
 */
using System.Net;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brindlex.Server.Tests;

public sealed class GreenRoomTests
{
    [Fact]
    public async Task OnlyTheNetworksOwnLiveTokenLinksOrOpensAnAccount()
    {
        await using var world = await TestWorld.Start();
        var (nova, admission) = await Person.Join(world, "Nova");
        var (thief, own) = await Person.Join(world, "Thief");
        var id = (string)admission["member"]!["id"]!;

        // Pairs Nova's id with a made-up token, with another member's token and with Nova's game
        // token, and adds one id that nobody here was given. Each pair is tried on both ways in,
        // opening an account and linking a credential, because both have to check the token.
        foreach (
            var (identifier, token) in new[]
            {
                (id, "guess"),
                (id, (string)own["token"]!),
                ("1000", ""),
                (id, nova.Token),
            }
        )
        {
            Assert.Equal(HttpStatusCode.Forbidden, (await Open(identifier, token)).StatusCode);
            Assert.Equal("LinkCredentialFailure", (await Person.Link(thief, identifier, token)).Name);
        }
        var takeOver = await thief.Send(
            "link_credential_existing",
            new { CredentialType = "facebook", ExistingUserApiToken = "guess" }
        );
        Assert.Equal("LinkCredentialExistingFailure", takeOver.Name);

        // The right token leads to the account Nova already has and not to a new one. This success
        // also shows that the refusals above came from the tokens and not from the form of the
        // request.
        Assert.Equal(nova.Id, (long)(await Client.Json(await Open(id, (string)admission["token"]!)))["UserId"]!);
        // The token that has just worked is refused 61 days later, so its life is shorter than
        // that.
        world.Now += TimeSpan.FromDays(61);
        Assert.Equal(HttpStatusCode.Forbidden, (await Open(id, (string)admission["token"]!)).StatusCode);

        // Uses a fresh client without a game token, so only the identifier and the access token
        // can decide the answer.
        Task<HttpResponseMessage> Open(string identifier, string token) =>
            new Client(world.Server.Url).Post(
                "/api/create_account",
                JsonSerializer.Serialize(
                    new
                    {
                        CredentialType = "facebook",
                        CredentialIdentifier = identifier,
                        CredentialParams = new { access_token = token },
                    }
                )
            );
    }

    [Fact]
    public async Task WrongPassesShutNobodyOutAndNoSecretIsKeptOrLogged()
    {
        await using var world = await TestWorld.Start();
        var (player, admission) = await Person.Join(world, "Nova");
        var pass = (string)admission["pass"]!;
        // Linking a member who already belongs to another account gives a conflict, whose reply
        // carries an API token. It is collected here as one more secret to look for.
        var conflict = await Person.Link(
            await world.SignIn(),
            (string)admission["member"]!["id"]!,
            (string)admission["token"]!
        );

        // Five wrong passes in a row must not keep the right one from working afterwards. That one
        // is sent in capitals with spaces around it, so case and outer blanks do not count.
        for (var i = 0; i < 5; i++)
            Assert.Equal(HttpStatusCode.Forbidden, await Try("one two three four"));
        Assert.Equal(HttpStatusCode.OK, await Try($" {pass.ToUpperInvariant()} "));

        // The server is stopped before its data file is read, so nothing is writing to it any
        // more.
        await world.Stop();
        // Latin-1 turns each byte into one character, so the binary file can be searched as text
        // and plain ASCII secrets would show up unchanged.
        var traces = Encoding.Latin1.GetString(File.ReadAllBytes(world.DataFile)) + string.Concat(world.Log);
        // The last entry is the beginning of the wrong pass tried above, so even a shortened copy
        // of a failed attempt would be found.
        string[] secrets =
        [
            pass,
            (string)admission["token"]!,
            (string)conflict.Payload["ConflictData"]!["ApiToken"]!,
            "one two three",
        ];
        Assert.All(secrets, secret => Assert.DoesNotContain(secret, traces));

        async Task<HttpStatusCode> Try(string words) =>
            (await player.Post("/green_room/sign_in", JsonSerializer.Serialize(new { pass = words }))).StatusCode;
    }

    /// <summary>
    /// The refused names are a blank one, one of 17 characters and one with a hidden character that
    /// reverses the direction of text. The last case has a good name, so its refusal is due to the
    /// portrait, which holds a path.
    /// </summary>
    [Theory]
    [InlineData(" ", "woman")]
    [InlineData("Seventeen letters", "woman")]
    [InlineData("No\u202Eva", "woman")]
    [InlineData("Nova", "../logo")]
    public async Task ANameOrPortraitThatCannotBeShownIsRefused(string name, string portrait)
    {
        await using var world = await TestWorld.Start();
        var reply = await new Client(world.Server.Url).Post(
            "/green_room/join",
            JsonSerializer.Serialize(new { name, portrait })
        );
        Assert.Equal(HttpStatusCode.BadRequest, reply.StatusCode);
    }

    [Fact]
    public async Task ResidentsSendAtMostOneChallengeADayWhoseMovesAddUpAndWhichExpires()
    {
        await using var world = await TestWorld.Start();
        var (player, _) = await Person.Join(world, "Nova");
        var seen = new Dictionary<string, JsonNode>();
        // Looks every two hours for ten days, 120 times in all, so the same challenge turns up in
        // many replies.
        for (var hour = 0; hour < 24 * 10; hour += 2)
        {
            world.Now += TimeSpan.FromHours(2);
            foreach (
                var challenge in (await player.Send("challenges_load", new { })).Payload[
                    "pending_inbound_challenges"
                ]!.AsArray()
            )
            {
                var datum = challenge!["challenge_datum"]!;
                // Keyed by expiry, so a challenge seen again replaces itself and seen.Count is the
                // number of different ones.
                seen[(string)datum["expiration"]!] = datum;
                Assert.True((DateTime)datum["expiration"]! > world.Now);
            }
        }

        // Ten days can touch eleven calendar dates, which is the upper bound for one challenge a
        // day.
        Assert.InRange(seen.Count, 4, 11);
        // The first ten characters of the expiry are its date. Equal counts mean that no two
        // challenges expire on the same date.
        Assert.Equal(seen.Count, seen.Keys.DistinctBy(expiration => expiration[..10]).Count());
        Assert.All(
            seen.Values,
            datum =>
                Assert.Equal(
                    (int)datum["final_score"]!,
                    datum["moves"]!.AsArray().Sum(move => (int)move!["point_delta"]!)
                )
        );
    }

    /// <summary>
    /// Relies on the order of joining for the member ids: Nova, who joins first, is 100001 and Otis
    /// is 100002.
    /// </summary>
    [Fact]
    public async Task TwoPeopleHaveOneOpenChallengeWhichOnlyItsReceiverAnswersOnce()
    {
        await using var world = await TestWorld.Start();
        var (nova, _) = await Person.Join(world, "Nova");
        var (otis, _) = await Person.Join(world, "Otis");

        // A client that has joined nothing may not send at all, and Nova may not challenge
        // herself.
        Assert.Equal("ChallengesCreateFailNotAuthorizedWithFacebook", await Send(await world.SignIn(), "100001"));
        Assert.Equal("ChallengesCreateFailInvalidParameters", await Send(nova, "100001"));
        // Each row changes one argument of an otherwise valid challenge, so each refusal can be
        // traced to its category, its stage or its score.
        foreach (
            var (category, stage, score) in new[]
            {
                ("c", "home", 600),
                ("animals_odd_bedrooms", "moon", 600),
                ("animals_odd_bedrooms", "home", -99_999),
            }
        )
            Assert.Equal("ChallengesCreateFailInvalidParameters", await Send(nova, "100002", category, stage, score));
        // The order matters from here on. Nova's challenge is open, so Otis cannot start one back,
        // and Nova cannot answer what she sent herself. Once Otis has answered, the challenge is
        // gone, and a second answer finds nothing.
        Assert.Equal("ChallengesCreateSuccess", await Send(nova, "100002"));
        Assert.Equal("ChallengesCreateSuccessSomeChallengesExist", await Send(otis, "100001"));
        Assert.Equal("ChallengesRespondFailNonexistentChallenge", (await Respond(nova, "100002")).Name);
        Assert.Equal("100001", (string?)(await Respond(otis, "100001")).Payload["challenge_result"]!["winner_fb_id"]);
        Assert.Equal("ChallengesRespondFailNonexistentChallenge", (await Respond(otis, "100001")).Name);

        // The defaults make a valid challenge, whose one move of 600 adds up to the final score.
        // The moves stay at 600 when a caller passes another score.
        static async Task<string?> Send(
            Client from,
            string to,
            string category = "animals_odd_bedrooms",
            string stage = "home",
            int score = 600
        ) =>
            (
                await from.Send(
                    "challenges_create",
                    new
                    {
                        recipient_ids = new[] { to },
                        content = new[] { new { category_reference = category, question_references = new[] { "q" } } },
                        moves = new[] { new { point_delta = 600 } },
                        final_score = score,
                        stage_reference = stage,
                        has_final_brindlex = false,
                    }
                )
            ).Name;

        // The sender's own score: a tie is the sender's.
        static Task<(string? Name, JsonNode Payload)> Respond(Client from, string to) =>
            from.Send("challenges_respond", new { opponent_fb_id = to, final_score = 600 });
    }

    static class Person
    {
        /// <summary>
        /// Checks the link before returning, so a broken setup fails here and not later in a test.
        /// The client keeps its game token, while the admission holds the separate token and pass
        /// of the member.
        /// </summary>
        public static async Task<(Client Player, JsonNode Admission)> Join(TestWorld world, string name)
        {
            var player = await world.SignIn();
            var admission = await Client.Json(
                await player.Post("/green_room/join", JsonSerializer.Serialize(new { name, portrait = "woman" }))
            );
            Assert.Equal(
                "LinkedCredential",
                (await Link(player, (string)admission["member"]!["id"]!, (string)admission["token"]!)).Name
            );
            return (player, admission);
        }

        /// <summary>
        /// Returns the reply unchecked, so that tests can also use it for links that must be
        /// refused or that conflict.
        /// </summary>
        public static Task<(string? Name, JsonNode Payload)> Link(Client player, string id, string token) =>
            player.Send(
                "link_credential",
                new
                {
                    CredentialType = "facebook",
                    CredentialId = id,
                    CredentialParams = new { access_token = token },
                }
            );
    }
}
