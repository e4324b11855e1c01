/*
 * Gives access to generator tiers through the lookups inherited from ReferenceStore.
 */
namespace Brindlex.RefData;

public abstract class RewardGeneratorTierStore : ReferenceStore<RewardGeneratorTier>;
