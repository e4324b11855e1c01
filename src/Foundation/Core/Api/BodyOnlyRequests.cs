/*
 * Adapts callers that want only the body, or the status and body, to the client's methods whose
 * callbacks also receive headers. Each method wraps the two callbacks in lambdas that drop the
 * headers and passes everything else on unchanged, so queueing, retries and encoding stay with the
 * client.
 */
namespace Brindlex.Core;

/// <summary>The requests of an <see cref="ApiClient"/> for callers that do not read the reply's headers.</summary>
public static class BodyOnlyRequests
{
    extension(ApiClient client)
    {
        // The lambdas' additional header parameter makes the inner call bind to the client's own
        // method; without it the call could not reach that one. The client gets non-null callbacks
        // even when the caller gave null, so the null check sits inside the lambdas.
        public void Request(
            RequestMethod method,
            string path,
            object? data,
            Action<string>? success,
            Action<long, string>? error,
            Dictionary<string, object>? httpHeaders = null,
            RetrySettings? retrySettings = null,
            bool bypassRequestQueueBlock = false
        ) =>
            client.Request(
                method,
                path,
                data,
                (_, body) => success?.Invoke(body),
                (_, status, body) => error?.Invoke(status, body),
                httpHeaders,
                retrySettings,
                bypassRequestQueueBlock
            );

        // Takes the text as a string parameter of its own, and hands it to the client's method of
        // the same name.
        public void RequestWithStringData(
            RequestMethod method,
            string path,
            string text,
            Action<string>? success,
            Action<long, string>? error,
            Dictionary<string, object>? httpHeaders = null,
            RetrySettings? retrySettings = null,
            bool bypassRequestQueueBlock = false
        ) =>
            client.RequestWithStringData(
                method,
                path,
                text,
                (_, body) => success?.Invoke(body),
                (_, status, body) => error?.Invoke(status, body),
                httpHeaders,
                retrySettings,
                bypassRequestQueueBlock
            );

        // Differs from the other two in its callbacks, which get the reply as raw bytes, not as a
        // string.
        public void RequestWithBinaryData(
            RequestMethod method,
            string path,
            byte[]? bytes,
            Action<byte[]>? success,
            Action<long, byte[]>? error,
            Dictionary<string, object>? httpHeaders = null,
            RetrySettings? retrySettings = null,
            bool bypassRequestQueueBlock = false
        ) =>
            client.RequestWithBinaryData(
                method,
                path,
                bytes,
                (_, body) => success?.Invoke(body),
                (_, status, body) => error?.Invoke(status, body),
                httpHeaders,
                retrySettings,
                bypassRequestQueueBlock
            );
    }
}
