/*
 * Gives access to goal placements through the lookups inherited from ReferenceStore.
 */
namespace Brindlex.RefData;

public abstract class GoalPlacementStore : ReferenceStore<GoalPlacement>;
