/*
 * Describes the device inside a record: its ids, memory, graphics card, platform and kind.
 * Platform and kind are required by the constructor, while the rest is set by initializers and
 * cannot change afterwards.
 */
namespace Brindlex.Analytics;

public enum PlatformName
{
    /// <summary>
    /// The names are written in lower case, so Iphone becomes "iphone"; a new name must suit
    /// whoever reads the records.
    /// </summary>
    Android,
    Iphone,
    Ipad,
    Amazon,
    Facebook,
    Editor,
}

public enum DeviceType
{
    Handheld,
    Desktop,
}

public sealed record Device(PlatformName Platform, DeviceType DeviceType) : IRecordPart
{
    /// <summary>
    /// Ids that the platform does not offer stay null.
    /// </summary>
    public string? Adid { get; init; }
    public string? Idfa { get; init; }
    public string? Ifv { get; init; }
    public string? AndroidId { get; init; }
    public string? UserAgent { get; init; }
    public string? DeviceId { get; init; }
    public long MemorySizeMegabytes { get; init; }

    /// <summary>-1 when it is not known.</summary>
    public long MemoryUsedByAppMegabytes { get; init; }
    public string? GraphicsCardName { get; init; }

    /// <summary>
    /// No field is optional here: each one goes through Always, even when it is null or -1.
    /// </summary>
    void IRecordPart.Write(RecordWriter writer) =>
        writer
            .Always("adid", Adid)
            .Always("idfa", Idfa)
            .Always("ifv", Ifv)
            .Always("android_id", AndroidId)
            .Always("user_agent", UserAgent)
            .Always("device_id", DeviceId)
            .Always("memory_size_megabytes", MemorySizeMegabytes)
            .Always("memory_used_by_app_megabytes", MemoryUsedByAppMegabytes)
            .Always("graphics_card_name", GraphicsCardName)
            .Always("platform", Platform.ToString().ToLowerInvariant())
            .Always("type", DeviceType.ToString().ToLowerInvariant());
}
