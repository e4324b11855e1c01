/*
 * Declares the members of a store for challenge energy: its capacity, its current amount, the time
 * until the next unit, and ways to load, grant, refill and spend. ITEM_REFERENCE is the one member
 * with a value; using any other throws NotImplementedException, so no running path may reach them.
 */
namespace Brindlex.Social;

public static class ChallengeEnergyStore
{
    public const string ITEM_REFERENCE = "challenge_energy";
    public static int ChallengeEnergyCapacity => throw new NotImplementedException();
    public static int MinutesPerChallengeEnergy => throw new NotImplementedException();
    public static DateTime LastFreeChallengeEnergyGranted { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public static TimeSpan TimeUntilNextEnergy => throw new NotImplementedException();
    public static int CurrentChallengeEnergy => throw new NotImplementedException();
    public static int EnergyDeficit => throw new NotImplementedException();
    public static bool EnergyCapped => throw new NotImplementedException();
    public static void Load(bool force) => throw new NotImplementedException();
    public static void Grant(int amount) => throw new NotImplementedException();
    public static void RefillToCapacity() => throw new NotImplementedException();
    public static void Spend(int amount) => throw new NotImplementedException();
}
