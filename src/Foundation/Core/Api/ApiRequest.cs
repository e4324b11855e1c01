/*
 * Carries one HTTP request from the caller's hand-over to its final callback. Send wraps the work
 * in a coroutine and gives it to RequestQueue, or to the config when the request bypasses the
 * queue. The coroutine makes a transfer, waits for it, and asks RetrySettings whether to pause and
 * go round again. After the last attempt it reports a failure, passes on the reply's headers,
 * gives back the queue slot and then calls exactly one of the two callbacks, if it was given.
 */
using System.Collections;
using System.Globalization;

namespace Brindlex.Core;

/// <summary>One request of an <see cref="ApiClient"/>, through all its attempts.</summary>
sealed class ApiRequest(
    IApiConfig config,
    RequestMethod method,
    string path,
    byte[]? body,
    string contentType,
    Dictionary<string, object>? ownHeaders
)
{
    /// <summary>
    /// Made once per request, so all its attempts carry the same id.
    /// </summary>
    readonly string requestId = Guid.NewGuid().ToString();

    /// <summary>
    /// Worked out at each reading, so a retry follows a changed base address. A base ending in "/"
    /// and a path "/a/b" still meet in a single slash.
    /// </summary>
    string Url =>
        VornRequest.IsFullUrl(path) && Uri.IsWellFormedUriString(path, UriKind.Absolute)
            ? path
            : $"{config.GetBaseUrl().TrimEnd('/')}/{path.TrimStart('/')}";

    public bool Queued { get; init; } = true;
    public string? FileDownloadPath { get; init; }

    public static bool HasBody(RequestMethod method) => method is RequestMethod.POST or RequestMethod.PUT;

    public void Send(RetrySettings? retry, ApiClient.Success<byte[]>? success, ApiClient.Failure<byte[]>? error)
    {
        // An iterator runs nothing until it is stepped, so address, headers and token are read
        // when the request starts, not when it is queued.
        var attempts = Attempts(retry ?? RetrySettings.None, success, error);
        if (Queued)
            RequestQueue.Add(attempts);
        else
            config.StartRoutine(attempts);
    }

    IEnumerator Attempts(RetrySettings retry, ApiClient.Success<byte[]>? success, ApiClient.Failure<byte[]>? error)
    {
        for (var attempt = 0; ; attempt++)
        {
            // Set anew for each attempt: the reported duration covers the last one only, without
            // earlier tries or pauses.
            var started = DateTime.UtcNow;
            var transfer = new WebTransfer(
                new HttpMethod(method.ToString()),
                Url,
                HasBody(method) ? body : null,
                Headers(attempt),
                config.GetTimeoutSeconds()
            );
            yield return transfer.Finished;

            var failed = transfer.Error != null || transfer.Status < 200;
            // With MaxRetries 2, an initial 500 ms and a high maximum, the pauses are 0.5 s and
            // 2.5 s, and the third failure is final. A queued request keeps its slot during the
            // pause.
            if (failed && retry.Backoff(attempt, transfer.Status) is { } seconds)
            {
                yield return Wait.Seconds(seconds);
                continue;
            }
            if (failed)
                TellFailure(transfer, DateTime.UtcNow - started, attempt);
            ApiClientGlobalSettings.ProcessResponseHeaders(transfer.Headers);
            // Only queued requests were counted on starting, so only they may lower the count.
            // Doing it before the callbacks means that an exception in one cannot hold the slot.
            if (Queued)
                RequestQueue.NoteEnd();
            // TrySave runs only after a good transfer. If saving fails, the error callback gets
            // the reply's own successful status; if it works, success gets an empty array, as the
            // bytes are on disk.
            if (failed || !TrySave(transfer.Bytes))
                error?.Invoke(transfer.Headers, transfer.Status, transfer.Bytes);
            else
                success?.Invoke(transfer.Headers, FileDownloadPath == null ? transfer.Bytes : []);
            yield break;
        }
    }

    bool TrySave(byte[] bytes)
    {
        if (FileDownloadPath == null)
            return true;
        try
        {
            // Written beside the target and then moved, so that an interrupted write leaves no
            // half file under the final name.
            var partial = FileDownloadPath + ".part";
            File.WriteAllBytes(partial, bytes);
            File.Move(partial, FileDownloadPath, overwrite: true);
            return true;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A download could not be saved: {problem.Message}");
            return false;
        }
    }

    Dictionary<string, string> Headers(int attempt)
    {
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        if (HasBody(method))
            headers["Content-Type"] = contentType;
        // Later lists overwrite earlier ones: defaults, then the config's, then the request's own.
        // Names match regardless of case.
        foreach (
            var (name, value) in Tollver.ConcatLists(
                ApiClientGlobalSettings.DefaultHttpHeaders ?? [],
                config.GetHeaders(),
                ownHeaders ?? []
            )
        )
            headers[name] = ApiClientHelper.SanitizeHeaderValue(value);
        // Comes after the merge, so a token replaces any Authorization set above; with null that
        // one stays.
        if (config.GetAuthorizationToken() is { } token)
            headers["Authorization"] = "Bearer " + token;
        headers["X-Vorn-Request-Id"] = requestId;
        if (attempt > 0)
            headers["X-Vorn-Retry-Attempt"] = attempt.ToString(CultureInfo.InvariantCulture);
        return headers;
    }

    void TellFailure(WebTransfer transfer, TimeSpan duration, int attempt)
    {
        // A length of -1 tells a network error from a reply with an empty body.
        List<(string, object?)> fields =
        [
            ("vorn_request_id", requestId),
            ("method", method.ToString()),
            ("url", Url),
            ("status", (long)transfer.Status),
            ("duration_ms", duration.TotalMilliseconds),
            ("uploaded_bytes", transfer.UploadedBytes),
            ("downloaded_bytes", transfer.Bytes.Length),
            ("response_byte_length", transfer.IsNetworkError ? -1 : transfer.Bytes.Length),
            ("http_error", transfer.IsHttpError),
            ("network_error", transfer.IsNetworkError),
        ];
        if (!string.IsNullOrEmpty(transfer.Error))
            fields.Add(("error_message", transfer.Error));
        if (attempt > 0)
            fields.Add(("retry_attempt", attempt));
        ApiClientGlobalSettings.TellFailure([.. fields]);
    }
}
