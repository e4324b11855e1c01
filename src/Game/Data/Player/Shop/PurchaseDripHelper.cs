/*
 * Runs the portioned currency purchases, with one shared helper for hard and one for soft
 * currency. SetActiveDripPurchase writes a JSON record under the currency's user data key, and
 * StoredDripPurchase reads it back. Claim days begin at DripRefreshTime, not at midnight, and the
 * day count, the claim check and the next claim time follow that boundary. CustomGrant pays a
 * portion and stamps the claim date, which closes the day. DripQuantity, DripReward and
 * CustomGrant throw when no drip is active, so check IsDripClaimAvailable before paying.
 */
using System.Text.Json;

namespace Brindlex.Data;

public sealed record DripClaimResult(string ItemReference, string PurchaseReference, int Quantity);

/// <summary>
/// A drip is a purchase of currency that is paid in portions, one for each claim day. A portion that is not collected on
/// its day is lost. Each currency has at most one drip, and one of these.
/// </summary>
public sealed class PurchaseDripHelper
{
    public const string DRIP_REFRESH_TIME_KEY = "zd_gb_drip.refresh_time";

    (string Text, ActiveDripPurchase? Record) lastRead = ("", null);

    /// <summary>
    /// Private, so the two helpers below are the only ones and their cached records are shared by
    /// all callers.
    /// </summary>
    PurchaseDripHelper(string itemReference) => ItemReference = itemReference;

    public static PurchaseDripHelper HardCurrency { get; } = new(Item.HARD_CURRENCY);
    public static PurchaseDripHelper SoftCurrency { get; } = new(Item.SOFT_CURRENCY);
    public static IReadOnlyList<PurchaseDripHelper> Helpers { get; } = [HardCurrency, SoftCurrency];

    /// <summary>The time of day at which a claim day begins.</summary>
    public static TimeSpan DripRefreshTime => SettingStore.GetInt(DRIP_REFRESH_TIME_KEY).Minutes();

    public string ItemReference { get; }

    /// <summary>A record that cannot be read counts as none.</summary>
    public ActiveDripPurchase? StoredDripPurchase
    {
        get
        {
            var text = UserDataStore.Exists(Key) ? UserDataStore.GetString(Key) : "";
            // Parses again only when the stored text differs, so a write to the key is noticed
            // without clearing anything.
            if (text != lastRead.Text)
                lastRead = (text, Read(text));
            return lastRead.Record;
        }
    }

    public ActiveDripPurchase? ActiveDripPurchase => IsDripPurchaseActive() ? StoredDripPurchase : null;
    /// <summary>
    /// Counts the days after the current one: a drip of 7 has 6 left on its first day and 0 on its
    /// last, when it can still be claimed.
    /// </summary>
    public int DaysLeft => ActiveDripPurchase is { } drip ? drip.DripCount - GetDripDaysElapsedSinceStart() : 0;
    public int DripQuantity => GetDripQuantity(Running.ItemQuantity, Running.DripCount);
    public Reward DripReward => new(Running.OriginalPurchaseReference, Reward.Model.Item, ItemReference, DripQuantity);

    string Key => string.Format(UserDataStore.ACTIVE_PURCHASE_DRIP, ItemReference);
    ActiveDripPurchase Running =>
        ActiveDripPurchase ?? throw new InvalidAccessException($"No drip of {ItemReference} is active.");

    public static PurchaseDripHelper? GetHelperFor(string? itemReference) =>
        Helpers.FirstOrDefault(helper => helper.ItemReference == itemReference);

    public static DateTime GetClaimDayEnd()
    {
        var now = SystemTime.Now;
        // With a refresh at 10:00, 09:00 on the 5th gives 10:00 on the 5th, and 10:00 on the 5th
        // already gives 10:00 on the 6th.
        return now.Date.AddDays(now.TimeOfDay < DripRefreshTime ? 0 : 1) + DripRefreshTime;
    }

