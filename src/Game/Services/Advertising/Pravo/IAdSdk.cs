namespace Brindlex.Services.Pravo;

/// <summary>What the library needs of a mediation service. Its events may come on any thread.</summary>
public interface IAdSdk
{
    event Action<AdsSdkConfiguration>? Initialized;
    event Action<SdkAdEvent>? AdEvent;

    string Version { get; }

    /// <summary>Its consent state is unknown until the service is initialised.</summary>
    AdsSdkConfiguration Configuration { get; }
    bool HasUserConsent { get; set; }
    bool DoNotSell { get; set; }

    /// <param name="onFinished">Also called when the flow has failed.</param>
    void ShowConsentFlowForExistingUser(Action onFinished);

    void Initialize(string sdkKey, List<string?> unitIds, string userId, bool verboseLogging);

    /// <summary>Must bear being asked for a unit that is loaded already.</summary>
    void Load(AdType format, string unitId);
    bool IsReady(AdType format, string unitId);
    void Show(AdType format, string unitId);
    void HideBanner(string unitId);
    float GetAdaptiveBannerHeight(float width);
}

public enum ConsentDialogState
{
    Unknown,
    Applies,
    DoesNotApply,
}

public sealed record AdsSdkConfiguration(ConsentDialogState ConsentDialogState = default, string? CountryCode = null);

public enum SdkEventKind
{
    Loaded,
    LoadFailed,
    Displayed,
    DisplayFailed,
    Clicked,
    Hidden,
    ReceivedReward,
    RevenuePaid,
}

/// <param name="Error">Given with the two failures.</param>
public sealed record SdkAdEvent(AdType Format, SdkEventKind Kind, string UnitId, AdInfo Ad, ErrorInfo? Error = null);
