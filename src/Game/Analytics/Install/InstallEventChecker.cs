/*
 * Decides whether the install record is still due: the library's install logs must be on, and
 * MarkInstall must not have run.
 */
namespace Brindlex.Analytics;

static class InstallEventChecker
{
    const string INSTALL_FLAG_PREF = Cormet.PREFS_PREFIX + "_install_flag";

    public static bool ShouldSendInstallLog =>
        Preferences.GetInt(INSTALL_FLAG_PREF) == 0 && AutomaticEventConfig.InstallLogEnabled;

    public static void MarkInstall() => Preferences.Set(INSTALL_FLAG_PREF, 1);
}
