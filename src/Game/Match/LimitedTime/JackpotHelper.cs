namespace Brindlex.Match;

/// <summary>The running jackpot. It grows with the time spent outside jackpot games, and restarts when it is won or passes its cap.</summary>
public static class JackpotHelper
{
    const string WonKey = "jackpot_won_key";

    static readonly IntUserData bankedSeconds = new("jackpot_cumulated_seconds", 0);
    static readonly DateTimeUserData increaseStart = new("jackpot_increase_start_time", null);
    static readonly DateTimeUserData increaseEnd = new("jackpot_increase_end_time", null);
    static readonly DateTimeUserData lastUnlock = new("jackpot.last_stage_unlock_date_time", null);

    public static int MinBetTierToUnlockJackpot => SettingStore.GetInt("jackpot.min_bet_tier_to_unlock_jackpot");

    public static bool IsJackpotStageAlwaysActive =>
        Feature.Enabled(Feature.AlwaysActiveJackpotStage)
            && UserDataStore.Level >= StageStore.GetJackpotStage()?.UnlockLevel
        || PlayerSubscriptionHelper.Active;

    /// <summary>A stage that is always open is recommended only to a player who can well afford it.</summary>
    public static bool IsJackpotStageRecommendable =>
        !IsJackpotStageAlwaysActive
        || (PlayerItemStore.Get(Item.SOFT_CURRENCY)?.Quantity ?? 0)
            >= (long)StageStore.LastUnlockedStage(UserDataStore.Level, false).BaseCost
                * SettingStore.GetInt("jackpot.soft_currency_requirement");

    public static DateTime LastStageUnlockDateTime
    {
        get => lastUnlock.Get() ?? Tollver.Epoch;
        set => lastUnlock.Set(value);
    }

    /// <summary>The seconds of the period not yet banked; never negative, even when the clock was set back.</summary>
    public static int IncreaseCurrentSeconds =>
        increaseStart.Get() is { } start
            ? Math.Max(0, ((increaseEnd.Get() ?? SystemTime.Now) - start).TotalSeconds.RoundToNearestInt())
            : 0;

    /// <inheritdoc cref="GetJackpotCurrentAmount(long)"/>
    public static long GetJackpotCurrentAmount() =>
        GetJackpotCurrentAmount(LimitedTimeStageHelper.GetHus(StageStore.JACKPOT).Cost(1).Amount);

    /// <summary>Not only a question: a jackpot that has grown past its cap restarts when its amount is read.</summary>
    /// <param name="husCost">The cost of the stage that the jackpot follows.</param>
    public static long GetJackpotCurrentAmount(long husCost)
    {
        var amount = Amount();
        if (!JackpotAmountCalculator.MaxAmountExceeded(amount, husCost))
            return amount;
        ResetJackpotAmountAndTimeIfApplicable(forceReset: true);
        return Amount();

        long Amount() =>
            JackpotAmountCalculator.GetJackpotCurrentAmount(husCost, bankedSeconds.Get() + IncreaseCurrentSeconds);
    }

    public static long GetJackpotStageCost(IBetTier? bet, int userLevel) =>
        (StageStore.GetJackpotStage()!.Cost(userLevel, null).Amount * (bet?.CostMultiplier ?? 1)).RoundTo(1);

    public static long GetTierReward(IBetTier? bet, int tierIndex) =>
        new JackpotTiers(
            LimitedTimeStageHelper.GetHus(StageStore.JACKPOT),
            bet ?? new NoMultiplierBetTier()
        ).GetRewardsForAllTiers()[tierIndex];

    public static bool IsJackpotUnlocked(IBetTier bet) => bet.TierIndex >= MinBetTierToUnlockJackpot;

    /// <summary>A won jackpot keeps its amount until the next restart check.</summary>
    public static void MarkJackpotWon() => UserDataStore.Set(WonKey, true);

    public static bool ResetJackpotAmountAndTimeIfApplicable(bool forceReset)
    {
        if (!forceReset && !UserDataStore.GetBool(WonKey, false))
            return false;
        JackpotAmountCalculator.ResetJackpotAmount();
        UserDataStore.Set(WonKey, false);
        ResetTime();
        return true;
    }

    public static void UnlockJackpotStage()
    {
        ResetJackpotAmountAndTimeIfApplicable(forceReset: true);
        ResumeJackpotIncrease();
        // Asking for the record would make it, and the room explains itself only to a player who has none.
        var rewardEvent = LimitedTimeStageHelper.RewardEventReference(StageStore.JACKPOT);
        if (Feature.Enabled(Feature.ResetJackpotHorseshoeProgress) && PlayerEventParticipationStore.Exists(rewardEvent))
            PlayerEventParticipationStore.Get(rewardEvent).ResetEventProgress();
        LastStageUnlockDateTime = SystemTime.Now;
    }

    public static void ResumeJackpotIncrease()
    {
        bankedSeconds.Set(bankedSeconds.Get() + IncreaseCurrentSeconds);
        increaseStart.Set(SystemTime.Now);
        increaseEnd.Set(null);
    }

    public static void PauseJackpotIncrease() => increaseEnd.Set(SystemTime.Now);

    /// <summary>Stops the clock at 0 until the next resume.</summary>
    public static void ResetTime()
    {
        bankedSeconds.Set(0);
        increaseStart.Set(null);
        increaseEnd.Set(null);
    }
}
