/*
 * Lists seven measures for a limited-time stage requirement, numbered from 0.
 */
namespace Brindlex.Progression;

public enum LimitedTimeStageRequirementType
{
    GamesWonInARow,
    SoftCurrencyWon,
    SoftCurrencyHeld,
    PlayerLevel,
    ElapsedSeconds,
    GamesPlayed,
    GamesWon,
}
