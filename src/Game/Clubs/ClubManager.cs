/*
 * Holds the player's club and keeps it in step with the server's replies. RefreshCurrentClub only
 * sends the request; the details arrive through the listeners of the static constructor, where
 * ClubLoadSuccessHandler stores them and ClearClubLocally empties them. Held keeps what was
 * learned in this run, while userClubId and hasBeenInClub are user data, so UserInAClub can answer
 * before the first reply.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Clubs;

/// <summary>What the game knows of the player's own club.</summary>
public static partial class ClubManager
{
    public const string CLUB_GOALS_END_TIME = "club_goals_end_time";
    public const string CLUB_GOAL_ID = "club_goal_id";
    const string LastKnownClubRoleKey = "LAST_KNOWN_CLUB_ROLE";
    /// <summary>
    /// Fails the test of UserInAClub, which takes only ids above 0.
    /// </summary>
    const int NoClub = -1;

    sealed record ClubDetailsPayload([property: JsonPropertyName("club")] ClubDetails? Club);

    static readonly IntUserData userClubId = new(UserData.USER_CLUB_ID, NoClub);
    static readonly BoolUserData hasBeenInClub = new("forced_club_goal_seen", false);

    sealed class State
    {
        /// <summary>
        /// Set by club details and by the answer that there is no club, but not by a failed
        /// request, which leaves the status as it was.
        /// </summary>
        public bool ClubStatusLoaded { get; set; }
        public bool RefreshInProgress { get; set; }

        /// <summary>The progress last sent, until the server accepts it.</summary>
        public Dictionary<ClubProgressType, long>? GoalProgresses { get; set; }
        public ClubDetails? ActiveClubDetails { get; set; }
        public ClubMember? MembershipDetails { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    public static ClubDetails? ActiveClubDetails => Held.ActiveClubDetails;

    /// <summary>The player's own entry among the members.</summary>
    public static ClubMember? MembershipDetails => Held.MembershipDetails;

    /// <summary>Unknown until the server has answered in this run.</summary>
    public static ClubJoinStatus CurrentClubStatus =>
        !Held.ClubStatusLoaded ? ClubJoinStatus.Unknown
        : ActiveClubDetails != null && MembershipDetails != null ? ClubJoinStatus.InAClub
        : ClubJoinStatus.NotInAClub;

    /// <summary>Known from the player's data, before the server has answered.</summary>
    public static bool UserInAClub => UserClubIdentifier > 0;

    public static int UserClubIdentifier => userClubId.Get();
    /// <summary>
    /// Gives -1 until the details have arrived, even when UserInAClub is already true.
    /// </summary>
    public static int ClubLevel => ActiveClubDetails?.Level ?? -1;
    public static int ClubMinLevelToUnlock => SettingStore.GetInt("clubs_min_level_to_unlock");
    public static bool PlayerHasBeenInClubBefore => hasBeenInClub.Get();

    /// <summary>The role that the player was last shown on this device, to notice a promotion or a removal.</summary>
    public static ClubMemberRole? LastKnownClubRole
    {
        get =>
            ZPlayerPrefs.HasKey(LastKnownClubRoleKey)
                ? ZPlayerPrefs.GetString(LastKnownClubRoleKey).ParseEnum<ClubMemberRole>()
                : null;
        set
        {
            // Null deletes the key, so the getter gives null again and not some default role.
            if (value is { } role)
                ZPlayerPrefs.SetString(LastKnownClubRoleKey, role.ToString());
            else
                ZPlayerPrefs.DeleteKey(LastKnownClubRoleKey);
        }
    }

    /// <summary>
    /// Runs once, before the first use of a static member other than a constant, so each listener
    /// is added a single time.
    /// </summary>
    static ClubManager()
    {
        NetworkManager.AddListener(
            "ClubsDetailsSuccess",
            reply => ClubLoadSuccessHandler(reply.ToObject<ClubDetailsPayload>()?.Club)
        );
        NetworkManager.AddListener("ClubsErrorNotInClub", _ => ClearClubLocally());
        NetworkManager.AddListener("ClubsAddProgressSuccess", _ => ClubAddProgressSuccessHandler());
    }

    /// <summary>When the server cannot be reached, the last known club stays.</summary>
    public static void RefreshCurrentClub()
    {
        // Calls made while a request is under way are dropped, not queued.
        if (Held.RefreshInProgress)
            return;
        Held.RefreshInProgress = true;
        NetworkManager.SendObject(
            "ClubsDetails",
            new { },
            onSuccess: _ => Done(),
            onFailure: _ => Done(),
            onTimeout: Done
        );

        // Has to run on each of the three outcomes, since a flag left set would block every later
        // refresh.
        static void Done() => Held.RefreshInProgress = false;
    }

    static void ClubLoadSuccessHandler(ClubDetails? club)
    {
        // A reply without a club changes nothing and does not count as an answer.
        if (club == null)
            return;
        Held.ClubStatusLoaded = true;
        Held.ActiveClubDetails = club;
        // Null when the player is not among the members. CurrentClubStatus is then NotInAClub,
        // although the details are there.
        Held.MembershipDetails = club.Members.Find(member => member.UserId == Vesker.User.Id);
        userClubId.Set(club.Id);
        hasBeenInClub.Set(true);
    }

    static void ClearClubLocally()
    {
        Held.ClubStatusLoaded = true;
        Held.ActiveClubDetails = null;
        Held.MembershipDetails = null;
        // Written only when there is an id to clear. hasBeenInClub keeps its value, since it tells
        // of the past.
        if (UserInAClub)
            userClubId.Set(NoClub);
    }
}
