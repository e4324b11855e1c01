/*
 * Names how a club admits players; ClubDetails.JoinType converts them by name.
 */
namespace Brindlex.Data;

public enum ClubJoinType
{
    Open,
    InviteOnly,
}
