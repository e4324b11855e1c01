/*
 * Reads the country from the locale identifier and stores it on request.
 */
namespace Brindlex.App;

/// <summary>Keeps the country of the device's locale in the player's data.</summary>
public static class UserCountryDetector
{
    static readonly StringUserData UserCountryCodeData = new(UserDataStore.COUNTRY_CODE, "fake_country");

    public static string SavedUserCountryCode => UserCountryCodeData.Get();

    /// <summary>
    /// Takes the second part between underscores: "en_US" gives "US", while "en" has none and gives
    /// an empty text.
    /// </summary>
    public static string GetDirectCountryCode() =>
        Device.Native.LocaleIdentifier.Split('_', StringSplitOptions.RemoveEmptyEntries) is [_, var country, ..]
            ? country
            : "";

    public static void SaveCountryCodeIfApplicable() => UserCountryCodeData.Set(GetDirectCountryCode());
}
