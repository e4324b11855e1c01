using System.Text.Json.Serialization;

namespace Brindlex.Clubs;

/// <summary>What the game knows of the player's own club.</summary>
public static partial class ClubManager
{
    public const string CLUB_GOALS_END_TIME = "club_goals_end_time";
    public const string CLUB_GOAL_ID = "club_goal_id";
    const string LastKnownClubRoleKey = "LAST_KNOWN_CLUB_ROLE";
    const int NoClub = -1;

    sealed record ClubDetailsPayload([property: JsonPropertyName("club")] ClubDetails? Club);

    static readonly IntUserData userClubId = new(UserData.USER_CLUB_ID, NoClub);
    static readonly BoolUserData hasBeenInClub = new("forced_club_goal_seen", false);
    static bool clubStatusLoaded,
        refreshInProgress;

    public static ClubDetails? ActiveClubDetails { get; private set; }

    /// <summary>The player's own entry among the members.</summary>
    public static ClubMember? MembershipDetails { get; private set; }

    /// <summary>Unknown until the server has answered in this run.</summary>
    public static ClubJoinStatus CurrentClubStatus =>
        !clubStatusLoaded ? ClubJoinStatus.Unknown
        : ActiveClubDetails != null && MembershipDetails != null ? ClubJoinStatus.InAClub
        : ClubJoinStatus.NotInAClub;

    /// <summary>Known from the player's data, before the server has answered.</summary>
    public static bool UserInAClub => UserClubIdentifier > 0;

    public static int UserClubIdentifier => userClubId.Get();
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
            if (value is { } role)
                ZPlayerPrefs.SetString(LastKnownClubRoleKey, role.ToString());
            else
                ZPlayerPrefs.DeleteKey(LastKnownClubRoleKey);
        }
    }

    static ClubManager()
    {
        NetworkManager.AddListener(
            "ClubsDetailsSuccess",
            reply => ClubLoadSuccessHandler(reply.ToObject<ClubDetailsPayload>()?.Club)
        );
        NetworkManager.AddListener("ClubsErrorNotInClub", _ => ClearClubLocally());
        NetworkManager.AddListener("ClubsAddProgressSuccess", _ => ClubAddProgressSuccessHandler());
        Vesker.ShutDown += () =>
        {
            clubStatusLoaded = refreshInProgress = false;
            ActiveClubDetails = null;
            MembershipDetails = null;
            goalProgresses = null;
        };
    }

    /// <summary>When the server cannot be reached, the last known club stays.</summary>
    public static void RefreshCurrentClub()
    {
        if (refreshInProgress)
            return;
        refreshInProgress = true;
        NetworkManager.SendObject(
            "ClubsDetails",
            new { },
            onSuccess: _ => Done(),
            onFailure: _ => Done(),
            onTimeout: Done
        );

        static void Done() => refreshInProgress = false;
    }

    static void ClubLoadSuccessHandler(ClubDetails? club)
    {
        if (club == null)
            return;
        clubStatusLoaded = true;
        ActiveClubDetails = club;
        MembershipDetails = club.Members.Find(member => member.UserId == Vesker.User.Id);
        userClubId.Set(club.Id);
        hasBeenInClub.Set(true);
    }

    static void ClearClubLocally()
    {
        clubStatusLoaded = true;
        ActiveClubDetails = null;
        MembershipDetails = null;
        if (UserInAClub)
            userClubId.Set(NoClub);
    }
}
