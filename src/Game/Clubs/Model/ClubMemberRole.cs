/*
 * A member's role; ClubLook.RolePicture builds a picture path from the name.
 */
namespace Brindlex.Clubs;

public enum ClubMemberRole
{
    Member,
    Leader,
    Coleader,
}
