using System.Collections.Concurrent;

namespace Brindlex.Server;

public enum Fault
{
    None,

    /// <summary>Answers after <see cref="Faults.Delay"/>.</summary>
    Slow,

    /// <summary>Takes the request and never answers.</summary>
    Silent,

    /// <summary>Reports success with a body that is cut off.</summary>
    Wrong,

    /// <summary>Drops the connection.</summary>
    Gone,

    /// <summary>Carries the request out, and then drops the connection.</summary>
    ReplyLost,
}

/// <summary>Makes the server misbehave, by route, to see whether a player can still go on.</summary>
public sealed class Faults
{
    readonly ConcurrentDictionary<string, Fault> byRoute = new();

    public TimeSpan Delay { get; set; } = TimeSpan.FromSeconds(3);

    /// <param name="route">The end of a path, such as "upload_remote_data"; empty for every route.</param>
    public void Set(string route, Fault fault) => byRoute[route] = fault;

    /// <summary>Reads a list such as "packs=slow,time=gone"; a fault without a route is for all.</summary>
    public void Set(string? list)
    {
        foreach (
            var entry in (list ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
        )
        {
            var parts = entry.Split('=');
            Set(parts.Length > 1 ? parts[0] : "", Enum.Parse<Fault>(parts[^1], ignoreCase: true));
        }
    }

    public void Clear() => byRoute.Clear();

    internal async Task Apply(HttpContext http, RequestDelegate next)
    {
        switch (For(http.Request.Path.Value ?? ""))
        {
            case Fault.Gone:
                http.Abort();
                return;
            case Fault.ReplyLost:
                http.Response.Body = Stream.Null;
                await next(http);
                http.Abort();
                return;
            case Fault.Wrong:
                await Http.Send(http, "[{\"event\":");
                return;
            case Fault.Silent:
                await Linger(http, Timeout.InfiniteTimeSpan);
                return;
            case Fault.Slow:
                await Linger(http, Delay);
                break;
        }
        await next(http);
    }

    Fault For(string path) =>
        byRoute.IsEmpty
            ? Fault.None
            : byRoute
                .Where(entry => path.EndsWith(entry.Key, StringComparison.Ordinal))
                .OrderByDescending(entry => entry.Key.Length)
                .Select(entry => entry.Value)
                .FirstOrDefault();

    static async Task Linger(HttpContext http, TimeSpan time) =>
        await Task.Delay(time, http.RequestAborted).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
}
