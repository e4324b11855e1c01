namespace Brindlex.RefData;

/// <summary>The purchases that the shop shows to players of one range of spending.</summary>
public sealed class IAPSegment : ReferenceRecord, ISegment
{
    public SegmentCriteria SegmentCriteria { get; init; } = new();
    public List<string> PurchaseRefs { get; init; } = [];

    /// <summary>Names of <see cref="Purchase.BadgeType"/>, for the purchases in the order shown.</summary>
    public List<string> PurchaseBadges { get; init; } = [];

    public int Priority { get; init; }

    public bool Enabled => true;

    public int GetPriority() => Priority;

    public bool IsEnabled() => Enabled;

    public SegmentCriteria[] AllCriteria() => [SegmentCriteria];
}
