namespace Brindlex.Core;

/// <summary>The outcome of a finished request.</summary>
public sealed class HTTPResponse(HTTPRequest request, WebTransfer www)
{
    const int NoStatus = 408;

    public HTTPRequest Request => request;
    public string Body => www.Text;
    public string? Error => www.Error;
    public bool RequestFailed => www.Error != null;

    /// <summary>Without any reply it counts as a time-out.</summary>
    public int Status => www.Status == 0 ? NoStatus : www.Status;
    public bool Success => !RequestFailed && Status is >= 200 and < 400;
    public bool TransientFailure => RequestFailed && Status is 408 or 444 or 499 or 502 or 503 or 504 or 507;

    public T? ToObject<T>() => Json.Read<T>(Body);
}
