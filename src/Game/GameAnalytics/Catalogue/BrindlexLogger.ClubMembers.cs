/*
 * Reports how clubs are created, joined, managed and left, and how their screens and chat are
 * used. Changes to a club or its members go to the "clubs" category through SendClubs, and screen
 * openings and clicks go to "ui". The field names are shared and generic, so "name", "status",
 * "rank" and "amount" take their meaning from the event they belong to. Roles are sent as numbers,
 * while the other enums are turned into text by Snake.
 */
namespace Brindlex.GameAnalytics;

// Membership in clubs, their screens and their chat.
public static partial class BrindlexLogger
{
    /// <summary>
    /// Sends two events of the same type: one describes the club and the other records the price
    /// paid. The debit is sent whatever the cost, including 0.
    /// </summary>
    public static void ClubCreate(string name, string badge, ClubJoinType joinType, string costItem, int cost)
    {
        SendClubs("club_create", ("type", badge), ("name", name), ("status", Snake(joinType)));
        Debit("club_create", costItem, cost, "club_create").Dispatch();
    }

    public static void ClubUpdate(string badge, ClubJoinType joinType) =>
        SendClubs("club_update", ("type", badge), ("status", Snake(joinType)));

    /// <summary>
    /// "status" says how the player came to join and "choice_name" how they were accepted; in the
    /// create and update events "status" holds the club's join type instead.
    /// </summary>
    public static void ClubJoin(
        int clubLevel,
        ClubJoinContext context,
        ClubAcceptanceContext acceptance,
        int members
    ) =>
        SendClubs(
            "club_join",
            ("club_level", clubLevel),
            ("status", Snake(context)),
            ("choice_name", Snake(acceptance)),
            ("amount", members)
        );

    public static void ClubApply(int clubLevel, ClubJoinContext context, int members) =>
        SendClubs("club_apply", ("club_level", clubLevel), ("status", Snake(context)), ("amount", members));

    /// <summary>
    /// The rank is the numeric value of the new role, so renumbering ClubMemberRole would change
    /// the meaning of the data sent. The caller decides that this is a promotion; the roles are not
    /// compared here.
    /// </summary>
    public static void ClubPromote(int clubLevel, ClubMemberRole newRole, int userId) =>
        SendClubs(
            "club_promote",
            ("club_level", clubLevel),
            ("rank", (int)newRole),
            ("type", "promoted"),
            ("name", $"{userId}")
        );

    public static void ClubDemote(int clubLevel, ClubMemberRole newRole, int userId) =>
        SendClubs(
            "club_demote",
            ("club_level", clubLevel),
            ("rank", (int)newRole),
            ("type", "demoted"),
            ("name", $"{userId}")
        );

    public static void ClubLeave(int clubLevel, int members) =>
        SendClubs("club_leave", ("club_level", clubLevel), ("amount", members));

    public static void ClubDestroy(int clubLevel) => SendClubs("club_destroy", ("club_level", clubLevel));

    /// <summary>
    /// "rank" belongs to the member who kicks, while "name" is the id of the one removed.
    /// </summary>
    public static void ClubKick(int clubLevel, int members, int kickedUserId, ClubMemberRole kickerRole) =>
        SendClubs(
            "club_kick",
            ("club_level", clubLevel),
            ("amount", members),
            ("name", $"{kickedUserId}"),
            ("rank", (int)kickerRole)
        );

    /// <summary>
    /// Accepting and rejecting share this event and differ only in "choice". The name is the
    /// applicant's id, and the rank comes from the role passed in.
    /// </summary>
    public static void ClubJoinApplicationDecision(
        ClubMemberRole role,
        int members,
        ClubApplicationDecision decision,
        int applicantId
    ) =>
        SendClubs(
            "club_request_response",
            ("rank", (int)role),
            ("amount", members),
            ("choice", Snake(decision)),
            ("name", $"{applicantId}")
        );

    /// <summary>
    /// The invited person is identified by a Facebook id, unlike the other member events, which
    /// send a numeric user id as text.
    /// </summary>
    public static void ClubInvite(ClubMemberRole inviterRole, int members, string inviteeFacebookId) =>
        SendClubs("club_invite", ("rank", (int)inviterRole), ("amount", members), ("name", inviteeFacebookId));

    /// <summary>
    /// The number of requests may be null, and the event is sent all the same.
    /// </summary>
    public static void ClubMemberListOpen(int? requests) => SendUi("club_member_list_tile_click", ("amount", requests));

    public static void ClubManageViewOpen(int memberId) => SendUi("club_manage_button_click", ("name", $"{memberId}"));

    public static void ClubRequestListOpen(int requests) => SendUi("club_request_button_click", ("amount", requests));

    /// <summary>
    /// "amount" is the size of the club and "quantity" the number of applications turned down.
    /// </summary>
    public static void ClubRejectAllClick(ClubMemberRole role, int members, int rejected) =>
        SendUi("club_reject_all_button_click", ("rank", (int)role), ("amount", members), ("quantity", rejected));

    public static void ClubAcceptFullModal(ClubMemberRole role, int members) =>
        SendUi("club_full_modal_appear", ("rank", (int)role), ("amount", members));

    public static void FbLoginFromClubInvite() => SendUi("fb_login_button_club_invite");

    public static void ClubInvitationConflictOpen() => SendUi("club_invitation_conflict_modal_appear");

    public static void ClubInvitationConflictDismiss(ClubInvitationDismissContext context) =>
        SendUi("club_invitation_conflict_modal_dismiss", ("action_name", Snake(context)));

    public static void ClubSearchClick() => SendUi("club_search_click");

    /// <summary>
    /// The search text is passed on as given, and a search that finds nothing is still sent, with
    /// an amount of 0.
    /// </summary>
    public static void ClubSearchResults(string searchText, int results) =>
        SendUi("club_search_results", ("name", searchText), ("amount", results));

    public static void ClubRecommendationResults(int results) =>
        SendUi("club_recommendation_results", ("amount", results));

    public static void ClubLeaderboardVisit(int clubLevel) =>
        SendUi("club_leaderboard_visit", ("club_level", clubLevel));

    public static void ChatEnter() => SendUi("chat_enter");

    public static void ChatSendMessage() => SendUi("chat_send");

    public static void ChatMute(int userId) => SendUi("chat_mute", ("name", $"{userId}"));

    public static void ChatUnmute(int userId) => SendUi("chat_unmute", ("name", $"{userId}"));

    /// <summary>
    /// Fixes the category for the club events, including those on goals and bonus games. The fields
    /// arrive as a span, which a lambda cannot capture, so the body cannot simply be wrapped in
    /// Safely as other methods are.
    /// </summary>
    static void SendClubs(string type, params ReadOnlySpan<(string Key, object? Value)> fields) =>
        Send("clubs", type, fields);
}
