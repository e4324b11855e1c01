/*
 * Describes the device in two ways, both drawn from Device.Native: a table of attributes, which an
 * instance turns into JSON or Base64, and a user agent text shared by the whole program. The user
 * agent is built once, when the type is initialised, while the attributes are read at each
 * construction. A later ForceUpdateInfo therefore reaches new instances but not the user agent.
 */
using System.Globalization;

namespace Brindlex.Core;

/// <summary>The device as the older framework describes it.</summary>
public sealed class VornDevice(int screenWidth, int screenHeight)
{
    static INative Native => Device.Native;
    static string BuildPlatform => VornSettings.BuildPlatformAmazon ? "amazon" : Native.Platform;

    /// <summary>Sent by the older web client, and reported with the download of the reference data.</summary>
    public static string UserAgentString { get; } = BuildUserAgent();

    public Dictionary<string, string?> Attributes { get; } =
        new()
        {
            ["system_width"] = screenWidth.ToString(CultureInfo.InvariantCulture),
            ["system_height"] = screenHeight.ToString(CultureInfo.InvariantCulture),
            ["device_manufacturer"] = Native.Manufacturer,
            ["device_machine"] = Native.DeviceMachineType,
            ["system_version"] = Native.SystemVersion,
            ["build_platform"] = BuildPlatform,
        };

    public static string GetAppVersion() => VornSettings.BuildVersion;

    /// <summary>
    /// These texts count as "not known". ToJson leaves such attributes out, so a screen width of 0
    /// sends no system_width at all.
    /// </summary>
    public static bool IsValidAttribute(string? value) => value is not (null or "" or "0" or "(null)");

    public string ToJson() =>
        Json.Write(new Dictionary<string, string?>(Attributes.Filter(attribute => IsValidAttribute(attribute.Value))));

    public override string ToString() => ToJson();

    public string VsysDeviceInfoParam() => ToJson().EncodeToBase64();

    static string BuildUserAgent()
    {
        var maker = Native.Manufacturer;
        var model = Native.DeviceMachineType;
        var platform = BuildPlatform.Capitalize();
        // "en_US" becomes "enUS" here, unlike in Device.UserAgent, which keeps the underscore.
        var locale = Native.LocaleIdentifier.Replace("_", "");
        return $"{BuildSettings.ProductName}/{GetAppVersion()} (Model: {(maker + model).Replace(" ", "")}; "
            + $"System: {platform} {Native.SystemVersion}; {locale}; {maker} Build/{model}; Locale: {locale}; "
            + $"TimeOffset: {Native.LocaleTimeGMTOffsetString} ({Native.LocaleTimeZone}); Platform: {platform})";
    }
}
