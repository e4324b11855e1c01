/*
 * Gives every derived test class a running server, seven signed-in players and one invite-only
 * club. The test framework awaits InitializeAsync before each test and DisposeAsync after it, so
 * each test has a world of its own. The founding and the applicant's request go through the
 * server's own requests, while cash and the other members are written straight to the database by
 * Change. Tests then talk to the server through Events and its shorthands Answer and Details, and
 * read queued commands from storage with CommandsOf.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brindlex.Server.Tests;

/// <summary>A world with one club of people, which is invite-only and has cash in its bank.</summary>
public abstract class ClubTest : IAsyncLifetime
{
    protected TestWorld World { get; private set; } = null!;
    protected Dictionary<string, Client> Players { get; } = [];
    protected long ClubId { get; private set; }
    protected Client Leader => Players["leader"];

    public async Task InitializeAsync()
    {
        World = await TestWorld.Start();
        foreach (
            var name in new[]
            {
                "leader",
                "coleader",
                "other coleader",
                "member",
                "other member",
                "applicant",
                "stranger",
            }
        )
            Players[name] = await World.SignIn();
        var founded = await Events(
            Leader,
            "clubs_create",
            new
            {
                name = "Test Card",
                icon = "owl",
                cost = 50,
                join_type = "invite_only",
            }
        );
        // Must be set before the call below, because Change loads the club by this id.
        ClubId = (long)founded["ClubsDetailsSuccess"]["club"]!["id"]!;
        // The suffixes pick four of the seven players: "member" and "other member" become members,
        // "coleader" and "other coleader" become coleaders. "leader" ends with neither suffix, so
        // the founder is not added a second time.
        Change(club =>
        {
            club.Cash = 9000;
            foreach (
                var (name, player) in Players.Where(player =>
                    player.Key.EndsWith("member") || player.Key.EndsWith("coleader")
                )
            )
                club.Members.Add(
                    new() { Account = player.Id, Role = name.EndsWith("member") ? ClubRole.Member : ClubRole.Coleader }
                );
        });
        // The club is invite-only, so joining leaves a request instead of a membership; the
        // applicant stays outside the club.
        Assert.Equal(
            "ClubsSendJoinRequestSuccess",
            await Answer(Players["applicant"], "clubs_join", new { club_id = ClubId })
        );
    }

    public async Task DisposeAsync() => await World.DisposeAsync();

    /// <summary>
    /// Maps each event name in the reply to its payload. A refused request throws nothing: it gives
    /// a single key, the status code, such as "404", with an empty object. Two events of the same
    /// name in one reply would make ToDictionary throw.
    /// </summary>
    protected static async Task<Dictionary<string, JsonNode>> Events(
        Client player,
        string request,
        object? payload = null,
        string? requestId = null
    )
    {
        var reply = await player.Post(
            "/api/client_event/" + request,
            JsonSerializer.Serialize(new { payload }),
            requestId
        );
        if (!reply.IsSuccessStatusCode)
            return new() { [$"{(int)reply.StatusCode}"] = new JsonObject() };
        return (await Client.Json(reply))
            .AsArray()
            .ToDictionary(item => (string)item!["event"]!, item => item!["payload"]!);
    }

    /// <summary>The name of the reply's first event, or the status with which the request was turned away.</summary>
    protected static async Task<string> Answer(
        Client player,
        string request,
        object? payload = null,
        string? requestId = null
    ) => (await Events(player, request, payload, requestId)).Keys.First();

    /// <summary>
    /// Throws when the reply holds no ClubsDetailsSuccess, so a player who is refused fails the
    /// test here.
    /// </summary>
    protected static async Task<JsonNode> Details(Client player) =>
        (await Events(player, "clubs_details"))["ClubsDetailsSuccess"]["club"]!;

    /// <summary>
    /// Loads, changes and saves the club within one World.Change call. An edit made to the club
    /// after the delegate has returned is not saved. The 0 is there only because the callback has
    /// to return a value.
    /// </summary>
    private protected void Change(Action<Club> change) =>
        World.Change(db =>
        {
            var club = ClubTable.Load(db, ClubId)!;
            change(club);
            ClubTable.Save(db, club);
            return 0;
        });

    /// <summary>
    /// Each entry is the name, a space and the data, so tests can pick commands by prefix.
    /// </summary>
    protected List<string> CommandsOf(Client player) =>
        World.Change(db => Commands.Waiting(db, player.Id).ConvertAll(command => $"{command.Name} {command.Data}"));
}
