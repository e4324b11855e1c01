namespace Brindlex.Core;

/// <summary>The older web client's hold on one transfer, which starts at once: a POST when there is a body, else a GET.</summary>
public sealed class VornWWW(string url, byte[]? body, Dictionary<string, string> headers) : IDisposable
{
    readonly WebTransfer transfer = new(body == null ? HttpMethod.Get : HttpMethod.Post, url, body, headers);
    string? customError;
    string? text;

    public VornWWW()
        : this("invalid", null, []) { }

    public string RequestID { get; } = $"VornWWW_{Guid.NewGuid()}";
    public bool IsDone => transfer.IsDone;
    public string? Error => customError ?? transfer.Error;
    public int Status => transfer.Status;
    public IReadOnlyDictionary<string, string> ResponseHeaders => transfer.Headers;

    public string Text
    {
        get
        {
            if (IsDone)
                return text ??= transfer.Text;
            Log.Error("Error accessing WWW text before it's complete, returning error string if available");
            return transfer.Error ?? "";
        }
    }

    public void SetCustomError(string error) => customError = error;

    public void Dispose() => transfer.Dispose();
}
