namespace Brindlex.Analytics;

/// <summary>One upload, begun as it is made. Its id stays on the device.</summary>
sealed class CormetRequest
{
    public CormetRequest(string url, byte[] body, Dictionary<string, string> headers, Guid id)
    {
        Transfer = new(HttpMethod.Post, url, body, [.. headers]);
        SetRequestId(id);
    }

    public WebTransfer Transfer { get; }
    public string RequestId { get; private set; } = "";

    public static string FormRequestId(Guid id) => $"CormetRequest_{id}";

    public void SetRequestId(Guid id) => RequestId = FormRequestId(id == Guid.Empty ? Guid.NewGuid() : id);
}
