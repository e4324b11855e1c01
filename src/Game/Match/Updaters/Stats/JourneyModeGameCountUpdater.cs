/*
 * Counts a match on the user once it ends, won or lost.
 */
namespace Brindlex.Match;

public sealed class JourneyModeGameCountUpdater : DefaultModelSubscriber
{
    public override void EndGame(Logic model) => model.User.NumberOfJourneyModeGamesCompleted++;
}
