/*
 * Works out which bet tiers one kind of stage has and which of them a player starts with or has
 * picked. AllBetTiers walks upwards from StartingIndex through the tiers of BetTierFactory, and
 * MaxBetTier follows from the length of that list. Picks are kept in SessionStore under a key for
 * each stage. GetSelectedTier takes the stored selection first, then the stored default, and last
 * the default from the settings.
 */
namespace Brindlex.RefData;

/// <summary>Which bet tiers a kind of stage has, and which one the player starts with. Choices last for the session.</summary>
public sealed class BetScaleHelper(BetScale.StageTypes stageType)
{
    public const string BET_SCALE_UNLOCK_LEVEL = "bet_scale_unlock_level";
    public const string BET_SCALE_HUS_ONLY = "bet_scale_hus_only";
    public const string BET_SCALE_DEFAULT_TIER = "bet_scale_default_tier";

    public BetScaleHelper(User user, Stage stage)
        : this(
            stage.IsMostRecentlyUnlockedStage(user) || stage.IsJackpotStage
                ? BetScale.StageTypes.JourneyHUS
                : BetScale.StageTypes.JourneyNHUS
        ) { }

    public int StartingIndex => stageType == BetScale.StageTypes.ThemedEvent ? 1 : 0;
    /// <summary>
    /// Themed events with tiers 1 to 4 give 1 + 4 - 1 = 4; a stage with tiers 0 to 4 gives 0 + 5 -
    /// 1 = 4 as well.
    /// </summary>
    public int MaxBetTier => AllBetTiers() is { Count: > 0 } tiers ? StartingIndex + tiers.Count - 1 : 0;

    public static bool IsBetScaleActiveForStage(int userLevel, Stage stage)
    {
        // Limited-time stages skip both the level check and the setting for the highest unlocked
        // stage.
        if (stage.IsLimitedTimeStage)
            return true;
        if (userLevel < SettingStore.GetInt(BET_SCALE_UNLOCK_LEVEL))
            return false;
        return !SettingStore.GetBool(BET_SCALE_HUS_ONLY) || stage == StageStore.LastUnlockedStage(userLevel);
    }

    public List<IBetTier> AllBetTiers()
    {
        var tiers = new List<IBetTier>();
        // Tier 1 is asked only for the number of tiers, which is used as the highest index to try;
        // the loop may end sooner.
        var last = GetBetTier(1).NumberOfTiers;
        // The stake multiplies the fee and the lower prizes but not the pot, which must stay the largest of them.
        if (stageType == BetScale.StageTypes.Jackpot)
            last = Math.Min(last, SettingStore.GetInt("jackpot.highest_bet_tier"));
        // The first tier without a positive cost ends the list, so the indices have no gaps and
        // MaxBetTier can be computed from the count.
        for (var index = StartingIndex; index <= last && GetBetTier(index) is { CostMultiplier: > 0 } tier; index++)
            tiers.Add(tier);
        return tiers;
    }

    public IBetTier GetBetTier(int index) => BetTierFactory.Get(stageType, index);

    public bool IsMaxBetTier(IBetTier tier) => tier.TierIndex == MaxBetTier;

    public IBetTier GetDefaultTier(string stageReference)
    {
        var key = DefaultKey(stageReference);
        // A stored index outside the available tiers is moved to the nearer end of the range.
        if (SessionStore.Contains(key))
            return GetBetTier(SessionStore.GetInt(key).Clamp(StartingIndex, MaxBetTier));
        var index =
            stageReference == StageStore.JACKPOT
                ? JackpotHelper.MinBetTierToUnlockJackpot
                : SettingStore.GetInt(BET_SCALE_DEFAULT_TIER);
        // A default below 1 means playing without any multiplier, so the factory is not asked.
        return index < 1 ? new NoMultiplierBetTier() : GetBetTier(index);
    }

    public IBetTier GetSelectedTier(string stageReference) =>
        SessionStore.Contains(SelectedKey(stageReference))
            ? GetBetTier(SessionStore.GetInt(SelectedKey(stageReference)))
            : GetDefaultTier(stageReference);

    public void StoreBetTierAsDefault(IBetTier tier, string stageReference) =>
        SessionStore.Set(DefaultKey(stageReference), tier.TierIndex);

    public void StoreBetTierAsSelected(IBetTier tier, string stageReference) =>
        SessionStore.Set(SelectedKey(stageReference), tier.TierIndex);

    static string DefaultKey(string stageReference) => string.Format(SessionStore.BET_TIER_KEY, stageReference);

    static string SelectedKey(string stageReference) =>
        string.Format(SessionStore.SELECTED_BET_TIER_KEY, stageReference);
}
