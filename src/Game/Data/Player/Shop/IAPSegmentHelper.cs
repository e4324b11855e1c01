namespace Brindlex.Data;

/// <summary>Which price points a player is shown can depend on what the player has spent.</summary>
public static class IAPSegmentHelper
{
    public const string PurchaseDripSoftCurrency = "p_040";
    public const string PurchaseDripHardCurrency = "p_050";

    static readonly string[] PurchaseIconRefToIndex = ["p_001", "p_002", "p_003", "p_004", "p_005", "p_006"];

    public static IAPSegment? FindIAPSegment(User user) =>
        SegmentCriteriaChecker.FindSegment(IAPSegmentStore.All(), user);

    public static List<string> RetrievePurchaseRefsOfSegment(User user) => FindIAPSegment(user)?.PurchaseRefs ?? [];

    public static List<Purchase.BadgeType> RetrievePurchaseBadgesOfSegment(User user) =>
        ConvertStringArrayToBadgeTypeArray(FindIAPSegment(user)?.PurchaseBadges);

    public static List<Purchase.BadgeType> ConvertStringArrayToBadgeTypeArray(IEnumerable<string>? names) =>
        [
            .. names.Map(name =>
                Enum.TryParse<Purchase.BadgeType>(name, ignoreCase: true, out var badge)
                    ? badge
                    : Purchase.BadgeType.None
            ),
        ];

    /// <summary>Whatever a segment sells, its rows bear the names and pictures of the six usual packs.</summary>
    public static string GetPurchaseIconRefFromIndex(int index) =>
        PurchaseIconRefToIndex[Math.Min(index, PurchaseIconRefToIndex.Length - 1)];

    public static int? GetSpenderTier(User user) =>
        Feature.Enabled(Feature.SegmentedIAP)
            ? SegmentCriteriaChecker.FindSegmentIndex(IAPSegmentStore.All(), user)
            : null;
}
