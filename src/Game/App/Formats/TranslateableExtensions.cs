namespace Brindlex.App;

public static class TranslateableExtensions
{
    const string PlayerName = "%player_name%";

    /// <summary>The text with the given parameters, or else its own, and with the player's name filled in.</summary>
    public static string Translate(this Translateable value, params object[]? parameters)
    {
        if (string.IsNullOrEmpty(value.Key))
            return "";
        var text = TranslationStore.GetTranslation(
            value.Key,
            parameters is { Length: > 0 } ? parameters : value.Parameters
        );
        if (!text.Contains(PlayerName) || !AuthenticationStore.IsAuthenticated)
            return text;
        return text.Replace(
            PlayerName,
            AuthenticationStore.HasNonGuestUserName()
                ? AuthenticationStore.GetBestUserName()
                : TranslationStore.GetTranslation("generic_player_notification_name")
        );
    }
}
