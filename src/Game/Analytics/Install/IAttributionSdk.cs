namespace Brindlex.Analytics;

/// <summary>What the game needs of a service that says which advertisement an installation came from.</summary>
public interface IAttributionSdk
{
    /// <summary>The service's id of this installation; none until it has one.</summary>
    string? Adid { get; }

    /// <summary>None until it is known.</summary>
    AttributionSource? Source { get; }
    string? Idfa { get; }

    /// <summary>Sent with everything in this session, to the game's own callback and to the partners.</summary>
    IDictionary<string, string> SessionCallbackParameters { get; }
    IDictionary<string, string> SessionPartnerParameters { get; }

    void Start(string appToken, AttributionEnvironment environment);
    void GetGoogleAdId(Action<string?> onAnswer);
    void TrackEvent(AttributionEvent happened);
    void ForgetMe();
}

public sealed record AttributionEvent(string Token)
{
    public (double Amount, string Currency)? Revenue { get; init; }
    public string? TransactionId { get; init; }
    public Dictionary<string, string> CallbackParameters { get; } = [];
    public Dictionary<string, string> PartnerParameters { get; } = [];
}
