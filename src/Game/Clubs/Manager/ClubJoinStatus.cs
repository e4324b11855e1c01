/*
 * Keeps membership not yet known, the default, apart from none.
 */
namespace Brindlex.Clubs;

public enum ClubJoinStatus
{
    Unknown,
    InAClub,
    NotInAClub,
}
