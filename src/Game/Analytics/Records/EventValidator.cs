/*
 * Checks record fields and reads entries back as text or numbers. Each check returns its result
 * through RecordCheck, which on failure also adds the rule's name to the given LogValidation, so
 * checks can be chained with && and still leave a trace.
 */
using System.Globalization;

namespace Brindlex.Analytics;

/// <summary>The rules for a record's fields. One that fails says so in the record's validation.</summary>
public static class EventValidator
{
    /// <summary>
    /// The chain stops at the first failure, so at most one field is reported, followed by this
    /// method's own message. A level of -1 gives "ValidatePositiveNumber deemed log invalid,
    /// IsBaseValid deemed log invalid"; a missing user or state gives only the second.
    /// </summary>
    public static bool IsBaseValid(BaseEvent record)
    {
        var validation = record.LogValidation;
        var passed =
            record.User?.State is { } state
            && ValidatePositiveNumber(state.Level, validation)
            && ValidatePositiveNumber(state.SoftCurrency, validation)
            && ValidatePositiveNumber(state.HardCurrency, validation)
            && ValidatePositiveNumber(state.Xp, validation)
            && ValidateEventTypeOrName(record.Type, validation)
            && ValidateEventTypeOrName(record.Name, validation);
        return RecordCheck(passed, nameof(IsBaseValid), validation);
    }

    /// <summary>Zero passes too.</summary>
    public static bool ValidatePositiveNumber(double value, LogValidation validation) =>
        RecordCheck(value >= 0, nameof(ValidatePositiveNumber), validation);

    public static bool ValidateStringNotEmpty(string? text, LogValidation validation) =>
        RecordCheck(!string.IsNullOrEmpty(text), nameof(ValidateStringNotEmpty), validation);

    /// <summary>
    /// Allows lower-case ASCII letters, digits and inner underscores: "join_experiment" passes,
    /// "_join" and "Join" fail. Empty text stops at the first check and adds only that message.
    /// </summary>
    public static bool ValidateEventTypeOrName(string? text, LogValidation validation) =>
        ValidateStringNotEmpty(text, validation)
        && RecordCheck(
            text is [not '_', ..] and [.., not '_']
                && text.All(letter => IsLowerAlpha(letter) || IsNumbericalDigit(letter) || letter == '_'),
            nameof(ValidateEventTypeOrName),
            validation
        );

    /// <summary>"en", "en-US" or "pt_br".</summary>
    public static bool ValidateLanguage(string? text, LogValidation validation)
    {
        // Drops the separator so that one letter test covers both forms: "en-US" becomes "enUS".
        // Any other length gives null, which fails below.
        var letters =
            text is [_, _, '-' or '_', _, _] ? text.Remove(2, 1)
            : text?.Length == 2 ? text
            : null;
        return RecordCheck(letters?.All(IsAlpha) == true, nameof(ValidateLanguage), validation);
    }

    public static bool IsAlpha(char letter) => IsLowerAlpha(letter) || IsUpperAlpha(letter);

    public static bool IsLowerAlpha(char letter) => char.IsAsciiLetterLower(letter);

    public static bool IsUpperAlpha(char letter) => char.IsAsciiLetterUpper(letter);

    public static bool IsNumbericalDigit(char letter) => char.IsAsciiDigit(letter);

    /// <summary>
    /// A missing info, key or value gives an empty text. The invariant culture keeps 1.5 as "1.5"
    /// on every device.
    /// </summary>
    public static string AsString(EventInfo? info, string key) =>
        Convert.ToString(info?.GetKey(key), CultureInfo.InvariantCulture) ?? "";

    /// <returns>-1 when it is missing, 0 when it is no number.</returns>
    public static int AsInt(EventInfo? info, string key) => AsNumber(info, key, missing: -1);

    /// <inheritdoc cref="AsInt"/>
    public static double AsDouble(EventInfo? info, string key) => AsNumber(info, key, missing: -1.0);

    internal static bool RecordCheck(bool passed, string check, LogValidation validation)
    {
        if (!passed)
            validation.AddClientErrorMessage(check + " deemed log invalid");
        return passed;
    }

    static T AsNumber<T>(EventInfo? info, string key, T missing)
        where T : struct, IParsable<T>
    {
        if (info?.GetKey(key) == null)
            return missing;
        // A failed TryParse leaves number at its default, so AsInt on "1.5" logs a warning and
        // returns 0.
        if (!T.TryParse(AsString(info, key), CultureInfo.InvariantCulture, out var number))
            Logger.Warning("Error parsing data: " + key);
        return number;
    }
}
