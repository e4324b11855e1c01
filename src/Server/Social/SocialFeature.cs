/*
 * Answers both club requests with the same event, whatever their payload says, and reads nothing
 * from the database.
 */
namespace Brindlex.Server;

/// <summary>Nobody here is in a club.</summary>
sealed class SocialFeature() : Feature("social")
{
    public override void Map(Routes routes)
    {
        routes.Reads("clubs_details", request => request.Reply("ClubsErrorNotInClub"));
        routes.Reads("clubs_add_progress", request => request.Reply("ClubsErrorNotInClub"));
    }
}
