/*
 * Builds one web request and later gives access to its outcome. The constructor lets the static
 * hook change the parameters, works out the address, puts the parameters into the body or the
 * query, and adds the headers and signature last. VornWebController then sends Url, PostData and
 * Headers, and sets Handler, through which Text, Error and ResponseHeaders read the transfer.
 * RequestComplete finally hands the request to the callback given at construction.
 */
using System.Globalization;
using System.Security.Cryptography;

namespace Brindlex.Core;

/// <summary>One request of the older web client: address, body, headers and signature, and later its outcome.</summary>
public sealed class VornRequest
{
    /// <summary>
    /// The ref lets a hook put another dictionary in place, or supply one where the caller passed
    /// null.
    /// </summary>
    public delegate void ConfigureRequestParameters(VornRequest request, ref Dictionary<string, object?>? parameters);

    readonly Action<bool, VornRequest?>? onComplete;
    string? overriddenText;

    /// <summary>May change the parameters of every request before they are encoded.</summary>
    public static ConfigureRequestParameters? CONFIGURE_REQUEST_PARAMETERS { get; set; }

    public string Path { get; } = "";
    public string Url { get; } = "";
    public VornRequestType RequestType { get; }
    public byte[]? PostData { get; private set; }
    public string SignaturePath { get; } = "";
    public string SignaturePostData { get; } = "";

    public Dictionary<string, string> Headers { get; private set; } =
        new()
        {
            ["Accept"] = "application/json",
            ["Content-Type"] = "application/json",
            ["User-Agent"] = VornDevice.UserAgentString,
        };

    /// <summary>Null until the transfer starts.</summary>
    public VornWWW? Handler { get; set; }

    /// <summary>
    /// An override wins only while it is not empty; overriding with "" brings the transfer's own
    /// text back.
    /// </summary>
    public string? Text => string.IsNullOrEmpty(overriddenText) ? Handler?.Text : overriddenText;
    public string? Error
    {
        // An error set on the request itself hides that of the transfer. It is how a request that
        // was never sent can still tell why.
        get => field ?? Handler?.Error;
        internal set;
    }
    public IReadOnlyDictionary<string, string>? ResponseHeaders =>
        Handler is { IsDone: true } ? Handler.ResponseHeaders : null;

    public VornRequest() { }

    public VornRequest(
        string baseHost,
        string path,
        VornRequestType requestType,
        Dictionary<string, object?>? parameters,
        string? key,
        string? userIdentifier,
        DateTime? timeStamp,
        Dictionary<string, string>? headers,
        Action<bool, VornRequest?>? onComplete
    )
    {
        Path = path;
        RequestType = requestType;
        this.onComplete = onComplete;
        // This has to come before the body, query and signature are made, since all of them are
        // built from the parameters.
        CONFIGURE_REQUEST_PARAMETERS?.Invoke(this, ref parameters);
        // A full address in path makes baseHost irrelevant. Otherwise the leading slash must go,
        // or Uri would resolve from the root of the host: with base "host/api/", "/users" would
        // give "host/users" instead of "host/api/users".
        var address = IsFullUrl(path)
            ? new Uri(path)
            : new Uri(new Uri(NormalizeBaseHost(baseHost)), EnsureRelative(path));
        SignaturePath = Uri.UnescapeDataString(address.AbsolutePath).TrimEnd('/');
        Url = address.AbsoluteUri.TrimEnd('/');

        if (requestType == VornRequestType.POST)
        {
            // One and the same text is signed and sent, so the signature fits the body.
            SignaturePostData = Json.Write(parameters);
            PostData = HTTP.ToByteArray(SignaturePostData);
        }
        else
        {
            // Both get the same query, so that what is signed agrees with what is sent.
            SignaturePath = AddQueryString(SignaturePath, parameters);
            Url = AddQueryString(Url, parameters);
        }

        Headers.Merge(headers);
        // Signing needs all three values. It follows the merge, so its two headers replace any of
        // the same name that the caller passed.
        if (key != null && userIdentifier != null && timeStamp is { } time)
            AddVrnSignatureHeaders(key, userIdentifier, time);
    }

    public string? GetResponse() => Text;

    public void OverrideResponse(string text) => overriddenText = text;

    public bool HasError() => Handler == null || !string.IsNullOrEmpty(Handler.Error);

    /// <summary>
    /// The body and headers are copied because MemberwiseClone would share them. The callback and
    /// Handler stay shared, so the copy shows the first transfer's outcome until it gets a Handler
    /// of its own.
    /// </summary>
    public VornRequest Clone()
    {
        var copy = (VornRequest)MemberwiseClone();
        copy.PostData = PostData?[..];
        copy.Headers = new(Headers);
        copy.overriddenText = null;
        copy.Error = null;
        return copy;
    }

    /// <summary>A callback that throws is called once more, with a failure.</summary>
    public void RequestComplete(bool success)
    {
        try
        {
            onComplete?.Invoke(success, this);
        }
        catch (Exception error)
        {
            Log.Error(error.ToString());
            // Callbacks must bear being called twice. If this second call throws too, the
            // exception goes on to the caller of RequestComplete.
            onComplete?.Invoke(false, this);
        }
    }

    public static bool IsFullUrl(string text) => text.Contains("://");

    public static string NormalizeBaseHost(string host) =>
        (IsFullUrl(host) ? "" : "http://") + host + (host.EndsWith('/') ? "" : "/");

    public static string EnsureRelative(string path) => path.TrimStart('/');

    /// <summary>
    /// With y = 2, "/a" becomes "/a?y=2" and "/a?x=1" becomes "/a?x=1&amp;y=2". Null or empty
    /// parameters leave the path as it is.
    /// </summary>
    public static string AddQueryString(string path, Dictionary<string, object?>? parameters) =>
        parameters is { Count: > 0 } ? path + (path.Contains('?') ? '&' : '?') + QueryString(parameters) : path;

    public static string QueryString(Dictionary<string, object?>? parameters) =>
        parameters == null
            ? "dummy=data"
            : HTTP.Encode(
                parameters
                    .Filter(entry => entry.Value != null)
                    .Map(entry => KeyValuePair.Create(entry.Key, $"{entry.Value}"))
            );

    public static string VrnHeader(string userIdentifier, string data) =>
        $"VRN {userIdentifier}:{Convert.ToBase64String(SHA1.HashData(HTTP.ToByteArray(data)))}";

    /// <summary>
    /// The digest covers path, date, body, user and key, joined without separators in this order;
    /// for a GET the body part is empty. The date is sent as signed, down to the millisecond,
    /// because the digest can't be repeated without it. A time of unspecified kind is taken as
    /// local.
    /// </summary>
    void AddVrnSignatureHeaders(string key, string userIdentifier, DateTime time)
    {
        var date = time.ToUniversalTime().ToString("d MMM yyyy HH:mm:ss.fff", CultureInfo.InvariantCulture);
        Headers["Legacy-Authorization"] = VrnHeader(
            userIdentifier,
            SignaturePath + date + SignaturePostData + userIdentifier + key
        );
        Headers["Vorn-Date"] = date;
    }
}
