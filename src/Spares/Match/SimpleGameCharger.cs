/*
 * Holds one cost, fixed at construction, and inherits how it is charged.
 */
namespace Brindlex.Match;

public sealed class SimpleGameCharger(GameCost cost) : GameCharger
{
    public override GameCost Cost => cost;
}
