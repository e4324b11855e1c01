using Brindlex.Data;
using Brindlex.Match;
using Brindlex.RefData;

namespace Brindlex.Bench;

/// <summary>A kind of player.</summary>
/// <param name="Cushion">Raises the stake when holding this many times the raised fee.</param>
/// <param name="BuyingRate">See <see cref="SimulatedPlayer.BuyingRate"/>.</param>
/// <param name="SpendsCredit">Turns all studio credit into gems; otherwise never opens the till.</param>
sealed record Habits(double Skill, int Cushion, double BuyingRate, bool SpendsCredit = false)
{
    public static Stage? DearestAffordable(User user) =>
        StageStore.AllNonSpecial().FindLast(stage => stage.IsUnlocked(user) && stage.BaseCost <= user.SoftCurrency);

    /// <summary>The highest that leaves the cushion, or else the lowest.</summary>
    public IBetTier Stake(User user, Stage stage, BetScale.StageTypes type)
    {
        var tiers = new BetScaleHelper(type).AllBetTiers();
        if (!BetScaleHelper.IsBetScaleActiveForStage(user.Level, stage))
            return tiers[0];
        return tiers.FindLast(bet => (long)stage.Cost(user.Level, bet).Amount * Cushion <= user.SoftCurrency)
            ?? tiers[0];
    }

    public override string ToString() => $"{Skill:P0}{(SpendsCredit ? " with credit" : "")}";
}
