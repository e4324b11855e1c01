/*
 * Works out what a club has bought, what is on offer next and what its boosters are worth, by
 * matching its purchase entries with the items in ClubItemStore. Purchase applies one purchase to
 * this object: the count, the capacities and the cash. The members' requests are counted once and
 * kept, so DestroyItemRequestCountDictionary has to be called after a request or the member list
 * changes.
 */
namespace Brindlex.Data;

// What the club has bought, and may buy next.
public sealed partial class ClubDetails
{
    Dictionary<string, int>? itemRequestCounts;

    public bool IsItemLocked(ClubItem item) => Level < item.UnlockLevel;

    /// <summary>
    /// Asking for an unknown reference adds an entry with 0 purchases, and AvailableItems asks too.
    /// An entry alone therefore does not mean bought, which is why HasBought also checks the count.
    /// </summary>
    public ClubPurchase GetOrCreatePurchase(string itemReference)
    {
        if (Purchases.Find(bought => bought.ClubItemReference == itemReference) is { } known)
            return known;
        Purchases.Add(new ClubPurchase(itemReference, 0));
        return Purchases[^1];
    }

    public void Purchase(string itemReference)
    {
        GetOrCreatePurchase(itemReference).Purchases++;
        // A purchase of an item that the store does not know is counted, but changes neither
        // capacity nor cash.
        if (ClubItemStore.Get(itemReference) is not { } item)
            return;
        if (item.ItemType == ClubItem.TYPE_INCREASE_BANK_CAPACITY)
            Bank.IncreaseCapacity((int)item.Value);
        if (item.ItemType == ClubItem.TYPE_INCREASE_CLUB_CAPACITY)
            IncreaseCapacity((int)item.Value);
        Bank.DeductCash(item.Cost);
    }

    /// <summary>Boosters and upgrades come in chains, of which only the next step is on offer.</summary>
    public List<ClubItem> AvailableItems() =>
        ClubItemStore.All(item =>
            !WaitsForEarlierStep(item) && !GetOrCreatePurchase(item.Reference).ExceededMaxPurchases
        );

    /// <summary>The unlock level of the lowest step not bought yet, or of the top step.</summary>
    public int GetHighestClearedLevelForItemType(string itemType)
    {
        var steps = ClubItemStore.AllItemsByType(itemType);
        var level = steps.MaxOrDefault(item => item.UnlockLevel);
        // Walks down from the top step, so the lowest one not bought wins. With steps at 1, 5 and
        // 10 and only the first bought, the level goes from 10 to 5 and stays there.
        foreach (var item in steps.OrderByDescending(item => item.UnlockLevel))
        {
            if (level == 1)
                break;
            if (item.UnlockLevel < level && !HasBought(item))
                level = item.UnlockLevel;
        }
        return level;
    }

    public int GetItemRequestCount(string itemReference)
    {
        itemRequestCounts ??= Members
            .Filter(member => !string.IsNullOrEmpty(member.RequestedClubItemReference))
            .CountBy(member => member.RequestedClubItemReference!)
            .ToDictionary();
        return itemRequestCounts.GetValueOrDefault(itemReference);
    }

    public void DestroyItemRequestCountDictionary() => itemRequestCounts = null;

    public List<string> PurchasedClubIconReferences() =>
        ClubItemStore.All(item => item.IsIcon && HasBought(item)).Map(item => item.Reference);

    public List<ClubItem> PurchasedBoosterItems() => ClubItemStore.All(item => item.IsBoost && HasBought(item));

    public ClubItem? HighestPurchasedBoosterReferenceOfType(string boosterType) =>
        BoostersOfType(boosterType).MaxBy(item => item.UnlockLevel);

    /// <summary>Each bought booster of the type counts once, however often it was bought.</summary>
    public float PurchasedBoosterValue(string boosterType) =>
        BoostersOfType(boosterType).Map(item => item.Value).SumInSinglePrecision();

    /// <summary>
    /// If 5 is the lowest level not bought, the step at 10 waits and the step at 5 does not. A step
    /// with unlock level 1 never waits.
    /// </summary>
    bool WaitsForEarlierStep(ClubItem item) =>
        (item.IsBoost || item.IsUpgrade)
        && item.UnlockLevel != 1
        && GetHighestClearedLevelForItemType(item.ItemType) < item.UnlockLevel;

    bool HasBought(ClubItem item) =>
        Purchases.Exists(bought => bought.ClubItemReference == item.Reference && bought.Purchases > 0);

    List<ClubItem> BoostersOfType(string boosterType) =>
        PurchasedBoosterItems().Filter(item => item.ItemType == boosterType);
}
