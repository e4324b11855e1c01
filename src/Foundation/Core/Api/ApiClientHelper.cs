using System.Text.Json;

namespace Brindlex.Core;

public static class ApiClientHelper
{
    const string HeaderSigns = "_ :;.,/\"'?!(){}[]@<>=-+*#$&`|~^%";

    /// <summary>Accented letters lose their accents; all else that a header cannot carry disappears.</summary>
    public static string SanitizeHeaderValue(object? value) =>
        string.Concat(
            $"{value}"
                .Map(Accents.PlainLetter)
                .Filter(sign => char.IsAsciiLetterOrDigit(sign) || HeaderSigns.Contains(sign))
        );

    /// <summary>The members of an object as a query string with its "?"; lists are joined with commas, nulls left out.</summary>
    public static string CreateGetArguments(JsonElement data)
    {
        var members = data.EnumerateObject().Filter(member => member.Value.ValueKind != JsonValueKind.Null);
        return members.IsEmpty()
            ? ""
            : "?" + HTTP.Encode(members.Map(member => KeyValuePair.Create(member.Name, TextOf(member.Value))));
    }

    static string TextOf(JsonElement value) =>
        value.ValueKind == JsonValueKind.Array
            ? string.Join(',', value.EnumerateArray().Map(TextOf))
            : value.ToString();
}
