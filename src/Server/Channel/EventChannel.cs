/*
 * Serves the game's named requests at one address and answers each with a JSON list of events.
 * Features register handlers by name through Reads or Changes; Serve finds the account by its
 * token, runs the handler inside the matching store call and serialises the events that it left on
 * the Request.
 */
using System.Text.Json;

namespace Brindlex.Server;

/// <summary>Named requests in, lists of named events out.</summary>
sealed class EventChannel
{
    readonly Dictionary<string, (Action<Request> Handle, bool Changes)> handlers = [];
    readonly Store store;
    readonly string? demandedVersion;

    public EventChannel(WebApplication app, Store store, string? demandedVersion)
    {
        this.store = store;
        this.demandedVersion = demandedVersion;
        app.MapPost("/api/client_event/{name}", Serve);
    }

    public void Reads(string name, Action<Request> handle) => handlers.Add(name, (handle, false));

    /// <summary>Runs in one transaction, and once for each request id.</summary>
    public void Changes(string name, Action<Request> handle) => handlers.Add(name, (handle, true));

    async Task Serve(HttpContext http)
    {
        var payload = (await Http.Read(http))["payload"];
        if (store.Read(db => Accounts.Of(db, Http.Token(http))) is not { } account)
        {
            http.Response.StatusCode = StatusCodes.Status401Unauthorized;
            await Http.Send(http, """[{"event":"InvalidApiToken","payload":{}}]""");
            return;
        }

        // An unknown name yields no handler and false, so it is answered through a read, with no
        // events of its own.
        var (handle, changes) = handlers.GetValueOrDefault((string)http.Request.RouteValues["name"]!);
        await Http.Send(http, changes ? store.ChangeOnce(account, Http.RequestId(http), Answer) : store.Read(Answer));

        string Answer(Db db)
        {
            var request = new Request(db, account, payload);
            handle?.Invoke(request);
            if (demandedVersion != null)
                request.Reply("ForceUpdate", new { expectedVersion = demandedVersion });
            // Serialised inside the store call because payloads can hold lazy queries, as the
            // challenge lists do, that read the database only now.
            return JsonSerializer.Serialize(request.Events);
        }
    }
}
