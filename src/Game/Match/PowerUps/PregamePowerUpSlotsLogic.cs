/*
 * Runs the row of power-up slots shown before a match, where a locked slot can be opened and an
 * open one drawn again. The constructor locks the last slots of the starting list. RespinOrUnlock
 * is the main path: it settles whether the action is free, charges if not, draws for an open slot,
 * and then uses up the free use or raises the next price. PowerUpSlotCost reads the same slot
 * state, so the price shown is the one charged as long as nothing changes in between.
 */
namespace Brindlex.Match;

/// <summary>The reels that show a match's power-ups before it starts. Locked ones can be bought, open ones spun again.</summary>
public sealed class PregamePowerUpSlotsLogic
{
    public const string RESPIN_COST_KEY = "powerup_respin_cost";
    public const string LOCKED_COST_KEY = "powerup_unlock_cost";
    public const string NUM_LOCKED_REELS_KEY = "num_locked_powerup_reels";
    public const string FTUE_UNLOCK_KEY = "ftue.free_slot_unlock";

    sealed class Slot(PowerUp powerUp, bool locked)
    {
        public PowerUp CurrentPowerUp { get; set; } = powerUp;
        public bool Locked { get; set; } = locked;

        /// <summary>Paid ones only; each doubles the next price.</summary>
        public int Respins { get; set; }
    }

    readonly ICurrencySpender spender;
    readonly IPowerUpFetcher fetcher;
    /// <summary>
    /// Fixed at construction from the stage's journey multipliers, and applied to unlock prices as
    /// well as respins.
    /// </summary>
    readonly float costMultiplier;
    readonly List<Slot> slots = [];

    public PregamePowerUpSlotsLogic(
        ICurrencySpender spender,
        List<PowerUp> startingPowerUps,
        Stage stage,
        IPowerUpFetcher fetcher
    )
    {
        this.spender = spender;
        this.fetcher = fetcher;
        costMultiplier = JourneyMultipliersHelper.GetJourneyMultiplierValue(
            JourneyMultiplier.BonusTypes.PowerupRespinDiscount,
            stage
        );
        // With 5 power-ups and 2 locked reels this is 3, so indexes 3 and 4 start locked. If the
        // setting is at least the number of power-ups, all of them do.
        var firstLocked = startingPowerUps.Count - SettingStore.GetInt(NUM_LOCKED_REELS_KEY);
        foreach (var powerUp in startingPowerUps)
            slots.Add(new Slot(powerUp, locked: slots.Count >= firstLocked));
    }

    public bool IsFreeAdSpinAvailable { get; set; }
    public int AdsWatchedCount { get; set; }

    /// <summary>What the player takes into the match.</summary>
    public List<PowerUp> UnlockedPowerups => slots.FindAll(slot => !slot.Locked).Map(slot => slot.CurrentPowerUp);

    public List<PowerUp> AllPowerUps => slots.Map(slot => slot.CurrentPowerUp);

    public int SlotCount() => slots.Count;

    public int UnlockedSlotCount() => slots.Count(slot => !slot.Locked);

    public bool IsSlotLocked(int index) => slots[index].Locked;

    public PowerUp PowerUpInSlot(int index) => slots[index].CurrentPowerUp;

    public bool IsSlotFree(int index) => IsFreeAdSpinAvailable || IsFreeFTUEUnlockAvailable(index);

    /// <summary>
    /// Holds only while the slot is locked and has not been marked as unlocked in the store, so an
    /// open slot never gets this free use.
    /// </summary>
    public bool IsFreeFTUEUnlockAvailable(int index) =>
        SettingStore.GetBool(FTUE_UNLOCK_KEY) && IsSlotLocked(index) && !PowerUpStore.HasPowerUpSlotBeenUnlocked(index);

    /// <summary>A face to show while the reel spins.</summary>
    public PowerUpType GetRandomType(int index) => fetcher.Replace(index, null)?.Type ?? PowerUpType.None;

    /// <summary>
    /// A locked slot takes its price from the setting at its own index, so that array must reach
    /// the last locked slot. An open slot doubles per paid respin: a base of 10 after 2 respins
    /// costs 40, and a multiplier of 0.8 brings that to 32.
    /// </summary>
    public ICost PowerUpSlotCost(int index)
    {
        var price = IsSlotLocked(index)
            ? SettingStore.GetIntArray(LOCKED_COST_KEY)[index]
            : (int)(SettingStore.GetInt(RESPIN_COST_KEY) * Math.Pow(2, slots[index].Respins));
        var discounted = (costMultiplier * price).RoundToNearestInt();
        return IsSlotFree(index) ? new SimpleCost(discounted, 0) : new SimpleCost(price, discounted);
    }

    /// <summary>False, and nothing changes, when it cannot be paid. Unlocking reveals what was drawn at the start.</summary>
    public bool RespinOrUnlock(int index)
    {
        var slot = slots[index];
        // Read once, before anything changes, so that the charge and the use of the free spin rest
        // on the same answer.
        var free = IsSlotFree(index);
        if (
            !free
            && !spender.Charge(CurrencySpendReason.PowerUpShuffle, Item.HARD_CURRENCY, PowerUpSlotCost(index).FinalCost)
        )
            return false;
        // The draw must come before the slot is opened below, or unlocking would replace the
        // hidden power-up instead of revealing it. When the fetcher finds no replacement, the
        // current one stays.
        if (!slot.Locked)
            slot.CurrentPowerUp = fetcher.Replace(index, slot.CurrentPowerUp) ?? slot.CurrentPowerUp;
        // UseFreeUse must also run while the slot is still locked, since the free unlock is only
        // recognised on a locked slot. A free respin does not raise the next price, and neither
        // does an unlock.
        if (free)
            UseFreeUse(index);
        else if (!slot.Locked)
            slot.Respins++;
        slot.Locked = false;
        return true;
    }

    /// <summary>
    /// Spends one free use at most, the ad spin first, so a free unlock is kept when both are
    /// available.
    /// </summary>
    public void UseFreeUse(int index)
    {
        if (IsFreeAdSpinAvailable)
            IsFreeAdSpinAvailable = false;
        else if (IsFreeFTUEUnlockAvailable(index))
            PowerUpStore.MarkSlotUnlocked(index);
    }
}
