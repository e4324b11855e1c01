namespace Brindlex.Server;

/// <summary>Named requests in, lists of named events out.</summary>
sealed class EventChannel(Store store, string? demandedVersion)
{
    readonly Dictionary<string, (Action<Request> Handle, bool Changes)> handlers = [];
    readonly Dictionary<string, Action<Request>> additions = [];

    public void Add(string name, Action<Request> handle, bool changes) => handlers.Add(name, (handle, changes));

    public void AddBefore(string name, Action<Request> handle) =>
        additions[name] = additions.GetValueOrDefault(name) + handle;

    public async Task Serve(HttpContext http)
    {
        var payload = (await Http.Read(http))["payload"];
        if (store.Read(db => Accounts.Of(db, Http.Token(http))) is not { } account)
        {
            http.Response.StatusCode = StatusCodes.Status401Unauthorized;
            await Http.Send(http, """[{"event":"InvalidApiToken","payload":{}}]""");
            return;
        }

        var name = (string)http.Request.RouteValues["name"]!;
        if (!handlers.TryGetValue(name, out var handler))
            throw Http.Bad("No request has this name.", StatusCodes.Status404NotFound);
        // Reading is one transaction too, or each of its statements would lock and unlock the file.
        await Http.Send(
            http,
            handler.Changes ? store.ChangeOnce(account, Http.RequestId(http), Answer) : store.Change(Answer)
        );

        string Answer(Db db)
        {
            var request = new Request(db, account, payload, http);
            var newestCommand = Commands.NewestId(db, account);
            additions.GetValueOrDefault(name)?.Invoke(request);
            handler.Handle(request);
            if (Commands.NewestId(db, account) != newestCommand)
                request.ReplyWithCommands();
            if (demandedVersion != null)
                request.Reply("ForceUpdate", new { expectedVersion = demandedVersion });
            return Wire.Write(request.Events);
        }
    }
}
