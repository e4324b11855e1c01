using System.Globalization;
using System.Text;
using System.Text.Json;
using System.Text.Unicode;
using Microsoft.AspNetCore.Http.Features;

namespace Brindlex.Server;

/// <summary>Reading requests and writing replies, the same way on every route.</summary>
static class Http
{
    /// <summary>Of most routes. The few that take more say so.</summary>
    public const int LargestBody = 64 * 1024;

    const int DeepestBody = 32,
        LongestRequestId = 100;

    /// <summary>The whole body, which can be asked for again.</summary>
    public static async Task<MemoryStream> Receive(HttpContext http)
    {
        if (http.Request.Body is MemoryStream received)
            return received;
        var largest = http.Features.GetRequiredFeature<IHttpMaxRequestBodySizeFeature>().MaxRequestBodySize;
        var body = new MemoryStream((int)Math.Min(http.Request.ContentLength ?? 0, largest ?? LargestBody));
        await http.Request.Body.CopyToAsync(body);
        body.Position = 0;
        http.Request.Body = body;
        return body;
    }

    public static async Task<Payload> Read(HttpContext http)
    {
        var body = await Receive(http);
        var json = body.GetBuffer().AsSpan(0, (int)body.Length);
        if (json.IsEmpty)
            return default;
        CheckTexts(json);
        return new(JsonElement.Parse(json));
    }

    // Texts are decoded only when they are used. A stored row with a broken one would spoil every later download.
    static void CheckTexts(ReadOnlySpan<byte> json)
    {
        if (!Utf8.IsValid(json))
            throw Bad("The body is not UTF-8.");
        var reader = new Utf8JsonReader(json, new JsonReaderOptions { MaxDepth = DeepestBody });
        try
        {
            while (reader.Read())
                if (reader.ValueIsEscaped)
                    reader.GetString();
        }
        catch (JsonException error)
        {
            throw Bad(error.Message);
        }
        catch (InvalidOperationException)
        {
            throw Bad("A text is not valid Unicode.");
        }
    }

    public static Task Send(HttpContext http, string json)
    {
        http.Response.ContentType = "application/json";
        // With its length known the reply leaves in one piece.
        http.Response.ContentLength = Encoding.UTF8.GetByteCount(json);
        return http.Response.WriteAsync(json);
    }

    public static Task Send(HttpContext http, object value) => Send(http, Wire.Write(value));

    // The game reads a list of events from every reply, whatever its status.
    public static Task Refuse(HttpContext http, int status)
    {
        http.Response.StatusCode = status;
        return Send(http, "[]");
    }

    /// <summary>The secret behind "Token" or "Bearer".</summary>
    public static string Token(HttpContext http) =>
        http.Request.Headers.Authorization.ToString().Split(' ', 2) is ["Token" or "Bearer", var token] ? token : "";

    public static string RequestId(HttpContext http) =>
        http.Request.Headers["X-Vorn-Request-Id"].ToString() is { Length: <= LongestRequestId } id ? id : "";

    public static string Time(DateTime utc) => utc.ToString("yyyy-MM-ddTHH:mm:ss.fffZ", CultureInfo.InvariantCulture);

    public static BadHttpRequestException Bad(string why, int status = StatusCodes.Status400BadRequest) =>
        new(why, status);
}
