namespace Brindlex.Analytics;

/// <summary>Whether the library reports an installation by itself. Once it has been off, it stays off.</summary>
public sealed class AutomaticEventConfig(bool enableInstallLogs)
{
    const string INSTALL_LOGS_ENABLED_PREF = Cormet.PREFS_PREFIX + "install_logs_enabled";

    public static bool InstallLogEnabled => Preferences.GetInt(INSTALL_LOGS_ENABLED_PREF) == 1;

    public void ApplyConfig()
    {
        if (!Preferences.Has(INSTALL_LOGS_ENABLED_PREF) || InstallLogEnabled && !enableInstallLogs)
            Preferences.Set(INSTALL_LOGS_ENABLED_PREF, enableInstallLogs ? 1 : 0);
    }
}
