using System.Globalization;

namespace Brindlex.RefData;

/// <summary>
/// Every tunable number, switch and list. There are no defaults in the code: a key that the reference data lacks is an
/// error. But where only the server's document is at fault, the shipped value takes its place, so that no screen fails.
/// </summary>
public abstract class SettingStore : ReferenceStore<Setting>
{
    /// <summary>A setting without a value reads as the empty text.</summary>
    public static string GetString(string key) => Read(key, static value => value ?? "");

    public static bool GetBool(string key) => Read(key, static value => value == "1");

    public static int GetInt(string key) =>
        Read(key, static value => Convert.ToInt32(value, CultureInfo.InvariantCulture));

    public static float GetFloat(string key) =>
        Read(key, static value => Convert.ToSingle(value, CultureInfo.InvariantCulture));

    public static string[] GetStringArray(string key) => Read(key, Split);

    public static int[] GetIntArray(string key) =>
        Read(
            key,
            static value => Array.ConvertAll(Split(value), part => int.Parse(part, CultureInfo.InvariantCulture))
        );

    /// <summary>Overrides a setting in memory until the store is loaded again.</summary>
    public static void Set(string key, object value) =>
        Set(
            new Setting
            {
                Reference = key,
                Value = Convert.ToString(value, CultureInfo.InvariantCulture),
                ValueType = "string",
            }
        );

    /// <summary>The names of the flags; one with an end date comes twice.</summary>
    public static List<string> AllFeatures() =>
        AllKeys().Filter(key => key.Contains(Feature.Prefix)).Map(key => key.Split('.')[1]);

    static T Read<T>(string key, Func<string?, T> convert)
    {
        try
        {
            return convert(Require(key).Value);
        }
        catch (Exception error)
            when (error is KeyNotFoundException or FormatException or OverflowException
                && ShippedSetting(key) is { } shipped
                && shipped.Value != Get(key)?.Value
            )
        {
            Log.Exception(
                "SettingException",
                $"{key} is '{Get(key)?.Value}', and now '{shipped.Value}': {error.Message}"
            );
            Set(shipped);
            return convert(shipped.Value);
        }
    }

    static Setting? ShippedSetting(string key) =>
        ReferenceData
            .Parse(Shipped.Bytes("refData.json"), only: typeof(Setting))
            .All<Setting>()
            .Find(setting => setting.Reference == key);

    static string[] Split(string? list) => (list ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries);
}
