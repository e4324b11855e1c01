/*
 * Asks the server for another player's profile and reports the outcome through static events.
 * Requests by Facebook ID or user ID go through Request, which registers the reply handlers before
 * sending; HandleProfile keeps the parsed reply and raises the success event, while Fail raises
 * the failure event. The events do not say which request they answer.
 */
namespace Brindlex.Social;

/// <summary>Loads other players' profiles. Subscribe before asking: the last one loaded answers at once.</summary>
public static class PlayerProfileManager
{
    sealed class State
    {
        public PlayerProfilePayload? PreviousLoadPayload { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    sealed class RunState
    {
        public bool Listening { get; set; }
    }

    static RunState ThisRun => Lifetime.Run.Of<RunState>();

    public static event Action<PlayerIdentifier>? OnAvatarClicked;
    public static event Action<PlayerProfilePayload>? ProfileLoadSuccessEvent;
    public static event Action? ProfileLoadFailEvent;

    public static PlayerProfilePayload? PreviousLoadPayload => Held.PreviousLoadPayload;

    public static void InvokeOnAvatarClickedEvent(PlayerIdentifier identifier) => OnAvatarClicked?.Invoke(identifier);

    public static void LoadProfile(string facebookID)
    {
        // A match raises success before this method returns, so a handler added after the call
        // would miss it. An empty ID skips the comparison and is sent on to the server.
        if (!facebookID.IsEmpty() && PreviousLoadPayload?.FacebookID == facebookID)
            ProfileLoadSuccessEvent?.Invoke(PreviousLoadPayload);
        else
            Request(new { facebook_id = facebookID });
    }

    public static void LoadProfile(int userID) => Request(new { user_id = userID });

    static void Request(object payload)
    {
        // Registering again on a later request would make one reply raise its event twice.
        if (!ThisRun.Listening)
        {
            ThisRun.Listening = true;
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
        Held.PreviousLoadPayload = profile;
        ProfileLoadSuccessEvent?.Invoke(profile);
    }

    static void Fail() => ProfileLoadFailEvent?.Invoke();
}
