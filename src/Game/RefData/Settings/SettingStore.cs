using System.Globalization;

namespace Brindlex.RefData;

/// <summary>Every tunable number, switch and list. There are no defaults: a key that the reference data lacks is an error.</summary>
public abstract class SettingStore : ReferenceStore<Setting>
{
    /// <summary>A setting without a value reads as the empty text.</summary>
    public static string GetString(string key) => ValueOf(key) ?? "";

    public static bool GetBool(string key) => ValueOf(key) == "1";

    public static int GetInt(string key) => Convert.ToInt32(ValueOf(key), CultureInfo.InvariantCulture);

    public static float GetFloat(string key) => Convert.ToSingle(ValueOf(key), CultureInfo.InvariantCulture);

    public static string[] GetStringArray(string key) =>
        GetString(key).Split(',', StringSplitOptions.RemoveEmptyEntries);

    public static int[] GetIntArray(string key) =>
        Array.ConvertAll(GetStringArray(key), part => int.Parse(part, CultureInfo.InvariantCulture));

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

    static string? ValueOf(string key) => Require(key).Value;
}
