/*
 * Edits the held club details in place after a server reply and then raises the matching change
 * event. Without an active club the methods do nothing and raise no event.
 */
namespace Brindlex.Clubs;

// What the server has accepted is applied to the club here, so that no refresh is needed to show it.
public static partial class ClubManager
{
    static void RemoveUserLocally(int userId)
    {
        if (ActiveClubDetails is not { } club || club.FindMember(userId) is not { } member)
            return;
        // MemberCount is kept apart from the list, so both must change together.
        club.MemberCount--;
        club.Members.Remove(member);
        // A member without a Facebook id is looked up as an empty string, so Remove gets no null.
        club.FacebookFriendIds?.Remove(member.FacebookId ?? "");
        MembersChanged?.Invoke();
    }

    static void ChangeRoleLocally(int userId, ClubMemberRole role)
    {
        if (ActiveClubDetails is not { } club)
            return;
        // The old leader steps down first, which keeps a single leader. If the user already is the
        // leader, the next step gives the role back.
        if (role == ClubMemberRole.Leader)
            club.Leader?.Role = ClubMemberRole.Coleader;
        if (club.FindMember(userId) is { } member)
        {
            member.Role = role;
            if (member.IsLeader)
                member.RequestedClubItemReference = null;
            DestroyItemRequestDictionary();
        }
        // Raised even if the user was not found, since the old leader may have changed.
        RoleChanged?.Invoke();
    }

    static void UpdateDescriptionLocally(string description)
    {
        if (ActiveClubDetails is not { } club)
            return;
        club.Description = description;
        ClubDetailsChanged?.Invoke();
    }

    static void UpdateIconAndJoinTypeLocally(string icon, ClubJoinType joinType)
    {
        if (ActiveClubDetails is not { } club)
            return;
        club.Icon = icon;
        club.JoinType = joinType;
        ClubDetailsChanged?.Invoke();
    }

    static void RemoveJoinRequestLocally(List<int> userIds)
    {
        if (ActiveClubDetails is not { } club)
            return;
        club.JoinRequests.RemoveAll(request => userIds.Contains(request.UserId));
        JoinRequestListChanged?.Invoke();
    }

    static void InviteLocally(List<string> facebookIds)
    {
        if (ActiveClubDetails is not { } club)
            return;
        club.InviteRequests.AddRange(facebookIds.Select(id => new ClubInviteRequest(id)));
        InviteListChanged?.Invoke();
    }

    static void AddClubMemberLocally(ClubJoinRequest joinRequest)
    {
        if (ActiveClubDetails is not { } club)
            return;
        club.Members.Add(new ClubMember(joinRequest));
        club.MemberCount++;
        MembersChanged?.Invoke();
    }
}
