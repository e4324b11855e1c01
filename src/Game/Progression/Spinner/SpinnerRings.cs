/*
 * Joins the regular and premium spinners into one pair of rings and turns a spin into indexes that
 * match the tiles. The constructor sorts each spinner's prizes by slot and builds the reward lists
 * in the same order, so an index found in a prize list also picks the reward to grant. Both spin
 * methods test whether the player can pay, then draw and grant inside one transaction, and log
 * only after it has committed.
 */
namespace Brindlex.Progression;

/// <summary>A spin that has been paid for and paid out. A regular one wins nothing on the inner ring.</summary>
public sealed record SpinResult(int OuterIndex, int? InnerIndex, int TokensCharged);

/// <summary>The prizes of both rings as the tiles show them, and the spins that win them.</summary>
public sealed class SpinnerRings
{
    readonly List<SpinnerPrize> outerPrizes;
    readonly List<SpinnerPrize> innerPrizes;

    public SpinnerRings()
    {
        Regular = SpinnerStore.DailySpinner ?? throw new InvalidValueException("There is no daily spinner.");
        Premium = SpinnerStore.PremiumSpinner ?? throw new InvalidValueException("There is no premium spinner.");
        outerPrizes = InSlotOrder(Regular);
        innerPrizes = InSlotOrder(Premium);
        Outer = [.. outerPrizes.Select(OutputOf)];
        Inner = [.. innerPrizes.Select(OutputOf)];
    }

    public Spinner Regular { get; }
    public Spinner Premium { get; }
    public IReadOnlyList<Reward> Outer { get; }
    public IReadOnlyList<Reward> Inner { get; }

    /// <returns>None, with nothing changed, for a player who cannot pay.</returns>
    public SpinResult? SpinRegular(bool useFreeSpin)
    {
        if (!Regular.GetCanAfford(useFreeSpin))
            return null;
        // Asking for a free spin is not enough: with useFreeSpin true but its conditions unmet,
        // the full CostAmount is reported. Read before Spin, so it reflects the state in which the
        // player asked.
        var tokens = useFreeSpin && Regular.AllFreeSpinConditionsMet ? 0 : Regular.CostAmount;
        using var transaction = new Transaction();
        var outer = outerPrizes.IndexOf(Regular.Spin(useFreeSpin));
        Outer[outer].Grant(1, Vesker.User);
        transaction.Commit();

        BrindlexLogger.SpinnerCurrencySpend(tokens, tokens > 0 ? "token_regular" : "free_spin", "spinner_regular");
        BrindlexLogger.SpinnerRewardReceive(Outer[outer], premium: false, free: tokens == 0);
        return new(outer, null, tokens);
    }

    /// <inheritdoc cref="SpinRegular"/>
    public SpinResult? SpinPremium()
    {
        if (!Premium.GetCanAfford(withFreeSpin: false))
            return null;
        using var transaction = new Transaction();
        var inner = innerPrizes.IndexOf(Premium.Spin(useFreeSpinIfAvailable: false));
        // The outer prize of a premium spin is drawn straight by weight, not through Regular.Spin,
        // so the result reports the premium cost alone.
        var outer = outerPrizes.IndexOf(Regular.ChoosePrizeByWeight());
        Outer[outer].Grant(1, Vesker.User);
        Inner[inner].Grant(1, Vesker.User);
        transaction.Commit();

        BrindlexLogger.SpinnerCurrencySpend(Premium.CostAmount, "token_premium", "spinner_premium");
        BrindlexLogger.SpinnerRewardReceive(Outer[outer], premium: true, free: false);
        BrindlexLogger.SpinnerRewardReceive(Inner[inner], premium: true, free: false);
        return new(outer, inner, Premium.CostAmount);
    }

    static List<SpinnerPrize> InSlotOrder(Spinner spinner) =>
        [.. spinner.GetAllPrizes().OrderBy(prize => prize.SlotIndex)];

    /// <summary>
    /// The bonus is added to 1, so a bonus of .5 multiplies by 1.5. It is read at construction, and
    /// a later change needs new rings.
    /// </summary>
    static Reward OutputOf(SpinnerPrize prize) =>
        prize.RewardOutput(1 + PurchaseStore.CurrencyConversionBonus)
        ?? throw new InvalidValueException($"The prize {prize.Reference} has no reward.");
}
