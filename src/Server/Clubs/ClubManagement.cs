/*
 * Answers the requests by which a club is run: removing members, giving roles, changing look and
 * description, and handling applicants and invitations. Map ties each command to a handler, which
 * first checks the asker's rank, then what was asked, and only then changes something and replies.
 * A refusal is thrown, so it ends the handler before the change. ClubLife checks no rights, so a
 * handler that calls it must have done so already.
 */
namespace Brindlex.Server;

/// <summary>What leaders and co-leaders may do. Roles, the badge and the join type are the leader's alone.</summary>
static class ClubManagement
{
    /// <summary>
    /// Serves both kicking and approving, where the id means a member in one case and an applicant
    /// in the other.
    /// </summary>
    sealed record OneMember(long UserId);

    sealed record NewRole(long UserId, string Role);

    sealed record NewLook(string Icon, string JoinType);

    sealed record NewDescription(string Description);

    sealed record Applicants(List<long> UserIds);

    sealed record Friends(List<string> FacebookIds);

    /// <summary>
    /// The command names and reply names are what the game knows them by. Only InviteInfo is mapped
    /// as a read, since it changes no club and no list.
    /// </summary>
    public static void Map(Routes routes)
    {
        routes.Changes("clubs_kick", ClubRequest.OfMember<OneMember>(Kick));
        routes.Changes("clubs_set_role", ClubRequest.OfMember<NewRole>(SetRole));
        routes.Changes("clubs_update", ClubRequest.OfMember<NewLook>(Update));
        routes.Changes("clubs_update_description", ClubRequest.OfMember<NewDescription>(Describe));
        routes.Changes("clubs_approve_join_request", ClubRequest.OfMember<OneMember>(Approve));
        routes.Changes("clubs_reject_join_requests", ClubRequest.OfMember<Applicants>(Reject));
        routes.Reads("clubs_invite_info", ClubRequest.OfMember<Friends>(InviteInfo));
        routes.Changes("clubs_invite", ClubRequest.OfMember<Friends>(Invite));
    }

    /// <summary>A person hears of it by mail, a resident thinks it over. Nobody is invited twice at a time.</summary>
    public static void SendInvitation(Db db, Club club, long from, long to)
    {
        // The order matters: Add both tests and books the invitation, so members have to be ruled
        // out before it is called.
        if (club.Member(to) != null || !ClubWaitingList.Invited.Add(db, club, to))
            return;
        // A resident gets a planned acceptance instead of a command, as there is nobody to read
        // one.
        if (db.Residents.ByAccount(to) != null)
            ResidentClubs.PlanAcceptance(db, club, to);
        else
            Commands.Add(
                db,
                to,
                "club_invite",
                new
                {
                    club_id = club.Id,
                    club_name = club.Name,
                    club_icon = club.Icon,
                    referer_facebook_id = GreenRoom.SocialId(db, from),
                }
            );
    }

    static void Kick(ClubRequest request, OneMember asked)
    {
        request.RequireManager();
        var target = Target(request, asked.UserId);
        // The leader is ruled out first, because Manages is true for the leader as well. What
        // remains below is a co-leader, whom only the leader may remove: a co-leader passes
        // RequireManager but is refused there.
        if (target.Role == ClubRole.Leader)
            throw new Refusal("ClubsErrorCannotKick");
        if (target.Manages)
            request.RequireLeader();
        // Only the seat is given up. Progress that the member added to the week's goals stays with
        // the club.
        request.Club.Members.Remove(target);
        request.Reply("ClubsKickSuccess", new { user_id = target.Account });
    }

    static void SetRole(ClubRequest request, NewRole asked)
    {
        request.RequireLeader();
        // Keeps the club from losing its leader: one steps down only by naming a successor, and
        // ClubLife.SetRole then makes the old leader a co-leader.
        if (asked.UserId == request.Member.Account)
            throw new Refusal("ClubsErrorCannotSetOwnRole");
        // Matches the lower-case names exactly; "Leader" or anything else is a bad request, before
        // any member is looked up.
        var role = asked.Role switch
        {
            "member" => ClubRole.Member,
            "coleader" => ClubRole.Coleader,
            "leader" => ClubRole.Leader,
            _ => throw Http.Bad("No such role."),
        };
        request.Life.SetRole(Target(request, asked.UserId), role);
        // After the change, so that the answers to waiting applicants are planned for the club
        // with its new roles.
        foreach (var (applicant, _) in ClubWaitingList.Applicants.Of(request.Db, request.Club))
            ResidentClubs.PlanAnswer(request.Db, request.Club, applicant);
        request.Reply("ClubsSetRoleSuccess");
    }

