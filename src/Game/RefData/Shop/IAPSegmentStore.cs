/*
 * Keeps the shop's spending segments, a type that SegmentCriteriaChecker can choose among.
 */
namespace Brindlex.RefData;

public abstract class IAPSegmentStore : ReferenceStore<IAPSegment>;
