/*
 * Models a prize wheel whose spin is paid in tokens or, after a set number of minutes, with a free
 * spin. Spin charges first and then draws by weight from the prizes that name this wheel. The time
 * of the last free spin is kept as user data under the wheel's own key, and the free-spin
 * conditions are worked out from it. Spin does not check the balance, so ask GetCanAfford
 * beforehand with the same choice about the free spin.
 */
using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>A wheel of prizes. A spin costs tokens unless a free one is due.</summary>
public sealed class Spinner : ReferenceRecord
{
    public const string LAST_FREE_SPIN_KEY_PREFIX = "last_free_spin_";

    BackwardsCompatibleDateTimeUserData? lastFreeSpin;

    public int CostAmount { get; init; }

    /// <summary>Below 1 the wheel has no free spins.</summary>
    public int FreeSpinMinutes { get; init; }

    [JsonPropertyName("cost_item")]
    public string CostItemReference { get; init; } = "";

    /// <summary>For testing: forces the prize with this number, from 1.</summary>
    public int CheatPrizeIndex { get; set; }

    public Item? CostItem => ItemStore.Get(CostItemReference);
    public string FreeSpinKey => LAST_FREE_SPIN_KEY_PREFIX + Reference;

    public DateTime LastFreeSpinTime
    {
        // When the check gives null, the epoch stands in, the same value that LastFreeSpin is
        // created with.
        get => Tollver.UnlessFurtherAhead(LastFreeSpin.Get(), FreeSpinMinutes.Minutes()) ?? Tollver.Epoch;
        set => LastFreeSpin.Set(value);
    }

    public TimeSpan TimeToNextFreeSpin => Tollver.TimeUntil(NextFreeSpinTime);
    /// <summary>
    /// The comparison is strict, so with exactly zero time left the spin is not due yet.
    /// </summary>
    public bool FreeSpinTimeConditionMet => FreeSpinMinutes >= 1 && TimeToNextFreeSpin < TimeSpan.Zero;
    public bool FreeSpinGameConditionMet => UserStatsHelper.GetLastGamePlayedDate() >= NextFreeSpinTime;

    /// <summary>
    /// With the popup feature enabled, waiting is not enough: the last game must also have been
    /// played at or after the moment the spin became due.
    /// </summary>
    public bool AllFreeSpinConditionsMet =>
        FreeSpinTimeConditionMet && (Feature.Disabled(Feature.DailySpinnerPopup) || FreeSpinGameConditionMet);

    public int TokensToCharge => AllFreeSpinConditionsMet ? 0 : CostAmount;

    BackwardsCompatibleDateTimeUserData LastFreeSpin => lastFreeSpin ??= new(FreeSpinKey, Tollver.Epoch);
    DateTime NextFreeSpinTime => LastFreeSpinTime.AddMinutes(FreeSpinMinutes);

    /// <summary>
    /// A missing inventory item gives a null quantity, and comparing null with the cost is false,
    /// so the answer is no.
    /// </summary>
    public bool GetCanAfford(bool withFreeSpin) =>
        (withFreeSpin && AllFreeSpinConditionsMet) || PlayerItemStore.Get(CostItemReference)?.Quantity >= CostAmount;

    public List<SpinnerPrize> GetAllPrizes() => SpinnerPrizeStore.GetAllForSpinner(Reference);

    /// <summary>Takes nothing from a player who has too little: ask <see cref="GetCanAfford"/> first.</summary>
    public void Charge(bool useFreeSpinIfAvailable)
    {
        // The conditions are read before the time is written, because writing it starts the next
        // wait and makes them false.
        if (AllFreeSpinConditionsMet && useFreeSpinIfAvailable)
            LastFreeSpinTime = SystemTime.Now;
        else
            PlayerItemStore.Get(CostItemReference)?.Consume(CostAmount);
    }

    public SpinnerPrize ChoosePrizeByWeight()
    {
        var prizes = GetAllPrizes();
        // Numbers start at 1, so 3 gives prizes[2]; a number above the prize count throws.
        if (CheatPrizeIndex > 0)
            return prizes[CheatPrizeIndex - 1];
        return Tollver.ChooseByWeight(prizes.Map(prize => KeyValuePair.Create(prize, prize.Weight)))
            ?? throw new InvalidValueException($"The spinner {Reference} has no prize to draw.");
    }

    public SpinnerPrize Spin(bool useFreeSpinIfAvailable)
    {
        Charge(useFreeSpinIfAvailable);
        return ChoosePrizeByWeight();
    }
}
