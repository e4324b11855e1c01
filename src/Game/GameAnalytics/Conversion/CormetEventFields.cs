using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

/// <summary>How the converters read an event. A value of another type is a <see cref="FormatException"/>.</summary>
static class CormetEventFields
{
    public static string? Text(this CormetEvent happened, string key) =>
        happened.GetValueOrDefault(key) == null ? null : happened.Exactly<string>(key);

    public static T Exactly<T>(this CormetEvent happened, string key) =>
        happened.GetValueOrDefault(key) is T value
            ? value
            : throw new FormatException($"{key} is no {typeof(T).Name}.");

    public static T Named<T>(this CormetEvent happened, string key)
        where T : struct, Enum =>
        Enum.TryParse<T>(happened.Text(key)?.Replace("_", ""), ignoreCase: true, out var value) && Enum.IsDefined(value)
            ? value
            : throw new FormatException($"{key} names no {typeof(T).Name}.");

    /// <summary>Gives the record a field under the collector's name for it, if the event has the field.</summary>
    public static BaseEvent Rename(this BaseEvent record, CormetEvent happened, string key, string newKey) =>
        happened.TryGetValue(key, out var value) ? record.AddEventData(newKey, value) : record;
}
