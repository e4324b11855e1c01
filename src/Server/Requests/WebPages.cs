using System.Net;
using Microsoft.AspNetCore.Http.Features;

namespace Brindlex.Server;

/// <summary>
/// Any page that is open in a browser can send requests to this machine. A game can be told from it: it names no origin,
/// calls the server by an address of this machine, and declares that what it sends is data.
/// </summary>
static class WebPages
{
    static readonly string[] DataTypes = ["application/json", "application/octet-stream", "application/x-protobuf"];

    public static Task Refuse(HttpContext http, RequestDelegate next)
    {
        var request = http.Request;
        if (request.Headers.Origin.Count > 0 || !IsThisMachine(request.Host.Host))
            throw Http.Bad("It comes from a web page.", StatusCodes.Status403Forbidden);
        var hasBody = http.Features.Get<IHttpRequestBodyDetectionFeature>()?.CanHaveBody == true;
        if (hasBody && !DataTypes.Contains(request.ContentType?.Split(';')[0].Trim().ToLowerInvariant()))
            throw Http.Bad("The body is of another type.", StatusCodes.Status415UnsupportedMediaType);
        return next(http);
    }

    static bool IsThisMachine(string host) =>
        host == "localhost" || IPAddress.TryParse(host, out var address) && IPAddress.IsLoopback(address);
}
