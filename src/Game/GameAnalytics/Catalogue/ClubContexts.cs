/*
 * Tells apart how clubs are joined, applications decided and invitations dismissed. Values are
 * numbered by position, so new members belong at the end.
 */
namespace Brindlex.GameAnalytics;

public enum ClubJoinContext
{
    BySearch,
    Recommended,
    Invited,
}

public enum ClubAcceptanceContext
{
    Open,
    Invited,
    Accepted,
    AutoJoin,
    AcceptedInvite,
}

public enum ClubApplicationDecision
{
    Accepted,
    Rejected,
}

public enum ClubInvitationDismissContext
{
    Deleted,
    GoToTrust,
}
