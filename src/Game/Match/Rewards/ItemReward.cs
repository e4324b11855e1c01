/*
 * Holds a quantity of one item and the source that gave it.
 */
namespace Brindlex.Match;

public readonly record struct ItemReward(string Reference, long Quantity, RewardSource Source);
