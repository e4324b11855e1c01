/*
 * Says what a condition measures; stored strings are parsed into these names.
 */
namespace Brindlex.RefData;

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
