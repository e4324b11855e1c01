using System.Text.Json.Serialization;

namespace Brindlex.Social;

/// <summary>What the Green Room answers to a sign-in, and what this device keeps while the member is signed in.</summary>
public sealed record GreenRoomAdmission(
    [property: JsonPropertyName("member")] GreenRoomMember Member,
    [property: JsonPropertyName("token")] string Token,
    [property: JsonPropertyName("expires")] DateTime Expires,
    [property: JsonPropertyName("pass")] string Pass
)
{
    const string Preference = "green_room";

    sealed class State
    {
        public GreenRoomAdmission? Kept { get; set; } =
            ProtectedText.Reveal(Preferences.GetText(Preference)) is { Length: > 0 } json
                ? GreenRoomApi.Read<GreenRoomAdmission>(json)
                : null;
    }

    public static GreenRoomAdmission? Kept
    {
        get => Lifetime.Player.Of<State>().Kept;
        set
        {
            Lifetime.Player.Of<State>().Kept = value;
            if (value == null)
                Preferences.Delete(Preference);
            else
                Preferences.Set(Preference, ProtectedText.Protect(Json.Write(value)));
        }
    }

    /// <summary>Without the pass and the token, so that no log can show them.</summary>
    public override string ToString() => Member.Name;
}
