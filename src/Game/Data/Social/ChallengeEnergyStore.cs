/*
 * Keeps challenge energy as the quantity of a player item and refills it lazily. Reading
 * CurrentChallengeEnergy counts the periods since a stored time, grants that many units up to the
 * capacity and moves the time on. EnergyDeficit, EnergyCapped, RefillToCapacity and Spend go
 * through that getter, so they can grant units too.
 */
namespace Brindlex.Data;

/// <summary>What friend challenges are paid with. It refills with time, and reading it is what grants the units that are due.</summary>
public static class ChallengeEnergyStore
{
    public const string ITEM_REFERENCE = "challenge_energy";
    const string LAST_FREE_CHALLENGE_ENERGY_GRANTED = "last_free_challenge_energy_granted";

    public static int ChallengeEnergyCapacity =>
        SettingStore.GetInt("challenge_energy_capacity") + PlayerSubscriptionHelper.BonusChallengeEnergy;
    public static int MinutesPerChallengeEnergy => SettingStore.GetInt("minutes_per_challenge_energy");

    public static DateTime LastFreeChallengeEnergyGranted
    {
        // A null here becomes DateTime.MinValue, so a refill up to the capacity is due at the next
        // read with server time.
        get =>
            Tollver.UnlessFurtherAhead(
                UserDataStore.GetDate(LAST_FREE_CHALLENGE_ENERGY_GRANTED),
                MinutesPerChallengeEnergy.Minutes()
            ) ?? DateTime.MinValue.SetKind(DateTimeKind.Utc);
        set => UserDataStore.Set(LAST_FREE_CHALLENGE_ENERGY_GRANTED, Tollver.StringFromDate(value));
    }

    public static TimeSpan TimeUntilNextEnergy =>
        LastFreeChallengeEnergyGranted.AddMinutes(MinutesPerChallengeEnergy) - SystemTime.Now;
    public static int EnergyDeficit => ChallengeEnergyCapacity - CurrentChallengeEnergy;
    public static bool EnergyCapped => CurrentChallengeEnergy >= ChallengeEnergyCapacity;

    public static int CurrentChallengeEnergy
    {
        get
        {
            var energy = (int)(PlayerItemStore.Get(ITEM_REFERENCE)?.Quantity ?? 0);
            // At capacity the stored time stands still, which is why Spend has to restart it.
            if (!Vesker.HasServerTime || energy >= ChallengeEnergyCapacity)
                return energy;
            var due = (SystemTime.Now - LastFreeChallengeEnergyGranted).TotalMinutes / MinutesPerChallengeEnergy;
            // A period of zero minutes makes the quotient infinite or NaN and grants nothing.
            if (!double.IsFinite(due) || due < 1)
                return energy;

            // With 30 minutes per unit, 100 minutes gone and 1 of 5 units left, due is 3.33: 3 are
            // granted, the time moves 90 minutes and 10 minutes carry over. Taking the minimum
            // before the cast keeps a huge due within int.
            var granted = (int)Math.Min(due, ChallengeEnergyCapacity - energy);
            Grant(granted);
            // By whole periods, so that the one begun counts towards the next unit.
            LastFreeChallengeEnergyGranted = LastFreeChallengeEnergyGranted.AddMinutes(
                (double)granted * MinutesPerChallengeEnergy
            );
            return energy + granted;
        }
    }

    public static void Grant(int amount) => PlayerItemStore.Grant(ITEM_REFERENCE, amount);

    /// <summary>Downwards as well.</summary>
    public static void RefillToCapacity() => Grant(EnergyDeficit);

    /// <summary>Does nothing when there is too little.</summary>
    public static void Spend(int amount)
    {
        var energy = CurrentChallengeEnergy;
        var capacity = ChallengeEnergyCapacity;
        if (energy < amount)
            return;
        // Leaving the full state starts a new period now; otherwise the time spent at capacity
        // would be paid out at the next read.
        if (energy >= capacity && energy - amount < capacity)
            LastFreeChallengeEnergyGranted = SystemTime.Now;
        Grant(-amount);
    }
}
