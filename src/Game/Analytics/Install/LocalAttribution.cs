/*
 * Stands in for an attribution service by keeping a random id in the preferences. Start must run
 * before Adid and Source have values, and ForgetMe clears them again.
 */
namespace Brindlex.Analytics;

/// <summary>The attribution service of a desktop. It tells nobody anything, and has no advertising ids.</summary>
/// <param name="campaign">What brought the player here; nothing, as a rule.</param>
public sealed class LocalAttribution(AttributionSource? campaign = null) : IAttributionSdk
{
    const string IdKey = "attribution_id";

    static readonly AttributionSource organic = new() { Network = "organic", TrackerName = "organic" };

    /// <summary>
    /// TrackEvent does nothing but raise this, so an event without a subscriber is dropped.
    /// </summary>
    public event Action<AttributionEvent>? Tracked;

    public string? Adid { get; private set; }
    public AttributionSource? Source { get; private set; }
    public string? Idfa => null;
    public IDictionary<string, string> SessionCallbackParameters { get; } = new Dictionary<string, string>();
    public IDictionary<string, string> SessionPartnerParameters { get; } = new Dictionary<string, string>();

    public void Start(string appToken, AttributionEnvironment environment)
    {
        // The id is made once and then reused, so later starts report the same installation until
        // ForgetMe deletes it.
        if (!Preferences.Has(IdKey))
            Preferences.Set(IdKey, Guid.NewGuid().ToString("N"));
        Adid = Preferences.GetText(IdKey);
        // The with expression makes a copy, which keeps the shared organic record free of any id.
        Source = (campaign ?? organic) with { Adid = Adid };
    }

    public void GetGoogleAdId(Action<string?> onAnswer) => World.Post(() => onAnswer(null));

    public void TrackEvent(AttributionEvent happened) => Tracked?.Invoke(happened);

    public void ForgetMe()
    {
        Preferences.Delete(IdKey);
        Adid = null;
        Source = null;
    }
}
