/*
 * Keeps a sign-in in either of two stores, with the token protected in both. Save and LoadFromJson
 * use a JSON file, SaveToPlayerPrefs and LoadFromPlayerPrefs one preference per property, and
 * neither pair updates the other's copy. Both loads meet in Read, which is given a lookup by
 * property name. The property names are thus the stored keys, and renaming one cuts off what was
 * saved under it.
 */
namespace Brindlex.Core;

/// <summary>A sign-in as the older framework keeps it on the device, in a file or in the preferences.</summary>
public sealed class VornCredential
{
    const string Preference = "VornCredential";

    public string? Provider { get; set; }
    public string? Identifier { get; set; }
    public string? Token { get; set; }
    public string? UserId { get; set; }

    /// <summary>
    /// The Token property holds the plain form; both saves write this one instead, and Read turns
    /// it back with Reveal.
    /// </summary>
    string? ProtectedToken => Token == null ? null : ProtectedText.Protect(Token);

    public static string FilePath() => DataFolder.File("VsysCredential.px2");

    /// <summary>
    /// Gives an empty credential, not null, when the file is missing, is not valid JSON or lacks a
    /// token or user id.
    /// </summary>
    public static VornCredential Load() => LoadFromJson() ?? new();

    public static VornCredential? LoadFromJson() =>
        ParseJSON(JSONHelper.Parse<Dictionary<string, object?>>(VornFile.ReadAllText(FilePath())));

    /// <summary>
    /// Token and UserId are required, while Provider and Identifier may be absent and are then
    /// null. The token is expected in its protected form, as Save writes it.
    /// </summary>
    public static VornCredential? ParseJSON(Dictionary<string, object?>? members) =>
        members.ContainsKeyAndValueNotNull(nameof(Token)) && members.ContainsKeyAndValueNotNull(nameof(UserId))
            ? Read(name => members.AsString(name))
            : null;

    public static VornCredential? LoadFromPlayerPrefs() =>
        Preferences.Has(Preference + nameof(UserId)) && Preferences.Has(Preference + nameof(Token))
            ? Read(name => Preferences.GetText(Preference + name))
            : null;

    public void Save() =>
        VornFile.WriteAllText(
            FilePath(),
            Json.Write(
                new
                {
                    Provider,
                    Identifier,
                    Token = ProtectedToken,
                    UserId,
                }
            )
        );

    public void SaveToPlayerPrefs()
    {
        // Missing parts are written as empty text, so values of an earlier sign-in do not linger
        // under these keys.
        Preferences.Set(Preference + nameof(Provider), Provider ?? "");
        Preferences.Set(Preference + nameof(Identifier), Identifier ?? "");
        Preferences.Set(Preference + nameof(Token), ProtectedToken ?? "");
        Preferences.Set(Preference + nameof(UserId), UserId ?? "");
    }

    static VornCredential Read(Func<string, string?> member) =>
        new()
        {
            Provider = member(nameof(Provider)),
            Identifier = member(nameof(Identifier)),
            Token = ProtectedText.Reveal(member(nameof(Token))),
            UserId = member(nameof(UserId)),
        };
}
