/*
 * Keeps the groups of rewards, looked up by their reference.
 */
namespace Brindlex.RefData;

public abstract class RewardGroupStore : ReferenceStore<RewardGroup>;
