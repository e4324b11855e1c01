namespace Brindlex.Social;

public static class GDPRComplianceHelper
{
    /// <summary>Whether the rules on personal data are in force in the player's country.</summary>
    public static bool DoesUserComplyWithGDPR()
    {
        var key = "country_complies_with_gdpr." + UserCountryDetector.SavedUserCountryCode;
        return SettingStore.Exists(key) && SettingStore.GetInt(key) >= 0;
    }
}
