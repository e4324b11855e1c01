/*
 * Reads the facts of the computer that Device and VornDevice put into user agents and device
 * descriptions. The constructor calls ForceUpdateInfo, which asks the system for each changeable
 * fact and stores it in a property; the values then stay as they are until it is called again. The
 * device id comes from a file in the data folder, so a first construction may also write to disk.
 */
using System.Globalization;
using System.Runtime.InteropServices;

namespace Brindlex.Core;

/// <summary>The facts of a desktop computer. It has no advertising id and no package signature.</summary>
public sealed class NativeDesktop : INative
{
    const string IdentifierFile = "device-id";

    public NativeDesktop() => ForceUpdateInfo();

    /// <summary>That edition is the phone build in an emulator, which this program never is.</summary>
    public static bool IsGooglePlayForPC => false;

    public string Platform { get; } =
        OperatingSystem.IsWindows() ? "windows"
        : OperatingSystem.IsMacOS() ? "macos"
        : "linux";
    public string SystemName { get; private set; } = "";
    public string SystemVersion { get; private set; } = "";
    public string DeviceMachineType { get; private set; } = "";
    public string JailBroken => "false";
    public string AnalyticsReference => "0";
    public string LocaleIdentifier { get; private set; } = "";
    public string LocaleTimeZone { get; private set; } = "";
    public string LocaleTimeGMTOffsetString { get; private set; } = "";
    public string Manufacturer => "desktop";
    public IReadOnlyDictionary<string, string> Identifiers { get; private set; } = new Dictionary<string, string>();

    public void ForceUpdateInfo()
    {
        SystemName = RuntimeInformation.OSDescription;
        SystemVersion = System.Environment.OSVersion.Version.ToString();
        DeviceMachineType = RuntimeInformation.OSArchitecture.ToString();
        LocaleIdentifier = Locale();
        LocaleTimeZone = TimeZoneInfo.Local.Id;
        // The base offset leaves out daylight saving and is negative west of Greenwich: three and
        // a half hours behind gives "-12600".
        LocaleTimeGMTOffsetString = TimeZoneInfo.Local.BaseUtcOffset.TotalSeconds.ToString(
            CultureInfo.InvariantCulture
        );
        // A new dictionary replaces the old one, so whoever kept the earlier reference does not
        // see the change.
        Identifiers = new Dictionary<string, string> { ["device_id"] = DeviceId() };
    }

    /// <summary>
    /// The callback gets a copy of the dictionary, and gets it before this method returns.
    /// </summary>
    public void FetchAsyncIdentifiersIfNecessary(Action<Dictionary<string, object>>? onIdentifiersFetched) =>
        onIdentifiersFetched.SafeInvoke(Identifiers.ToDictionary(entry => entry.Key, object (entry) => entry.Value));

    /// <summary>Made once; it outlives a wipe of the player's data.</summary>
    static string DeviceId()
    {
        var file = DataFolder.File(IdentifierFile);
        // A file whose text is no GUID counts as missing: a new id overwrites it, and the device
        // is then a new one to the servers.
        if (File.Exists(file) && Guid.TryParse(File.ReadAllText(file), out var known))
            return known.ToString();
        var made = Guid.NewGuid().ToString();
        DataFolder.Write(file, HTTP.ToByteArray(made));
        return made;
    }

    // The program itself runs without cultures, so the system has to be asked.
    static string Locale()
    {
        if (OperatingSystem.IsWindows())
        {
            var name = new char[85];
            // The returned length counts the closing null character, so "en-US" gives 6 and five
            // characters are kept, as "en_US". Zero means failure and 1 an empty name; both go on
            // to the variables below.
            if (GetUserDefaultLocaleName(name, name.Length) is > 1 and var length)
                return new string(name, 0, length - 1).Replace('-', '_');
        }
        // LC_ALL comes first because it overrides LANG. "de_DE.UTF-8" is cut to "de_DE"; "C" fails
        // on its length and "POSIX" on its name, as neither names a language.
        foreach (var variable in (string[])["LC_ALL", "LANG"])
            if (
                System.Environment.GetEnvironmentVariable(variable)?.Split('.')[0]
                is { Length: > 1 } locale
                    and not "POSIX"
            )
                return locale;
        return "en_US";
    }

    [DllImport("kernel32", CharSet = CharSet.Unicode)]
    static extern int GetUserDefaultLocaleName([Out] char[] name, int length);
}
