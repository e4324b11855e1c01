/*
 * Ways into a club; ClubJoinTypeControls uses the numeric values as indexes.
 */
namespace Brindlex.Clubs;

public enum ClubJoinType
{
    Open,
    InviteOnly,
}