    /// <summary>
    /// Rounding can make the portions miss the total: 100 in 7 portions pays 14 each, 98 in all.
    /// Exact halves go to the even number, so 5 in 2 portions pays 2.
    /// </summary>
    public static int GetDripQuantity(int totalRewardQuantity, int dripCount) =>
        (int)Math.Round((double)totalRewardQuantity / dripCount);

    public static int GetDripQuantityFromPurchase(Purchase purchase) =>
        GetDripQuantity(purchase.HighestRewardQuantity, purchase.DripCount);

    /// <summary>Starts the drip, in place of any earlier one of that currency.</summary>
    public static void SetActiveDripPurchase(Purchase purchase)
    {
        // The purchase must have a reward. The raw quantity is stored, without the VIP bonus.
        var reward = purchase.PurchaseReward!;
        var drip = new ActiveDripPurchase(
            reward.RewardReference,
            reward.RawQuantity,
            purchase.DripCount,
            purchase.Reference,
            Tollver.StringFromDate(SystemTime.Now),
            ""
        );
        UserDataStore.Set(string.Format(UserDataStore.ACTIVE_PURCHASE_DRIP, drip.ItemReference), Json.Write(drip));
    }

    /// <summary>1 during the claim day in which it started.</summary>
    public int GetDripDaysElapsedSinceStart()
    {
        if (StoredDripPurchase?.StartDate is not { } start)
            return 0;
        var now = SystemTime.Now;
        // With a refresh at 10:00, a start at 12:00 on the 5th gives 1 until 09:59 on the 6th and
        // 2 from 10:00. A start at 09:00 on the 5th gives 1 at first and 2 from 10:00 that same
        // day.
        return (now.Date - start.Date).Days
            + (start.TimeOfDay < DripRefreshTime ? 1 : 0)
            + (now.TimeOfDay >= DripRefreshTime ? 1 : 0);
    }

    /// <summary>
    /// Compares with the beginning of the current claim day. Without a claim date the comparison
    /// with null is false.
    /// </summary>
    public bool WasDripClaimedToday() =>
        Tollver.UnlessFurtherAhead(StoredDripPurchase?.LastClaimDate, 1.Days()) >= GetClaimDayEnd().AddDays(-1);

    public bool IsDripPurchaseActive()
    {
        if (StoredDripPurchase is not { } drip)
            return false;
        var days = GetDripDaysElapsedSinceStart();
        // A drip of 3 stays active through days 1 and 2 whether claimed or not, and on day 3 only
        // until the claim.
        return days < drip.DripCount || (days == drip.DripCount && !WasDripClaimedToday());
    }

    public bool IsDripClaimAvailable() => IsDripPurchaseActive() && !WasDripClaimedToday();

    public bool IsDripPurchaseAvailable() =>
        !IsDripPurchaseActive()
        && PurchaseStore.GetAllForItem(ItemReference).Exists(purchase => purchase.IsPurchaseDrip);

    public DateTime? GetDripNextClaimDateTime() => DaysLeft > 0 ? GetClaimDayEnd() : null;

    public void RemoveActiveDripPurchase() => UserDataStore.Set(Key, "");

    /// <summary>Pays one portion.</summary>
    public DripClaimResult CustomGrant()
    {
        using var transaction = new Transaction();
        // Must be built before the claim date is stamped: on the last day the stamp ends the drip,
        // and Running would then throw.
        var result = new DripClaimResult(Running.ItemReference, Running.OriginalPurchaseReference, DripQuantity);
        PlayerItemStore.Grant(result.ItemReference, result.Quantity);
        UpdateLastClaimDate();
        transaction.Commit();
        return result;
    }

    public void UpdateLastClaimDate() =>
        UserDataStore.Set(
            Key,
            Json.Write(Running with { LastClaimDateString = Tollver.StringFromDate(SystemTime.Now) })
        );

    static ActiveDripPurchase? Read(string text)
    {
        try
        {
            // A record without a start date or with no portions is refused, as the day count needs
            // the one and the division the other.
            return text != "" && Json.Read<ActiveDripPurchase>(text) is { StartDate: not null, DripCount: > 0 } drip
                ? drip
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
