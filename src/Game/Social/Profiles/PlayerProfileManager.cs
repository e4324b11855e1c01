namespace Brindlex.Social;

/// <summary>Loads other players' profiles. Subscribe before asking: the last one loaded answers at once.</summary>
public static class PlayerProfileManager
{
    static bool listening;

    static PlayerProfileManager() =>
        Vesker.ShutDown += () =>
        {
            listening = false;
            PreviousLoadPayload = null;
        };

    public static event Action<PlayerIdentifier>? OnAvatarClicked;
    public static event Action<PlayerProfilePayload>? ProfileLoadSuccessEvent;
    public static event Action? ProfileLoadFailEvent;

    public static PlayerProfilePayload? PreviousLoadPayload { get; private set; }

    public static void InvokeOnAvatarClickedEvent(PlayerIdentifier identifier) => OnAvatarClicked?.Invoke(identifier);

    public static void LoadProfile(string facebookID)
    {
        if (!facebookID.IsEmpty() && PreviousLoadPayload?.FacebookID == facebookID)
            ProfileLoadSuccessEvent?.Invoke(PreviousLoadPayload);
        else
            Request(new { facebook_id = facebookID });
    }

    public static void LoadProfile(int userID) => Request(new { user_id = userID });

    static void Request(object payload)
    {
        if (!listening)
        {
            listening = true;
            Vesker.Listen("PlayerProfileLoadSuccess", HandleProfile);
            Vesker.Listen("PlayerProfileLoadFailure", _ => Fail());
        }
        NetworkManager.SendObject("PlayerProfile", payload, onFailure: _ => Fail(), onTimeout: Fail);
    }

    static void HandleProfile(NetworkDataEvent data)
    {
        if (data.ToObject<PlayerProfilePayload>() is not { } profile)
        {
            Fail();
            return;
        }
        PreviousLoadPayload = profile;
        ProfileLoadSuccessEvent?.Invoke(profile);
    }

    static void Fail() => ProfileLoadFailEvent?.Invoke();
}
