using System.Globalization;
using System.Text.Json;

namespace Brindlex.Server;

/// <summary>Reading requests and writing replies, the same way on every route.</summary>
static class Http
{
    public static async Task<Payload> Read(HttpContext http)
    {
        using var body = new MemoryStream();
        await http.Request.Body.CopyToAsync(body);
        return body.Length == 0 ? default : new(JsonSerializer.Deserialize<JsonElement>(body.GetBuffer().AsSpan(0, (int)body.Length)));
    }

    public static Task Send(HttpContext http, string json)
    {
        http.Response.ContentType = "application/json";
        return http.Response.WriteAsync(json);
    }

    public static Task Send(HttpContext http, object value) => Send(http, JsonSerializer.Serialize(value));

    // The game reads a list of events from every reply, whatever its status.
    public static Task Refuse(HttpContext http, int status)
    {
        http.Response.StatusCode = status;
        return Send(http, "[]");
    }

    /// <summary>The secret behind "Token" or "Bearer".</summary>
    public static string Token(HttpContext http) =>
        http.Request.Headers.Authorization.ToString().Split(' ', 2) is ["Token" or "Bearer", var token] ? token : "";

    public static string RequestId(HttpContext http) => http.Request.Headers["X-Vorn-Request-Id"].ToString();

    public static string Time(DateTime utc) => utc.ToString("yyyy-MM-ddTHH:mm:ss.fffZ", CultureInfo.InvariantCulture);

    public static BadHttpRequestException Bad(string why, int status = StatusCodes.Status400BadRequest) => new(why, status);
}
