/*
 * Gathers static members about the jackpot stage: whether it is open, its cost and rewards by bet,
 * and the pausing and resetting of its increase. Each member throws NotImplementedException, so
 * reading a property fails just as calling a method does, and no state is kept or changed here.
 */
namespace Brindlex.Progression;

public static class JackpotHelper
{
    public static bool IsJackpotStageAlwaysActive => throw new NotImplementedException();
    public static int MinBetTierToUnlockJackpot => throw new NotImplementedException();
    public static bool IsJackpotStageRecommendable => throw new NotImplementedException();
    /// <summary>
    /// The getter and the setter both throw, so no date is stored.
    /// </summary>
    public static DateTime LastStageUnlockDateTime { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public static int IncreaseCurrentSeconds => throw new NotImplementedException();
    public static long GetJackpotCurrentAmount(long husCost) => throw new NotImplementedException();
    /// <summary>
    /// The signature accepts a null bet, as does GetTierReward, whereas IsJackpotUnlocked asks for
    /// a bet that is not null.
    /// </summary>
    public static long GetJackpotStageCost(IBetTier? bet, int userLevel) => throw new NotImplementedException();
    public static long GetTierReward(IBetTier? bet, int tierIndex) => throw new NotImplementedException();
    public static bool IsJackpotUnlocked(IBetTier bet) => throw new NotImplementedException();
    public static bool ResetJackpotAmountAndTimeIfApplicable(bool forceReset) => throw new NotImplementedException();
    public static void MarkJackpotWon() => throw new NotImplementedException();
    public static void UnlockJackpotStage() => throw new NotImplementedException();
    public static void ResumeJackpotIncrease() => throw new NotImplementedException();
    public static void PauseJackpotIncrease() => throw new NotImplementedException();
    public static void ResetTime() => throw new NotImplementedException();
}
