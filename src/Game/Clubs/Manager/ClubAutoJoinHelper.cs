namespace Brindlex.Clubs;

/// <summary>Remembers that the player has left the club that was found for them, and has not settled in another yet.</summary>
public static class ClubAutoJoinHelper
{
    public static bool IsUserInAutoJoinSession => SessionStore.GetBool(SessionStore.CLUB_AUTO_JOIN_KEY, false);
    public static bool ShouldReshowClubAutoJoinPromptModal =>
        !ClubManager.UserInAClub && IsUserInAutoJoinSession && Feature.Enabled(Feature.ClubsAutoJoin);

    public static void BeginClubAutoJoinSession() => SessionStore.Set(SessionStore.CLUB_AUTO_JOIN_KEY, true);

    public static void EndClubAutoJoinSession() => SessionStore.Set(SessionStore.CLUB_AUTO_JOIN_KEY, false);

    public static void ReQueueClubAutoJoinPromptModalActionIfApplicable()
    {
        if (!ShouldReshowClubAutoJoinPromptModal)
            return;
        EndClubAutoJoinSession();
        LobbyPopUps.Queue(ActionType.ShowClubPromptModal);
    }
}
