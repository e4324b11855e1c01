namespace Brindlex.Core;

/// <summary>What the operating system tells about the device.</summary>
public interface INative
{
    string Platform { get; }
    string SystemName { get; }
    string SystemVersion { get; }
    string DeviceMachineType { get; }
    string JailBroken { get; }
    string AnalyticsReference { get; }

    /// <summary>Language and region, joined by "_": "en_US".</summary>
    string LocaleIdentifier { get; }
    string LocaleTimeZone { get; }

    /// <summary>Seconds ahead of universal time, without daylight saving.</summary>
    string LocaleTimeGMTOffsetString { get; }
    string Manufacturer { get; }
    IReadOnlyDictionary<string, string> Identifiers { get; }

    /// <summary>Hands over all identifiers, at once or later.</summary>
    void FetchAsyncIdentifiersIfNecessary(Action<Dictionary<string, object>>? onIdentifiersFetched);

    /// <summary>Reads all facts again.</summary>
    void ForceUpdateInfo();
}
