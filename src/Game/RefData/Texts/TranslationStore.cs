using System.Globalization;

namespace Brindlex.RefData;

/// <summary>All texts that the player reads. A key with numbered variants ("cheer.0", "cheer.1") is asked for as "cheer".</summary>
public abstract class TranslationStore : ReferenceStore<Translation>
{
    const string LastVariantKey = "last_variant.";

    /// <summary>Fills the store from the saved document alone, for the texts that are shown before the other stores load.</summary>
    public static void StaleLoad() =>
        AddFromList(ReferenceDataStore.ParseSaved(only: typeof(Translation)).All<Translation>());

    /// <summary>The same from the shipped copy, for when the data folder cannot be used.</summary>
    public static void LoadShipped() =>
        AddFromList(ReferenceData.Parse(Shipped.Bytes("refData.json"), only: typeof(Translation)).All<Translation>());

    /// <summary>A key without a text shows as itself; a text that does not fit its arguments is reported and shows as nothing.</summary>
    public static string GetTranslation(string key, params object?[]? args)
    {
        if (ContainsKey(key + ".0"))
            key = GetRandomTranslationKey(key);
        var text = Get(key)?.Value ?? key;
        if (args is not { Length: > 0 })
            return text;
        try
        {
            return string.Format(
                CultureInfo.InvariantCulture,
                text,
                Array.ConvertAll(args, arg => arg is string word ? TextFormatter.Isolate(word) : arg)
            );
        }
        catch (FormatException error)
        {
            Log.Exception(
                "TranslationException",
                $"{error.Message}\nkey: {key} translation: {text}\nargs: {string.Join(", ", args)}"
            );
            return "";
        }
    }

    /// <summary>Any variant but the one chosen last, also if that was before the game was closed.</summary>
    public static string GetRandomTranslationKey(string baseKey)
    {
        var count = 0;
        while (ContainsKey($"{baseKey}.{count}"))
            count++;
        if (count < 2)
            return baseKey + ".0";
        var last = ZPlayerPrefs.GetInt(LastVariantKey + baseKey, -1);
        var chosen =
            last >= 0 && last < count ? Tollver.ChooseFromListWhileExcluding(last, count) : Tollver.Rand.Next(count);
        ZPlayerPrefs.SetInt(LastVariantKey + baseKey, chosen);
        return $"{baseKey}.{chosen}";
    }

    public static bool HasTranslation(string key) => ContainsKey(key) || ContainsKey(key + ".0");

    public static void Add(string key, string value) => Add(new Translation { Reference = key, Value = value });
}
