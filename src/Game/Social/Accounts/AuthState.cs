namespace Brindlex.Social;

/// <summary>The credentials linked to the account. They are kept in the user data, and so follow it from device to device.</summary>
public sealed class AuthState
{
    public const string CREDENTIAL_TYPE_FACEBOOK = "facebook";
    public const string CREDENTIAL_TYPE_GAME_CENTER = "game_center";
    public const string CREDENTIAL_TYPE_PLAY_GAMES = "play_games";
    public const string CREDENTIAL_TYPE_SIGN_IN_WITH_APPLE = "sign_in_with_apple";
    public const string CREDENTIAL_TYPE_UNIQUE_IDENTIFIER = "unique_identifier";

    const string ID_USERDATA = "_id";
    const string NAME_USERDATA = "_player_name";
    const string CREDENTIAL_TIME_ADDED_USERDATA = "_credential_time_added";
    const string OLD_TYPE_PREF = "auth_type";
    const string OLD_ID_PREF = "auth_id";
    const string OLD_NAME_PREF = "name";

    /// <summary>In the order of loading and saving.</summary>
    public static IReadOnlyList<string> CredentialTypes { get; } =
    [
        CREDENTIAL_TYPE_FACEBOOK,
        CREDENTIAL_TYPE_SIGN_IN_WITH_APPLE,
        CREDENTIAL_TYPE_GAME_CENTER,
        CREDENTIAL_TYPE_PLAY_GAMES,
        CREDENTIAL_TYPE_UNIQUE_IDENTIFIER,
    ];

    public OrderedDictionary<string, CredentialData> Credentials { get; } = [];
    public bool Authenticated => Credentials.Count > 0;

    public static AuthState Load()
    {
        var state = new AuthState();
        foreach (var type in CredentialTypes)
        {
            var id = UserDataStore.GetString(type + ID_USERDATA, "");
            if (
                id.IsEmpty()
                || !long.TryParse(UserDataStore.GetString(type + CREDENTIAL_TIME_ADDED_USERDATA, ""), out var added)
            )
                continue;
            var name = UserDataStore.GetString(type + NAME_USERDATA, "");
            state.AddCredentialFromDisk(type, id, name, SystemTime.ConvertMillisToDateTimeUtc(added));
        }
        if (!state.Authenticated)
            state.MigrateFromPreferences();
        return state;
    }

    /// <summary>Old versions kept one credential on the device.</summary>
    void MigrateFromPreferences()
    {
        var type = Preferences.GetText(OLD_TYPE_PREF);
        var id = Preferences.GetText(OLD_ID_PREF);
        var name = Preferences.GetText(OLD_NAME_PREF);
        if (type.IsEmpty() || id.IsEmpty())
            return;
        AddNewCredential(type, id, name);
        Preferences.Delete(OLD_TYPE_PREF);
        Preferences.Delete(OLD_ID_PREF);
        if (!name.IsEmpty())
            Preferences.Delete(OLD_NAME_PREF);
    }

    public void Save()
    {
        using var transaction = new Transaction();
        foreach (var type in CredentialTypes)
        {
            Credentials.TryGetValue(type, out var credential);
            UserDataStore.Set(type + ID_USERDATA, credential?.CredentialId ?? "");
            UserDataStore.Set(type + NAME_USERDATA, credential?.PlayerName ?? "");
            UserDataStore.Set(
                type + CREDENTIAL_TIME_ADDED_USERDATA,
                $"{credential?.TimeAdded.MillisecondsSinceEpoch()}"
            );
        }
        transaction.Commit();
    }

    /// <summary>A credential of a type that is held already is ignored.</summary>
    public void AddNewCredential(string credentialType, string credentialId, string? playerName)
    {
        if (AddCredentialFromDisk(credentialType, credentialId, playerName, SystemTime.Now))
            Save();
    }

    public bool AddCredentialFromDisk(
        string credentialType,
        string credentialId,
        string? playerName,
        DateTime timeAdded
    ) => Credentials.TryAdd(credentialType, new CredentialData(credentialId, timeAdded, playerName ?? ""));

    public void SetPlayerNameForCredentialType(string credentialType, string playerName)
    {
        if (!Credentials.TryGetValue(credentialType, out var credential))
            return;
        Credentials[credentialType] = credential with { PlayerName = playerName };
        Save();
    }

    public string? TryToGetPlayerNameForCredentialType(string credentialType) =>
        Credentials.TryGetValue(credentialType, out var credential) && !credential.PlayerName.IsEmpty()
            ? credential.PlayerName
            : null;

    public void RemoveCredential(string credentialType)
    {
        if (Credentials.Remove(credentialType))
            Save();
    }

    public void RemoveAllCredentials()
    {
        Credentials.Clear();
        Save();
    }

    /// <summary>The type that was added last; empty when there is none.</summary>
    public string GetMostRecentCredential()
    {
        var newest = "";
        var time = Tollver.Epoch;
        foreach (var (type, credential) in Credentials)
            if (credential.TimeAdded > time)
            {
                newest = type;
                time = credential.TimeAdded;
            }
        return newest;
    }

    public bool AuthenticatedWithTypeAndIdentifier(string credentialType, string? credentialIdentifier) =>
        Credentials.TryGetValue(credentialType, out var credential) && credential.CredentialId == credentialIdentifier;

    public static string GetTranslationForCredentialType(string credentialType) =>
        TranslationStore.GetTranslation(
            credentialType switch
            {
                // Each by itself: the content build gathers from here which texts there must be.
                CREDENTIAL_TYPE_FACEBOOK => CREDENTIAL_TYPE_FACEBOOK,
                CREDENTIAL_TYPE_GAME_CENTER => CREDENTIAL_TYPE_GAME_CENTER,
                CREDENTIAL_TYPE_SIGN_IN_WITH_APPLE => CREDENTIAL_TYPE_SIGN_IN_WITH_APPLE,
                CREDENTIAL_TYPE_PLAY_GAMES => "google_play",
                _ => "na",
            }
        );
}
