/*
 * Setup puts the invariant culture in force, and the two override methods replace it on the
 * calling thread and store the chosen name in Preferences. Both go through TryParseCulture, which
 * decides whether a name may take effect.
 */
using System.Globalization;

namespace Brindlex.Services;

/// <summary>Makes numbers and dates look the same on every device. The overrides are for developers and last for one run.</summary>
public static class CultureManager
{
    const string DEBUG_CULTURE_OVERRIDE_KEY = "culture_override";
    const string DEBUG_CULTURE_UI_OVERRIDE_KEY = "culture_ui_override";

    public static void Setup()
    {
        // This reaches only the current thread, so the defaults below are needed for threads that
        // set no culture of their own.
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture =
            CultureInfo.InvariantCulture;
    }

    public static CultureInfo SetCultureOverride(string? name)
    {
        // An unknown name returns the invariant culture, but leaves the current culture and the
        // stored preference as they were.
        if (!TryParseCulture(name, out var culture))
            return culture;
        Preferences.Set(DEBUG_CULTURE_OVERRIDE_KEY, culture.Name);
        return CultureInfo.CurrentCulture = culture;
    }

    public static CultureInfo SetCultureUIOverride(string? name)
    {
        if (!TryParseCulture(name, out var culture))
            return culture;
        Preferences.Set(DEBUG_CULTURE_UI_OVERRIDE_KEY, culture.Name);
        return CultureInfo.CurrentUICulture = culture;
    }

    static bool TryParseCulture(string? name, out CultureInfo culture)
    {
        // Set first, so that an empty name succeeds with the invariant culture and a failed lookup
        // still has a value to return.
        culture = CultureInfo.InvariantCulture;
        if (string.IsNullOrEmpty(name))
            return true;
        try
        {
            // Without predefinedOnly, a well-formed but invented name could yield a made-up
            // culture instead of the exception that is caught below.
            culture = CultureInfo.GetCultureInfo(name, predefinedOnly: true);
            return true;
        }
        catch (CultureNotFoundException)
        {
            return false;
        }
    }
}