    static void Update(ClubRequest request, NewLook asked)
    {
        request.RequireLeader();
        // Refuses both an unknown reference and an item that is not an icon.
        if (request.Content.FindItem(asked.Icon) is not { IsIcon: true })
            throw new Refusal("ClubsErrorIconInvalid");
        // The icon has to be among the purchases even when only the join type is to change, since
        // both arrive together. Both checks precede the assignments, so a refusal leaves the look
        // as it was.
        if (!request.Club.Purchases.ContainsKey(asked.Icon))
            throw new Refusal("ClubsErrorIconNotPurchased");
        request.Club.Icon = asked.Icon;
        request.Club.InviteOnly = ClubJoining.IsInviteOnly(asked.JoinType);
        request.Reply("ClubsUpdateSuccess");
    }

    static void Describe(ClubRequest request, NewDescription asked)
    {
        request.RequireManager();
        // What is stored is the text that Accept returns, not the one that was sent.
        request.Club.Description = ClubWords.Accept(
            request.Db,
            asked.Description,
            "clubs.description_character_limit",
            "ClubsErrorDescriptionInvalid"
        );
        request.Reply("ClubsUpdateDescriptionSuccess");
    }

    static void Approve(ClubRequest request, OneMember asked)
    {
        request.RequireManager();
        // Approval works only for somebody who has applied; without this a manager could seat any
        // account.
        if (!ClubWaitingList.Applicants.Has(request.Db, request.Club, asked.UserId))
            throw new Refusal("ClubsErrorRequestDoesNotExist");
        // AddMember does not look at the seats, so a full club has to be refused here.
        if (!request.Content.HasFreeSeat(request.Club))
            throw new Refusal("ClubsErrorClubAtCapacity");
        // Also takes the newcomer off the waiting lists, so nothing is removed here.
        request.Life.AddMember(asked.UserId);
        request.Reply("ClubsApproveJoinRequestSuccess");
    }

    static void Reject(ClubRequest request, Applicants asked)
    {
        request.RequireManager();
        // Takes the whole list in one request. An empty one changes nothing and still gets the
        // success reply.
        foreach (var account in asked.UserIds)
            ClubWaitingList.Applicants.Remove(request.Db, request.Club, account);
        request.Reply("ClubsRejectJoinRequestSuccess");
    }

    static void InviteInfo(ClubRequest request, Friends asked)
    {
        request.RequireManager();
        // Each friend's card gets a mark telling whether this club's invitation is already
        // waiting.
        var users = OwnFriends(request, asked)
            .ConvertAll(friend =>
            {
                var person = ClubReplies.Person(request.Db, friend);
                person["invited"] = ClubWaitingList.Invited.Has(request.Db, request.Club, friend);
                return person;
            });
        request.Reply("ClubsInviteInfo", new { users });
    }

    static void Invite(ClubRequest request, Friends asked)
    {
        request.RequireManager();
        // Friends who are members or already invited are passed over without an error, so the
        // reply is the same for them.
        foreach (var friend in OwnFriends(request, asked))
            SendInvitation(request.Db, request.Club, request.Member.Account, friend);
        request.Reply("ClubsInviteSuccess");
    }

    /// <summary>
    /// Starts from the asker's own friends and keeps those whose ids were sent. Ids of strangers
    /// therefore drop out silently, and nobody can be invited by guessing an id.
    /// </summary>
    static List<long> OwnFriends(ClubRequest request, Friends asked) =>
        GreenRoom
            .Friends(request.Db, request.Member.Account)
            .FindAll(friend => asked.FacebookIds.Contains(GreenRoom.SocialId(request.Db, friend) ?? ""));

    /// <summary>
    /// Turns an account that is not in this club into a refusal, so the handlers need no null
    /// check.
    /// </summary>
    static ClubMember Target(ClubRequest request, long account) =>
        request.Club.Member(account) ?? throw new Refusal("ClubsErrorMemberDoesNotExist");
}
