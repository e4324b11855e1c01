/*
 * Prices a match by what the stage asks at the given user level and bet tier, while the base class
 * does the charging.
 */
namespace Brindlex.Match;

public sealed class EventGameCharger(Stage stage, IBetTier? betTier, int userLevel) : GameCharger
{
    public override GameCost Cost => stage.Cost(userLevel, betTier);
}
