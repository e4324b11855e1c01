/*
 * Gives SetLto records the lookups inherited from ReferenceStore, adding none.
 */
namespace Brindlex.RefData;

public abstract class SetLtoStore : ReferenceStore<SetLto>;
