using System.Collections.Concurrent;

namespace Brindlex.Server;

/// <summary>
/// Whoever sends much waits for themselves: one request of each player is under way at a time, and the rest of theirs stand
/// in line behind it. Those whom nobody knows share a line for each thing that they ask for.
/// </summary>
sealed class Lines(Store store)
{
    const int MostTokensRemembered = 10_000;

    readonly ConcurrentDictionary<string, string> holders = new();
    readonly Dictionary<object, Task> lastInLine = [];

    /// <summary>Each may know by whom a token is held. The same name means the same line.</summary>
    public List<Func<Db, string, string?>> KnowHolder { get; } = [];

    public async Task Wait(HttpContext http, RequestDelegate next)
    {
        object? line = await HolderOf(Http.Token(http));
        if (line == null && !HttpMethods.IsGet(http.Request.Method))
        {
            // Who is slow to send must not hold up the others in the line.
            await Http.Receive(http);
            line = http.GetEndpoint();
        }
        if (line == null)
            await next(http);
        else
            await Serve(line, http, next);
    }

    async Task<string?> HolderOf(string token)
    {
        if (token == "")
            return null;
        if (holders.TryGetValue(token, out var known))
            return known;
        var holder = await store.Read(db =>
            KnowHolder.Select(know => know(db, token)).FirstOrDefault(name => name != null)
        );
        if (holder == null)
            return null;
        if (holders.Count >= MostTokensRemembered)
            holders.Clear();
        return holders[token] = holder;
    }

    async Task Serve(object line, HttpContext http, RequestDelegate next)
    {
        var served = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        Task? before;
        lock (lastInLine)
        {
            lastInLine.TryGetValue(line, out before);
            lastInLine[line] = served.Task;
        }
        try
        {
            if (before != null)
                await before;
            if (!http.RequestAborted.IsCancellationRequested)
                await next(http);
        }
        finally
        {
            lock (lastInLine)
                if (lastInLine[line] == served.Task)
                    lastInLine.Remove(line);
            served.SetResult();
        }
    }
}
