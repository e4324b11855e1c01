namespace Brindlex.Match;

/// <summary>The fee of the win-streak room, which may rise with the streak that a win would reach.</summary>
public sealed class WinStreakEventGameCharger : GameCharger
{
    public override GameCost Cost
    {
        get
        {
            var stage = StageStore.GetWinStreakStage()!;
            var amount = Feature.Enabled(Feature.WinStreakTieredCost)
                ? TieredCost(stage.Stats.WinLossStreak + 1)
                : stage.BaseCost;
            return new GameCost(amount, stage.CostCurrencyType);
        }
    }

    // A streak can outgrow the table; it then pays the last price.
    static int TieredCost(int streak)
    {
        while (streak > 1 && !SettingStore.ContainsKey(WinStreakEventRewards.GetKey(streak, "cost")))
            streak--;
        return SettingStore.GetInt(WinStreakEventRewards.GetKey(Math.Max(1, streak), "cost"));
    }
}
