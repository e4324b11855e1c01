namespace Brindlex.Data;

/// <summary>What the player was trying to do when the store was opened.</summary>
public enum StorePurchaseContext
{
    None,
    Store,
    CategoryShuffler,
    PremiumCategoryShuffler,
    DailyDoubleFinder,
    FinalBrindlexShuffler,
    PowerupRespin,
    PowerupPurchase,
    WinStreakSaver,
    ReplayGame,
    HeartRefill,
    QuestionRetry,
    CategoryPurchase,
    PreGamePowerUps,
}
