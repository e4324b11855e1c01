/*
 * Sends a club's new chat lines to its members, each over one long HTTP response. Admit hands out
 * a pass, the listener presents it to Stream, and Stream sends what was said since the pass was
 * made, then sleeps until the club's signal is raised. WakeListeners raises that signal, and
 * ChatLog.Add calls it after storing a line.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;

namespace Brindlex.Server;

/// <summary>
/// New chat lines as server-sent events. It is opened with a short-lived pass that comes with the history, begins where
/// that history ended, and ends when its listener is no longer in the club.
/// </summary>
sealed class LiveChannel
{
    sealed record Pass(long Account, long Club, long After, DateTime Expires);

    const string Path = "/platform/chat/live";
    static readonly TimeSpan PassLife = TimeSpan.FromMinutes(1);

    readonly Store store;
    readonly CancellationToken stopping;
    readonly ConcurrentDictionary<string, Pass> passes = new();
    /// <summary>
    /// The same keys as in passes, oldest first. One lifetime holds for them all, so Admit can stop
    /// clearing at the first pass that has not expired.
    /// </summary>
    readonly Queue<string> passesByAge = [];

    public LiveChannel(Routes routes)
    {
        store = routes.Store;
        stopping = routes.Web.Lifetime.ApplicationStopping;
        routes.KnowsHolder((_, token) => passes.ContainsKey(token) ? token : null);
        routes.Web.MapGet(Path, Stream);
    }

    public static string Topic(long club) => $"club{club}";

    /// <summary>After a new line, and after a change of seats.</summary>
    public static void WakeListeners(Db db, long club) => db.Signals.Raise(Topic(club));

    /// <summary>Where and how a member listens. The keys are those that the game's chat reads.</summary>
    public object Admit(Request request, long club)
    {
        while (passesByAge.TryPeek(out var oldest) && passes[oldest].Expires < request.Db.Now)
            passes.TryRemove(passesByAge.Dequeue(), out _);
        var pass = RandomNumberGenerator.GetHexString(48, lowercase: true);
        passes[pass] = new Pass(request.Account, club, ChatLog.Newest(request.Db, club), request.Db.Now + PassLife);
        passesByAge.Enqueue(pass);
        var asked = request.Http.Request;
        return new
        {
            aws_cognito_identity_pool_id = pass,
            aws_iot_endpoint = $"{asked.Scheme}://{asked.Host}{Path}",
            aws_iot_topic_name = Topic(club),
        };
    }

    async Task Stream(HttpContext http)
    {
        // An expired pass stays in the table until a later Admit clears it, so its time is checked
        // here too. It limits only the opening: a stream already running may outlast it.
        if (
            !passes.TryGetValue(Http.Token(http), out var pass)
            || pass.Expires < store.Now
            || !await store.Read(db => IsMember(db, pass))
        )
        {
            await Http.Refuse(http, StatusCodes.Status403Forbidden);
            return;
        }

        using var ending = CancellationTokenSource.CreateLinkedTokenSource(http.RequestAborted, stopping);
        http.Response.ContentType = "text/event-stream";
        var after = pass.After;
        while (!ending.IsCancellationRequested)
        {
            // The signal is taken before the lines are read, so a line added after this read still
            // ends the wait below. The other way round, it could fall between the two and go
            // unnoticed.
            var (changed, lines) = await store.Read(db =>
                (db.Signals.Next(Topic(pass.Club)), IsMember(db, pass) ? ChatLog.After(db, pass.Club, after) : null)
            );
            if (lines == null)
                return;
            foreach (var line in lines)
            {
                // The message is JSON inside JSON, so the listener has to parse it a second time.
                await http.Response.WriteAsync(
                    $"data: {Wire.Write(new { topic = Topic(pass.Club), message = Wire.Write(line) })}\n\n"
                );
                after = long.Parse(line.CreatedAt);
            }
            await http.Response.Body.FlushAsync();
            // Cancelling ends this wait without an exception, and the loop's condition then closes
            // the stream.
            await changed.WaitAsync(ending.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        }
    }

    static bool IsMember(Db db, Pass pass) => ClubTable.IdOf(db, pass.Account) == pass.Club;
}
