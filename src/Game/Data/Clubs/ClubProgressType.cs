/*
 * Names what club goals count; goal references are derived from these names.
 */
namespace Brindlex.Data;

public enum ClubProgressType
{
    ActivityPointsEarned = 0,
    SoftCurrencyWon = 1,
    GamesWon = 2,
    AnsweredClues = 3,
}
