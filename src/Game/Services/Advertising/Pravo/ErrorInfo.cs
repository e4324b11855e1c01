namespace Brindlex.Services.Pravo;

/// <summary>The service may report numbers that have no name here.</summary>
public enum ErrorCode
{
    Unspecified = -1,
    NoFill = 204,
    AdLoadFailed = -5001,
    NetworkError = -1000,
    NetworkTimeout = -1001,
    NoNetwork = -1009,
    FullscreenAdAlreadyShowing = -23,
    FullscreenAdNotReady = -24,
    NoActivity = -5601,
    DontKeepActivitiesEnabled = -5602,
}

/// <summary>Why an advertisement failed to load or to show.</summary>
public sealed record ErrorInfo(
    ErrorCode Code = ErrorCode.Unspecified,
    string Message = "",
    string AdLoadFailureInfo = ""
)
{
    /// <summary>The service's account of the networks that it tried; handed on unread.</summary>
    public Dictionary<string, object?> WaterfallInfo { get; init; } = [];

    public override string ToString() =>
        $"[ErrorInfo code: {Code}, message: {Message}, adLoadFailureInfo: {AdLoadFailureInfo}]";
}
