/*
 * Reports settings that nothing reads, values that do not fit the way they are read, and settings
 * that are read but not written. Check gathers the keys for each Reading from the code, from
 * ReadElsewhere and from the feature flags. It then goes through the written settings, and last
 * through the keys still missing. That order matters, as a misspelt setting takes its likely
 * meaning off the missing keys.
 */
using System.Globalization;
using Brindlex.RefData;

namespace Brindlex.ContentBuild;

/// <summary>Compares the settings with those that the game's code reads, and their values with how it reads them.</summary>
static class SettingCheck
{
    /// <summary>
    /// Method is the name under which the keys are looked up in the code, Kind the wording for the
    /// messages, and Fits the test of a value.
    /// </summary>
    sealed record Reading(string Method, string Kind, Func<string, bool> Fits);

    /// <summary>
    /// The invariant culture makes the result the same on every machine. An empty value does not
    /// fit.
    /// </summary>
    static readonly Reading Whole = new(
        nameof(SettingStore.GetInt),
        "a whole number",
        value => int.TryParse(value, NumberStyles.Integer, CultureInfo.InvariantCulture, out _)
    );

    static readonly Reading Number = new(
        nameof(SettingStore.GetFloat),
        "a number",
        value => float.TryParse(value, CultureInfo.InvariantCulture, out _)
    );

    static readonly Reading Text = new(nameof(SettingStore.GetString), "a text", _ => true);

    /// <summary>
    /// Static fields are set from top to bottom, so Whole, Number and Text must stand above this
    /// and ReadElsewhere, or null would get in. The order also decides which Kind is named for a
    /// missing key with several readings. An empty list of whole numbers fits, as empty entries are
    /// dropped.
    /// </summary>
    static readonly Reading[] Readings =
    [
        Whole,
        Number,
        Text,
        new(nameof(SettingStore.GetBool), "1 for yes or 0 for no", value => value is "0" or "1"),
        new(nameof(SettingStore.GetStringArray), "a list with commas", _ => true),
        new(
            nameof(SettingStore.GetIntArray),
            "whole numbers with commas between them",
            value => value.Split(',', StringSplitOptions.RemoveEmptyEntries).All(Whole.Fits)
        ),
    ];

    /// <summary>Read by the server or by the older framework, which are built after the content.</summary>
    static readonly (string Key, Reading Reading)[] ReadElsewhere =
    [
        ("league.id", Text),
        ("league.percent_promoted", Whole),
        ("league.percent_demoted", Whole),
        ("leaderboards.most_points_a_match", Whole),
        ("leaderboards.most_event_points_a_match", Whole),
        ("leaderboards.most_coins_a_match", Whole),
        ("mystery", Text),
        ("residents.bet_rise_a_league", Number),
        ("residents.themed_bet_rise_a_league", Number),
        ("till.starting_credit", Whole),
        ("till.daily_credit", Whole),
        ("till.most_credit", Whole),
        ("vip.invitation_spend.*", Whole),
    ];

    public static void Check(PackingJob job, CodeStrings code, List<AuthoredRecord> settings)
    {
        var flags = Feature.All().Select(flag => Feature.Prefix + flag).ToList();
        // A flag needs no call with its name in the code: all of them count as read by GetBool.
        var read = Readings.ToDictionary(
            reading => reading,
            reading => new KeyPatterns([
                .. code.GivenTo(typeof(SettingStore), reading.Method),
                .. ReadElsewhere.Where(other => other.Reading == reading).Select(other => other.Key),
                .. reading.Method == nameof(SettingStore.GetBool) ? flags : [],
            ])
        );
        // The code asks whether these exist, so they may be absent, and one that is written is not
        // refused for having no reading.
        var optional = new KeyPatterns([
            .. code.GivenTo(typeof(SettingStore), nameof(SettingStore.ContainsKey)),
            .. code.GivenTo(typeof(SettingStore), nameof(SettingStore.Exists)),
            .. flags.Select(flag => flag + Feature.EndDateSuffix),
        ]);
        var whole = read.Values.SelectMany(keys => keys.Whole).ToHashSet();
        // Only whole keys can be missing, as a pattern such as "vip.invitation_spend.*" does not
        // tell which endings are needed.
        var missing = whole.Except(optional.Whole).Except(settings.Select(setting => setting.Reference)).ToHashSet();

        foreach (var setting in settings)
        {
            var key = setting.Reference;
            // A key written whole in the code is judged only by the readings that name it. Any
            // other goes by the patterns: "vip.invitation_spend.3" fits "vip.invitation_spend.*"
            // and must be a whole number.
            var readings = Readings
                .Where(reading => whole.Contains(key) ? read[reading].Whole.Contains(key) : read[reading].Match(key))
                .ToList();
            var value = setting.Fields["value"]?.ToString() ?? "";
            if (readings.Count == 0 && !optional.Match(key))
            {
                // A misspelt key is unknown and leaves another one missing, which is one mistake.
                var meant = Hint.Nearest(key, missing);
                // Taken off here, or the loop at the end would report the same slip again as a
                // missing setting.
                missing.Remove(meant ?? "");
                job.Mistake(
                    setting.File,
                    setting.Line,
                    $"The game reads no setting \"{key}\".{Hint.For(key, meant == null ? whole : [meant])}"
                );
            }
            // Of a key that is only partly written in the code, the readings may be meant for different endings.
            else if (readings.Count > 0 && !(whole.Contains(key) ? readings.All(Fits) : readings.Exists(Fits)))
                job.Mistake(
                    setting.File,
                    setting.Line,
                    $"\"{key}\" must be {readings.Find(reading => !Fits(reading))!.Kind}, not \"{value}\"."
                );

            bool Fits(Reading reading) => reading.Fits(value);
        }
        foreach (var key in missing.Order())
        {
            // First finds one in any case, as each missing key comes from the Whole of some
            // reading.
            var kind = Readings.First(reading => read[reading].Whole.Contains(key)).Kind;
            // At least one setting must be written, as the place of the message is taken from it.
            var place = KeyPatterns.Neighbour(key, settings);
            job.Mistake(place.File, place.Line, $"The game needs a setting \"{key}\". Add it here: {kind}, in quotes.");
        }
    }
}
