namespace Brindlex.Shop;

/// <summary>Which price points a player is shown can depend on what the player has spent.</summary>
public static class IAPSegmentHelper
{
    public static IAPSegment? FindIAPSegment(User user) =>
        SegmentCriteriaChecker.FindSegment(IAPSegmentStore.All(), user);

    public static int? GetSpenderTier(User user) =>
        Feature.Enabled(Feature.SegmentedIAP)
            ? SegmentCriteriaChecker.FindSegmentIndex(IAPSegmentStore.All(), user)
            : null;
}
