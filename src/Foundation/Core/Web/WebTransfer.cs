using System.Text;
using System.Threading.Tasks;

namespace Brindlex.Core;

/// <summary>
/// One exchange with a web server, started when it is made. All clients of the game send through it; routines wait
/// for <see cref="Finished"/> and then read the outcome on the main thread.
/// </summary>
public sealed class WebTransfer : IDisposable
{
    static readonly HttpClient client = new(new SocketsHttpHandler { UseCookies = false })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    /// <summary>A server that takes a request and stays silent must not keep anybody waiting for ever.</summary>
    public const double UsualSeconds = 20;

    readonly int largestReply;
    readonly CancellationTokenSource cancellation = new();
    readonly Dictionary<string, string> headers = new(StringComparer.OrdinalIgnoreCase);

    /// <param name="seconds">How long it may take in all; 0 for the usual time.</param>
    /// <param name="stored">Nothing is sent before this ends, and nothing at all if it gives false.</param>
    public WebTransfer(
        HttpMethod method,
        string url,
        byte[]? body,
        IEnumerable<KeyValuePair<string, string>> headers,
        double seconds = 0,
        int largestReply = int.MaxValue,
        Task<bool>? stored = null
    )
    {
        this.largestReply = largestReply;
        UploadedBytes = body?.Length ?? 0;
        cancellation.CancelAfter(TimeSpan.FromSeconds(seconds > 0 ? seconds : UsualSeconds));
        var filesWritten = QueuedFiles.Done;
        // Never on the caller's thread: making a connection may look up names.
        Finished = Task.Run(async () =>
        {
            // The server must not hear of anything that a crash could still lose on this device.
            await filesWritten;
            if (stored == null || await stored)
                await Exchange(method, url, body, [.. headers]);
            else
                Error = "What the request tells could not be stored.";
        });
        Url = url;
        Started?.Invoke(this);
    }

    /// <summary>For a host whose clock runs ahead of the real one, and must not do so while an answer is due.</summary>
    public static event Action<WebTransfer>? Started;

    public string Url { get; }

    /// <summary>Ends in every case without an error of its own.</summary>
    public Task Finished { get; }
    public bool IsDone => Finished.IsCompleted;

    /// <summary>The status code, 0 when no reply came.</summary>
    public int Status { get; private set; }
    public byte[] Bytes { get; private set; } = [];
    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <summary>Those of the reply, with its status line as "STATUS". Letter case does not matter.</summary>
    public IReadOnlyDictionary<string, string> Headers => headers;
    public int UploadedBytes { get; }

    /// <summary>From 0 to 1; it stays 0 for a reply that does not tell its length.</summary>
    public float DownloadProgress { get; private set; }

    /// <summary>What went wrong: no connection, or a status of 400 and above.</summary>
    public string? Error { get; private set; }
    public bool IsNetworkError => Error != null && Status == 0;
    public bool IsHttpError => Status >= 400;

    async Task Exchange(HttpMethod method, string url, byte[]? body, KeyValuePair<string, string>[] sent)
    {
        try
        {
            using var request = new HttpRequestMessage(method, url);
            if (body != null)
                request.Content = new ByteArrayContent(body);
            foreach (var (name, value) in sent)
                if (!request.Headers.TryAddWithoutValidation(name, value))
                    request.Content?.Headers.TryAddWithoutValidation(name, value);

            using var reply = await client
                .SendAsync(request, HttpCompletionOption.ResponseHeadersRead, cancellation.Token)
                .ConfigureAwait(false);
            foreach (var (name, values) in reply.Headers)
                headers[name] = string.Join(", ", values);
            foreach (var (name, values) in reply.Content.Headers)
                headers[name] = string.Join(", ", values);
            headers["STATUS"] = $"HTTP/{reply.Version} {(int)reply.StatusCode} {reply.ReasonPhrase}";
            Bytes = await Read(reply.Content).ConfigureAwait(false);
            Status = (int)reply.StatusCode;
            if (IsHttpError)
                Error = $"{Status} {reply.ReasonPhrase}";
        }
        catch (Exception error)
        {
            Error = error is OperationCanceledException ? "The request was cancelled or took too long." : error.Message;
        }
    }

    async Task<byte[]> Read(HttpContent content)
    {
        using var bytes = new MemoryStream();
        using var stream = await content.ReadAsStreamAsync(cancellation.Token).ConfigureAwait(false);
        var buffer = new byte[16 * 1024];
        int count;
        while ((count = await stream.ReadAsync(buffer, cancellation.Token).ConfigureAwait(false)) > 0)
        {
            if (bytes.Length + count > largestReply)
                throw new IOException("The reply is too large.");
            bytes.Write(buffer, 0, count);
            DownloadProgress = bytes.Length / (float?)content.Headers.ContentLength ?? 0;
        }
        return bytes.ToArray();
    }

    /// <summary>Gives the exchange up when it is still under way.</summary>
    public void Dispose() => cancellation.Cancel();
}
