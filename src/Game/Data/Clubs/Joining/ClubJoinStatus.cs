/*
 * Tells a membership not yet known from a definite yes or no.
 */
namespace Brindlex.Data;

public enum ClubJoinStatus
{
    Unknown,
    InAClub,
    NotInAClub,
}
