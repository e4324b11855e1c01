namespace Brindlex.Core.Web;

/// <summary>A hold on one transfer that, unlike <see cref="Core.VornWWW"/>, keeps no text and may be read at any time.</summary>
public sealed class VornWWW(string url, byte[]? body, Dictionary<string, string> headers) : IDisposable
{
    string? customError;

    public VornWWW()
        : this("invalid", null, []) { }

    public WebTransfer Www { get; } = new(body == null ? HttpMethod.Get : HttpMethod.Post, url, body, headers);
    public string RequestID { get; } = $"VornWWW_{Guid.NewGuid()}";
    public string Text => Www.Text;
    public string? Error => customError ?? Www.Error;

    public void SetCustomError(string error) => customError = error;

    public void Dispose() => Www.Dispose();
}
