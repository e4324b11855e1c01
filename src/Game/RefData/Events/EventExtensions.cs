namespace Brindlex.RefData;

/// <summary>The symbol of an event, and the names under which analytics know it.</summary>
public static class EventExtensions
{
    /// <summary>The picture of the event's points; while its bundle has none, that of its kind or else a star. Null for an event without art.</summary>
    public static string? Icon(this Event? timed) =>
        string.IsNullOrEmpty(timed?.AssetBundleName)
            ? null
            : StageExtensions.BundlePicture(timed.AssetBundleName, "icon")
                ?? StageExtensions.ShippedPicture($"events/{timed.TargetModel.Underscore()}/default_icon")
                ?? "star";

    public static string? LoggingReference(this Event? timed) =>
        timed == null ? null : $"event_{timed.Reference}_{Tollver.StringFromDate(timed.Start, "yyMM")}";

    public static string? ClassLoggingReference(this Event? timed) =>
        timed?.TargetModel switch
        {
            Event.JOURNEY_COLLECTION_MODEL => "collection_event",
            Event.STAGE_MODEL => "themed_event",
            _ => null,
        };
}
