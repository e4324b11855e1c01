/*
 * Serves advertisements from the game's own panel behind the same interface as an advertising SDK.
 * Consent, initialisation and loading do their work through World.Post and report by callback or
 * event. Show raises Displayed, opens the panel and, when the panel reports back, raises the
 * reward if one is due and then Hidden. The loaded set and the showing flag together decide
 * readiness: a load is good for one showing, and only one advertisement shows at a time.
 */
using Brindlex.Services.Pravo;

namespace Brindlex.Services;

/// <summary>The advertising service of a desktop: the game's own panel, and nothing about the player goes anywhere.</summary>
public sealed class HouseAds : IAdSdk
{
    readonly HashSet<string> loaded = [];
    bool showing;

    public event Action<AdsSdkConfiguration>? Initialized;
    public event Action<SdkAdEvent>? AdEvent;

    /// <summary>While there is none, no advertisement is ready.</summary>
    public static IAdPanel? Panel { get; set; }

    public string Version => BuildSettings.Version;

    /// <summary>No rules apply to adverts that know nothing of the player.</summary>
    public ConsentDialogState Rules { get; init; } = ConsentDialogState.DoesNotApply;

    /// <summary>Asks the player, where the rules apply.</summary>
    public Func<bool> AskForConsent { get; init; } = () => false;
    public AdsSdkConfiguration Configuration { get; private set; } = new();
    public bool HasUserConsent { get; set; }
    public bool DoNotSell { get; set; }

    public void ShowConsentFlowForExistingUser(Action onFinished) =>
        World.Post(() =>
        {
            // Stored before the callback, so that onFinished can already read the answer.
            HasUserConsent = AskForConsent();
            onFinished();
        });

    public void Initialize(string sdkKey, List<string?> unitIds, string userId, bool verboseLogging) =>
        World.Post(() =>
        {
            // Set before the event, so that a handler reading the property finds the same
            // configuration it is handed.
            Configuration = new(Rules, UserCountryDetector.GetDirectCountryCode());
            Initialized?.Invoke(Configuration);
        });

    public void Load(AdType format, string unitId) =>
        World.Post(() =>
        {
            // Added before the event, so that a handler of Loaded can ask IsReady or show at once.
            // Loading the same unit twice still allows only one showing.
            loaded.Add(unitId);
            Raise(format, SdkEventKind.Loaded, unitId);
        });

    public bool IsReady(AdType format, string unitId) => Panel != null && !showing && loaded.Contains(unitId);

    public void Show(AdType format, string unitId)
    {
        // Also guarantees the panel used below. A refusal is reported as an event with an error,
        // not thrown.
        if (!IsReady(format, unitId))
        {
            Raise(
                format,
                SdkEventKind.DisplayFailed,
                unitId,
                new ErrorInfo(ErrorCode.FullscreenAdNotReady, "No advertisement is ready.")
            );
            return;
        }
        // Used up before Displayed is raised, so the unit needs another Load before it can show
        // again.
        loaded.Remove(unitId);
        showing = true;
        Raise(format, SdkEventKind.Displayed, unitId);
        Panel!.Show(
            format == AdType.Rewarded,
            watched =>
            {
                // Cleared before the events, so that a handler can show another loaded unit
                // straight away.
                showing = false;
                // The reward comes before Hidden, so that it is known by the time the
                // advertisement counts as closed. Closing early, or any other format, raises
                // Hidden alone.
                if (watched && format == AdType.Rewarded)
                    Raise(format, SdkEventKind.ReceivedReward, unitId);
                Raise(format, SdkEventKind.Hidden, unitId);
            }
        );
    }

    // There are no banners.
    public void HideBanner(string unitId) { }

    public float GetAdaptiveBannerHeight(float width) => 0;

    void Raise(AdType format, SdkEventKind kind, string unitId, ErrorInfo? error = null) =>
        AdEvent?.Invoke(
            new SdkAdEvent(
                format,
                kind,
                unitId,
                new AdInfo(unitId, format.ToString(), BuildSettings.ProductName),
                error
            )
        );
}
