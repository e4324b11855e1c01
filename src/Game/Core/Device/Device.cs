namespace Brindlex.Core;

/// <summary>The device, for those who talk to servers about it.</summary>
public static class Device
{
    public static INative Native { get; } = new NativeDesktop();
    public static IReadOnlyDictionary<string, string> Identifiers => Native.Identifiers;

    /// <summary>Sent with every request, and chooses variants of the reference data.</summary>
    public static string UserAgent { get; } =
        $"{BuildSettings.ProductName}/{BuildSettings.Version} (Model: {Native.SystemVersion}; System: {Native.SystemName}; " +
        $"Locale: {Native.LocaleIdentifier}; TimeOffset: {Native.LocaleTimeGMTOffsetString} ({Native.LocaleTimeZone}); " +
        $"Platform: {Native.Platform}/{Native.Manufacturer}/{Native.DeviceMachineType}; Jailbroken: {Native.JailBroken})";
}
