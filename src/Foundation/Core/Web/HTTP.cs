using System.Net;
using System.Text;

namespace Brindlex.Core;

/// <summary>
/// Makes the requests to the game server. The server takes only GET and POST; what is meant travels in a header.
/// </summary>
public static class HTTP
{
    public static Dictionary<string, string> DefaultHeaders { get; } = new() { ["User-Agent"] = Device.UserAgent };

    public static string URLFor(string path) => Settings.URLFor(path);

    public static HTTPRequest GET(string url, IEnumerable<KeyValuePair<string, string>>? queryString = null) =>
        new("GET", queryString == null ? url : $"{url}?{Encode(queryString)}");

    public static HTTPRequest POSTJson(string url, object? toEncode) =>
        new("POST", url, ToByteArray(Json.Write(toEncode))) { Headers = { ["Content-Type"] = "application/json" } };

    public static HTTPRequest AuthGET(string url, IEnumerable<KeyValuePair<string, string>>? queryString = null) =>
        GET(url, queryString).EnableAuth();

    /// <summary>Without a token it goes out plain, or not at all when authentication is mandatory.</summary>
    public static HTTPRequest AuthPOSTJson(string url, object? toEncode, bool authMandatory)
    {
        var request = POSTJson(url, toEncode);
        return authMandatory || Settings.HasToken ? request.EnableAuth() : request;
    }

    public static byte[] ToByteArray(string text) => Encoding.UTF8.GetBytes(text);

    /// <summary>Fields as a query string or a form's body.</summary>
    public static string Encode(IEnumerable<KeyValuePair<string, string>> fields) =>
        string.Join('&', fields.Map(field => $"{WebUtility.UrlEncode(field.Key)}={WebUtility.UrlEncode(field.Value)}"));
}
