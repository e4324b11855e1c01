/*
 * Decides whether a placement may offer an advertisement, and counts those watched.
 * ShouldShowRewardedAd checks the placement's record, the player's spending and level, and then
 * the count for the period. TrackWatchedRewardedAd updates that count along with the time of the
 * first watch, both kept in UserDataStore under keys made from the placement's name.
 */
using Placement = Brindlex.RefData.RewardedAd.AdPlacement;

namespace Brindlex.Services;

/// <summary>
/// The caps on rewarded advertisements. A placement's period starts with the first one watched after the last period ran out.
/// </summary>
public static class RewardedAdsHelper
{
    const string FirstWatchTimeKey = "rewarded_ads_{0}_first_watch_time_this_period";
    const string AdsWatchedKey = "rewarded_ads_{0}_total_ads_watched_this_period";

    /// <summary>A switch of this device, for developers.</summary>
    public static bool AlwaysShowAds() => ZPlayerPrefs.GetInt("always_show_ads") == 1;

    /// <summary>A placement without a record is refused.</summary>
    public static bool ShouldShowRewardedAd(User user, Placement placement)
    {
        if (GetRewardedAdByPlacement(placement) is not { } caps)
            return false;
        // The && binds before the ||, so Regular escapes the disabled flag but not the spending
        // limit. The limit itself is already too much: with 20, a player who has spent 20 is
        // refused.
        if (caps.Disabled && placement != Placement.Regular || user.TotalAmountSpent >= caps.SpendLimit)
            return false;
        // The switch skips the level and period checks below, but not the checks above.
        if (AlwaysShowAds())
            return true;
        if (user.Level < (AdManager.OverrideAdUnlockLevel ? caps.AdOverrideLevelRequirement : caps.LevelRequirement))
            return false;
        // With a maximum of 3, counts 0 to 2 pass and 3 is refused until the period is over.
        return PeriodIsOver(placement) || GetAdsWatchedThisPeriod(placement) < caps.MaxAdsPerPeriod;
    }

    public static void TrackWatchedRewardedAd(Placement placement)
    {
        // Must be read before the new time is stored, because that write starts a new period and
        // the count would then go on from the old total.
        var newPeriod = PeriodIsOver(placement);
        if (newPeriod)
            SetAdSetting(FirstWatchTimeKey, placement, Tollver.StringFromDate(SystemTime.Now));
        SetAdSetting(AdsWatchedKey, placement, newPeriod ? 1 : GetAdsWatchedThisPeriod(placement) + 1);
    }

    /// <summary>
    /// Without a usable date the result is DateTime.MinValue, so the period counts as over and the
    /// next watch starts a new one.
    /// </summary>
    public static DateTime GetFirstWatchTime(Placement placement) =>
        Tollver.UnlessFurtherAhead(
            UserDataStore.GetDate(GetFormattedKey(FirstWatchTimeKey, placement)),
            GetMinutesPerPeriod(placement).Minutes()
        ) ?? DateTime.MinValue;

    public static int GetAdsWatchedThisPeriod(Placement placement) =>
        UserDataStore.GetInt(GetFormattedKey(AdsWatchedKey, placement), 0);

    public static RewardedAd? GetRewardedAdByPlacement(Placement placement) =>
        RewardedAdStore.Get(placement.ToString().Underscore());

    /// <summary>
    /// A placement without a record gives 0, as do the number getters below.
    /// </summary>
    public static int GetMinutesPerPeriod(Placement placement) =>
        GetRewardedAdByPlacement(placement)?.MinutesPerPeriod ?? 0;

    public static float GetRewardMultiplier(Placement placement) =>
        GetRewardedAdByPlacement(placement)?.RewardMultiplier ?? 0;

    public static int GetMaxSpendLimit(Placement placement) => GetRewardedAdByPlacement(placement)?.SpendLimit ?? 0;

    public static int GetMaxAdsPerGame(Placement placement) => GetRewardedAdByPlacement(placement)?.MaxAdsPerGame ?? 0;

    public static string GetButtonText(Placement placement) =>
        TranslationStore.GetTranslation(GetFormattedKey("rewarded_ads_{0}.button_text", placement));

    public static string GetFormattedKey(string key, Placement placement) =>
        key.Replace("{0}", placement.ToString().Underscore());

    /// <summary>Any key but the two counters' is ignored.</summary>
    public static void SetAdSetting(string key, Placement placement, object value)
    {
        if (key is FirstWatchTimeKey or AdsWatchedKey)
            UserDataStore.Set(GetFormattedKey(key, placement), value);
    }

    /// <summary>
    /// The comparison is strict: with a period of 60 minutes and a first watch at 10:00, it is
    /// still running at exactly 11:00.
    /// </summary>
    static bool PeriodIsOver(Placement placement) =>
        SystemTime.Now - GetFirstWatchTime(placement) > GetMinutesPerPeriod(placement).Minutes();
}
