namespace Brindlex.Core;

/// <summary>The device, for those who talk to servers about it.</summary>
public static class Device
{
    public static INative Native { get; } = new NativeDesktop();
    public static IReadOnlyDictionary<string, string> Identifiers => Native.Identifiers;

    /// <summary>Sent with every request, and chooses variants of the reference data.</summary>
    public static string UserAgent { get; } =
        $"{BuildSettings.ProductName}/{BuildSettings.Version} (Model: {Native.SystemVersion}; System: {Native.SystemName}; "
        + $"Locale: {Native.LocaleIdentifier}; TimeOffset: {Native.LocaleTimeGMTOffsetString} ({Native.LocaleTimeZone}); "
        + $"Platform: {Native.Platform}/{Native.Manufacturer}/{Native.DeviceMachineType}; Jailbroken: {Native.JailBroken})";

    /// <summary>The REST services are also told the model.</summary>
    public static string ServicesUserAgent { get; } = $"{UserAgent[..^1]}; Device Model: {Native.DeviceMachineType})";

    /// <summary>The identifiers, then the system and its screen, as a JSON object.</summary>
    public static string AuthInfo(int screenWidth, int screenHeight) =>
        Json.Write(
            new Dictionary<string, string>(Identifiers)
            {
                ["platform"] = Native.Platform,
                ["system_version"] = Native.SystemVersion,
                ["system_os"] = Native.SystemName,
                ["device_version"] = Native.DeviceMachineType,
                ["device_manufacturer"] = Native.Manufacturer,
                ["system_width"] = $"{screenWidth}",
                ["system_height"] = $"{screenHeight}",
            }
        );
}
