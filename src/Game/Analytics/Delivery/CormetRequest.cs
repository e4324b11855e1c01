namespace Brindlex.Analytics;

/// <summary>One upload, begun as it is made. Its id stays on the device.</summary>
sealed class CormetRequest(string url, byte[] body, Dictionary<string, string> headers, Guid id)
{
    public WebTransfer Transfer { get; } = new(HttpMethod.Post, url, body, [.. headers]);
    public string RequestId { get; } = FormRequestId(id);

    public static string FormRequestId(Guid id) => $"CormetRequest_{id}";
}
