/*
 * Gives access to league tier rewards, keyed by the tier's number.
 */
namespace Brindlex.RefData;

public abstract class LeagueTierRewardStore : ReferenceStore<LeagueTierReward>;
