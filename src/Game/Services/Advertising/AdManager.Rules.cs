/*
 * Decides from settings, level, purchases and VIP status whether a player gets an interstitial
 * after the first round or after a game. ShouldShowInterstitialAdsForUser is the gate that both of
 * these checks pass first, with a minimum level handed in by the caller. The pause between two
 * interstitials is separate: the checks do not consult InterstitialPauseIsOver, and
 * BeginInterstitialPause has to be called to start it.
 */
namespace Brindlex.Services;

// Who is shown interstitials, and when.
public static partial class AdManager
{
    /// <summary>Stands in for a level that the settings lack: a missing one means no advertisements, not a broken game.</summary>
    const int Never = int.MaxValue;

    static readonly BoolUserData AdUnlockLevelOverrideActive = new("ad_unlock_level_override_active", false);
    static readonly DateTimeUserData lastInterstitialAt = new("last_interstitial_at", null);

    /// <summary>The player came from a campaign that unlocks advertisements at other levels.</summary>
    public static bool OverrideAdUnlockLevel => AdUnlockLevelOverrideActive.Exists && AdUnlockLevelOverrideActive.Get();
    public static int AlwaysAdsAboveLevel => Level("always_ads_above_level");
    public static int LevelRequirementForSecondAdPlacement => Level("show_first_round_ad_above_level");

    /// <summary>
    /// Over when no interstitial has been recorded. After one at 12:00 with a setting of 3 minutes,
    /// it is over from 12:03 on; a missing setting means no pause.
    /// </summary>
    public static bool InterstitialPauseIsOver =>
        lastInterstitialAt.Get() is not { } last
        || SystemTime.Now >= last.AddMinutes(Setting("minutes_between_interstitial_ads", 0));

    public static void BeginInterstitialPause() => lastInterstitialAt.Set(SystemTime.Now);

    public static int GetMinLevelToShowInterstitialAdsForCertainModes(GameplaySettings settings) =>
        SpeedBrindlexHelper.IsSpeedBrindlex(settings)
            ? Setting("min_level_to_show_interstitial_ads_speed_brindlex", Never)
            : Level("min_level_to_show_interstitial_ads");

    /// <summary>Once on, the override stays on.</summary>
    public static void SetCustomLevelRequirements()
    {
        const string networks = "ad_unlock_level_override.comma_delimited_ad_networks";
        if (!Feature.Enabled(Feature.AdUnlockLevelOverride) || OverrideAdUnlockLevel)
            return;
        // Returns without storing anything, so a later call can still decide once the attribution
        // and the setting are there.
        if (InstallAttribution.Source?.TrackerName is not { } trackerName || !SettingStore.Exists(networks))
            return;
        // A network matches if its name occurs anywhere in the tracker's name, whatever the case.
        // The names are not trimmed, so spaces around a comma become part of them. A stored false
        // does not stop the next call from checking again.
        AdUnlockLevelOverrideActive.Set(
            Array.Exists(
                SettingStore.GetString(networks).Split(','),
                network => trackerName.Contains(network, StringComparison.OrdinalIgnoreCase)
            )
        );
    }

    public static bool UserIsEligibleForInterstitialAds(User user) => !PaidForNoAds(user) && !VipPoints.ShouldBeAdFree;

    /// <summary>
    /// Tells the VIP tier apart from a purchase: a player who has paid gets false here, even if the
    /// tier would remove advertisements too.
    /// </summary>
    public static bool VipTierAloneIsRemovingAds(User user) => !PaidForNoAds(user) && VipPoints.ShouldBeAdFree;

    /// <summary>
    /// The higher of the two minimum levels counts: 10 for the stage and 15 overall require level
    /// 15. AlwaysShowAds overrides purchases and VIP status, but not the level.
    /// </summary>
    public static bool ShouldShowInterstitialAdsForUser(User user, int stageMinLevelToShowAds) =>
        user.Level >= Math.Max(stageMinLevelToShowAds, Setting("min_level_to_show_any_interstitial_ad", 0))
        && (RewardedAdsHelper.AlwaysShowAds() || UserIsEligibleForInterstitialAds(user));

    /// <summary>
    /// With levels 20 and 40 in the settings, a player of level 30 sees one only after finishing
    /// first, and from level 41 at any rank. If the lower setting is missing, its level is
    /// int.MaxValue and the result is false.
    /// </summary>
    public static bool ShouldShowInterstitialAfterFirstRound(User user, int stageMinLevelToShowAds, int playerRank) =>
        ShouldShowInterstitialAdsForUser(user, stageMinLevelToShowAds)
        && Feature.Enabled(Feature.IncreasedInterstitialAds)
        && user.Level > LevelRequirementForSecondAdPlacement
        && (user.Level > AlwaysAdsAboveLevel || playerRank == 1);

    public static bool ShouldShowInterstitialAdsAfterGame(
        User user,
        int stageMinLevelToShowAds,
        bool playerWon,
        GameplaySettings settings
    )
    {
        const string onlyIfWon = "show_ads_after_game_only_if_won";
        if (!ShouldShowInterstitialAdsForUser(user, stageMinLevelToShowAds))
            return false;
        if (
            !Feature.Enabled(Feature.IncreasedInterstitialAds)
            || user.Level > AlwaysAdsAboveLevel
            || SpeedBrindlexHelper.IsSpeedBrindlex(settings)
        )
            return true;
        // Only here does the result of the game matter: a loser is spared if the setting exists
        // and is true.
        return playerWon || !(SettingStore.Exists(onlyIfWon) && SettingStore.GetBool(onlyIfWon));
    }

    internal static int Setting(string key, int otherwise) =>
        SettingStore.Exists(key) ? SettingStore.GetInt(key) : otherwise;

    /// <summary>
    /// Under the override only the campaign's key is read. If that one is missing the level is
    /// Never, without falling back on the ordinary key.
    /// </summary>
    static int Level(string key) => Setting(OverrideAdUnlockLevel ? key + ".ad_campaign_override" : key, Never);

    static bool PaidForNoAds(User user) => user.PermanentlyAdFree || PlayerSubscriptionHelper.Active;
}
