/*
 * Names the club roles, which ClubMember.Role converts by name, not by number.
 */
namespace Brindlex.Data;

public enum ClubMemberRole
{
    Member,
    Leader,
    Coleader,
}
