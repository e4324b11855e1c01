using System.Text;

namespace Brindlex.Core;

/// <summary>
/// Base of the clients of the platform's REST services. Every request ends in exactly one of its two callbacks,
/// which get the reply's headers; the error callback also gets the status, 0 when no reply came.
/// </summary>
public abstract class ApiClient(IApiConfig config)
{
    public delegate void Success<in T>(IReadOnlyDictionary<string, string> headers, T body);
    public delegate void Failure<in T>(IReadOnlyDictionary<string, string> headers, long status, T body);

    protected const string NoText =
        "API Client Library: The server returned a byte array but we were unable to convert it to a UTF-8 string. Error: ";
    static readonly UTF8Encoding StrictUtf8 = new(false, throwOnInvalidBytes: true);

    public IApiConfig Config => config;

    /// <summary>The object travels as JSON, or with GET and DELETE as the query string.</summary>
    public void Request(
        RequestMethod method,
        string path,
        object? data,
        Success<string>? success,
        Failure<string>? error,
        Dictionary<string, object>? httpHeaders = null,
        RetrySettings? retrySettings = null,
        bool bypassRequestQueueBlock = false
    )
    {
        var json = data == null ? "{}" : Json.Write(data);
        var query = ApiRequest.HasBody(method) ? "" : ApiClientHelper.CreateGetArguments(Json.Parse(json));
        RequestWithStringData(
            method,
            path + query,
            json,
            success,
            error,
            httpHeaders,
            retrySettings,
            bypassRequestQueueBlock
        );
    }

    public void RequestWithStringData(
        RequestMethod method,
        string path,
        string text,
        Success<string>? success,
        Failure<string>? error,
        Dictionary<string, object>? httpHeaders = null,
        RetrySettings? retrySettings = null,
        bool bypassRequestQueueBlock = false
    ) =>
        new ApiRequest(Config, method, path, HTTP.ToByteArray(text), "application/json", httpHeaders)
        {
            Queued = !bypassRequestQueueBlock,
        }.Send(
            retrySettings,
            (headers, body) =>
            {
                if (TryDecode(body, out var decoded))
                    success?.Invoke(headers, decoded);
                else
                    error?.Invoke(new Dictionary<string, string>(), 0, decoded);
            },
            (headers, status, body) =>
            {
                TryDecode(body, out var decoded);
                error?.Invoke(headers, status, decoded);
            }
        );

    public void RequestWithBinaryData(
        RequestMethod method,
        string path,
        byte[]? bytes,
        Success<byte[]>? success,
        Failure<byte[]>? error,
        Dictionary<string, object>? httpHeaders = null,
        RetrySettings? retrySettings = null,
        bool bypassRequestQueueBlock = false
    ) =>
        new ApiRequest(Config, method, path, bytes, "application/octet-stream", httpHeaders)
        {
            Queued = !bypassRequestQueueBlock,
        }.Send(retrySettings, success, error);

    /// <summary>The reply's body goes into the file, which is left as it was when the request fails.</summary>
    public void RequestToFile(string path, string fileDownloadPath, Success<byte[]>? success, Failure<byte[]>? error) =>
        new ApiRequest(Config, RequestMethod.GET, path, null, "", null) { FileDownloadPath = fileDownloadPath }.Send(
            null,
            success,
            error
        );

    /// <summary>On failure the text says what went wrong.</summary>
    static bool TryDecode(byte[] body, out string text)
    {
        try
        {
            text = StrictUtf8.GetString(body);
            return true;
        }
        catch (ArgumentException problem)
        {
            text = NoText + problem.Message;
            return false;
        }
    }
}
