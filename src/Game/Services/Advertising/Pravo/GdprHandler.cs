/*
 * Works out the consent status from the service's configuration, its consent flag and a stored
 * note that the player was asked. GetConsentIfApplicable opens the service's consent flow if that
 * status calls for it; PassAnswerOn then sets the note, reads the status again and hands it on.
 */
namespace Brindlex.Services.Pravo;

public enum ConsentStatus
{
    NotRequired,
    Unknown,
    NotConsented,
    Consented,
}

/// <summary>Asks for consent to personalised advertising where the rules demand it. Who has declined is not asked again.</summary>
public static class GdprHandler
{
    /// <summary>
    /// Under another name the note would not be found, and players who declined would count as
    /// never asked.
    /// </summary>
    const string RequestedKey = "com_vorn_pravo_requested_gdpr";

    public static bool RequestedGdprConsent
    {
        get => Preferences.GetInt(RequestedKey) == 1;
        set => Preferences.Set(RequestedKey, value ? 1 : 0);
    }

    public static bool AllowsPersonalizedAds() =>
        GetCurrentGdprStatus() is ConsentStatus.NotRequired or ConsentStatus.Consented;

    public static ConsentStatus GetCurrentGdprStatus()
    {
        try
        {
            // Where consent applies but is not given, the stored note alone decides: 1 gives
            // NotConsented, 0 gives Unknown.
            return Ads.Sdk.Configuration.ConsentDialogState switch
            {
                ConsentDialogState.DoesNotApply => ConsentStatus.NotRequired,
                ConsentDialogState.Applies when Ads.Sdk.HasUserConsent => ConsentStatus.Consented,
                ConsentDialogState.Applies when RequestedGdprConsent => ConsentStatus.NotConsented,
                _ => ConsentStatus.Unknown,
            };
        }
        catch (Exception error)
        {
            Log.Warning("The consent could not be read: " + error.Message);
            return ConsentStatus.Unknown;
        }
    }

    /// <param name="onConsentUpdated">Called only if the player was asked.</param>
    public static void GetConsentIfApplicable(
        bool showForPreviouslyNotConsented = false,
        Action<ConsentStatus>? onConsentUpdated = null
    )
    {
        var status = GetCurrentGdprStatus();
        if (status == ConsentStatus.Unknown || status == ConsentStatus.NotConsented && showForPreviouslyNotConsented)
            Ads.Sdk.ShowConsentFlowForExistingUser(() => PassAnswerOn(onConsentUpdated));
    }

    static void PassAnswerOn(Action<ConsentStatus>? onConsentUpdated)
    {
        // Has to precede the reading of the status, or a refusal would come out as Unknown and not
        // be written to the service.
        RequestedGdprConsent = true;
        var status = GetCurrentGdprStatus();
        onConsentUpdated?.Invoke(status);
        if (status is ConsentStatus.Consented or ConsentStatus.NotConsented)
            Ads.Sdk.HasUserConsent = status == ConsentStatus.Consented;
    }
}
