/*
 * Decides whether a goal's criterion holds for a user; a criterion without a case of its own
 * passes, except that a tournament goal then needs an active tournament within the user's level.
 */
namespace Brindlex.Data;

public static class GoalCriteriaChecker
{
    public static bool CriteriaFulfilled(Goal goal, User user) =>
        goal.Criteria switch
        {
            Goal.GoalCriteria.None => true,
            Goal.GoalCriteria.NotSignedIn => AuthenticationStore.AuthenticatedAsGuestOnly,
            Goal.GoalCriteria.NotInAClub => user.ClubsUnlocked && !PlayerClub.IsMember,
            _ => goal.Type != GoalTypes.PlayTournamentGames
                || TournamentStore.AllActive().Exists(tournament => tournament.LevelRequirement <= user.Level),
        };
}
