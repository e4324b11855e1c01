/*
 * Answers a named request by running its handler inside one store transaction and sending the
 * events it collected as a JSON array. Handlers and additions are registered by name first; Serve
 * then checks the token, then the device, then the name, and only after that runs anything.
 * Requests that change something go through Replies.Once, so a repeated one gets its stored reply
 * without running again.
 */
namespace Brindlex.Server;

/// <summary>Named requests in, lists of named events out.</summary>
sealed class EventChannel(Store store, string? demandedVersion)
{
    sealed record Handler(Action<Request> Handle, bool Changes);

    readonly Dictionary<string, Handler> handlers = [];
    readonly Dictionary<string, Action<Request>> additions = [];

    public void Add(string name, Action<Request> handle, bool changes) => handlers.Add(name, new(handle, changes));

    /// <summary>
    /// Delegates add up, so several additions to one name run in the order they were registered. A
    /// second handler for a name throws instead.
    /// </summary>
    public void AddBefore(string name, Action<Request> handle) =>
        additions[name] = additions.GetValueOrDefault(name) + handle;

    public async Task Serve(HttpContext http, string name)
    {
        var handler = handlers.GetValueOrDefault(name);
        // The body is awaited here because the transaction's callback is synchronous.
        var payload = (await Http.Read(http))["payload"];
        // Reading is one transaction too, or each of its statements would lock and unlock the file.
        var reply = await store.Change(db =>
        {
            // Null leaves the transaction without a reply and becomes the 401 below.
            if (Accounts.Of(db, Http.Token(http)) is not { } account)
                return null;
            if (Accounts.PlaysElsewhere(db, account, Http.Token(http)))
                return Wire.Write(new[] { Request.Event("DeviceMutex", null) });
            if (handler == null)
                throw Http.Bad("No request has this name.", StatusCodes.Status404NotFound);
            string Handle() => Answer(db, account, handler.Handle);
            return handler.Changes ? Replies.Once(db, account, http, Handle) : Handle();
        });
        if (reply == null)
            http.Response.StatusCode = StatusCodes.Status401Unauthorized;
        await Http.Send(http, reply ?? """[{"event":"InvalidApiToken","payload":{}}]""");

        string Answer(Db db, long account, Action<Request> handle)
        {
            var request = new Request(db, account, payload, http);
            // Taken before the additions run, so commands that they queue are noticed too.
            var newestCommand = Commands.NewestId(db, account);
            additions.GetValueOrDefault(name)?.Invoke(request);
            handle(request);
            if (Commands.NewestId(db, account) != newestCommand)
                request.ReplyWithCommands();
            if (demandedVersion != null)
                request.Reply("ForceUpdate", new { expectedVersion = demandedVersion });
            return Wire.Write(request.Events);
        }
    }
}
