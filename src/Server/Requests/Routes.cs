using Microsoft.AspNetCore.Mvc;

namespace Brindlex.Server;

/// <summary>Where a feature says what it answers and what it settles.</summary>
sealed class Routes
{
    const string Channel = "/api/client_event/";

    readonly EventChannel channel;
    readonly Lines lines;
    readonly List<Feature> features;

    public Routes(WebApplication web, Store store, Lines lines, ServerOptions options, List<Feature> features)
    {
        this.lines = lines;
        Web = web;
        Store = store;
        Options = options;
        this.features = features;
        channel = new EventChannel(store, options.DemandedVersion);
        web.MapPost(Channel + "{name}", http => channel.Serve(http, (string)http.Request.RouteValues["name"]!));
    }

    /// <summary>For routes that need no account or answer with something else than JSON.</summary>
    public WebApplication Web { get; }
    public Store Store { get; }
    public ServerOptions Options { get; }

    public T Feature<T>()
        where T : Feature => features.OfType<T>().Single();

    /// <summary>A request of the channel, by its name in snake case, that changes nothing.</summary>
    public void Reads(string name, Action<Request> handle) => channel.Add(name, handle, changes: false);

    public void Reads<T>(string name, Action<Request, T> handle) =>
        Reads(name, request => handle(request, request.Payload.As<T>()));

    /// <summary>A request of the channel that runs in one transaction, and once for each request id.</summary>
    /// <param name="largestBody">If it may be larger than <see cref="Http.LargestBody"/>.</param>
    public void Changes(string name, Action<Request> handle, int? largestBody = null)
    {
        channel.Add(name, handle, changes: true);
        if (largestBody is { } bytes)
            Web.MapPost(Channel + name, http => channel.Serve(http, name))
                .WithMetadata(new RequestSizeLimitAttribute(bytes));
    }

    public void Changes<T>(string name, Action<Request, T> handle, int? largestBody = null) =>
        Changes(name, request => handle(request, request.Payload.As<T>()), largestBody);

    /// <summary>Takes part in another feature's request, ahead of its handler.</summary>
    public void Before(string name, Action<Request> handle) => channel.AddBefore(name, handle);

    /// <summary>A signed-in player's GET. What the handler returns is the reply.</summary>
    public void Get(string path, Func<Request, object> handle) =>
        Web.MapGet(
            path,
            async http =>
                await Http.Send(
                    http,
                    await Store.Change(db => Wire.Write(handle(new(db, Accounts.Require(db, http), default, http))))
                )
        );

    /// <summary>A signed-in player's POST, in one transaction and once for each request id.</summary>
    /// <param name="changes">False for a question, which can be answered again.</param>
    public void Post<T>(string path, Func<Request, T, object> handle, bool changes = true) =>
        Web.MapPost(
            path,
            async http =>
            {
                var body = await Http.Read(http);
                await Http.Send(http, await Store.Change(Answer));

                string Answer(Db db)
                {
                    var account = Accounts.Require(db, http);
                    string Handle() => Wire.Write(handle(new(db, account, body, http), body.As<T>()));
                    return changes ? Replies.Once(db, account, http, Handle) : Handle();
                }
            }
        );

    /// <summary>For tokens that this feature hands out: the name of who holds one, or null for a token that is not its own.</summary>
    public void KnowsHolder(Func<Db, string, string?> know) => lines.KnowHolder.Add(know);

    /// <summary>What happens when a <see cref="Due"/> of this kind has fallen due.</summary>
    public void Settles(string kind, Action<Db, Due> settle) => Store.Settler.Add(kind, settle);
}
