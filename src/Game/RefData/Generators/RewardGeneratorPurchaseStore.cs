/*
 * Gives access to generator purchases through the lookups inherited from ReferenceStore.
 */
namespace Brindlex.RefData;

public abstract class RewardGeneratorPurchaseStore : ReferenceStore<RewardGeneratorPurchase>;
