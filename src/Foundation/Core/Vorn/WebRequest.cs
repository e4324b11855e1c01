namespace Brindlex.Core;

/// <summary>A request to the platform's web services, as a caller outside the framework fills it in.</summary>
public sealed class WebRequest(string endpointUrl, Action<WebResponse, WebRequest>? onComplete)
{
    public string EndpointUrl { get; set; } = endpointUrl;
    public VornRequestType SendType { get; set; } = VornRequestType.POST;
    public Dictionary<string, object?> Headers { get; set; } = [];
    public Dictionary<string, object?> Parameters { get; set; } = [];
    public Action<WebResponse, WebRequest>? OnComplete { get; set; } = onComplete;
}
