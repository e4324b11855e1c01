namespace Brindlex.Match;

/// <summary>What a match's currency went to. The names are also setting keys, in snake case.</summary>
public enum CurrencySpendReason
{
    CategoryShuffle = 0,
    PremiumShuffle = 1,
    PowerUpShuffle = 2,
    PowerUpPurchase = 3,
    WinStreakSaver = 4,
    GameCost = 5,
    PremiumWager = 6,
    DdAndFzPowerUps = 7,
    DdAndFzRetry = 8,
    DailyDoubleFinder = 9,
    PreGameDailyDoubleFinder = 10,
    PreGamePremiumShuffle = 11,
    PreGameEventPointDoubler = 12,
}
