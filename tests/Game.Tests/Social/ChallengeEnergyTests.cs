/*
 * Checks that reading CurrentChallengeEnergy itself grants what is due: one unit per 30 minutes up
 * to the capacity of 5, and only once server time is set.
 */
using static Brindlex.Data.ChallengeEnergyStore;

namespace Brindlex.Game.Tests;

public sealed class ChallengeEnergyTests
{
    [Theory]
    [InlineData(true, 2, 75, 4, 60)]
    [InlineData(true, 4, 600, 5, 30)]
    [InlineData(true, 7, 600, 7, 0)]
    [InlineData(false, 2, 600, 2, 0)]
    public void ReadingGrantsTheUnitsThatAreDue(bool serverTime, int held, int minutesAgo, int energy, int minutesUsed)
    {
        using var game = new TestGame();
        Brindlex.RefData.SettingStore.Set("challenge_energy_capacity", 5);
        Brindlex.RefData.SettingStore.Set("minutes_per_challenge_energy", 30);
        if (serverTime)
            SystemTime.SetServerTime(Repeatable.Now);
        Grant(held);
        LastFreeChallengeEnergyGranted = SystemTime.Now.AddMinutes(-minutesAgo);
        var last = LastFreeChallengeEnergyGranted;

        // The energy is read first, because that read does the granting. 75 minutes pay for 2
        // units, so the timestamp moves on by 60 and the other 15 still count.
        Assert.Equal(energy, CurrentChallengeEnergy);
        Assert.Equal(last.AddMinutes(minutesUsed), LastFreeChallengeEnergyGranted);
    }
}
