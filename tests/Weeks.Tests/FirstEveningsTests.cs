/*
 * Lives five planned evenings in one Life, whose Live fails on faults of its own, and then checks
 * that five features were really used.
 */
namespace Brindlex.Weeks.Tests;

public sealed class FirstEveningsTests
{
    [Fact]
    public void ANewPlayerLivesThroughAWeeksEndTwoKillsAnOutageAndAWeekAway()
    {
        var friday = Repeatable.Now.Date.AddDays(2).AddHours(19);
        using var life = new Life(seed: 1, friday);
        life.Live(new(Day: 0, Matches: 6, Mishap.KilledInAMatch));
        life.Live(new(Day: 1, Matches: 6, Mishap.ServerGoneMidway));
        life.Live(new(Day: 2, Matches: 6, Mishap.KilledInTheLobby));
        life.Live(new(Day: 3, Matches: 2, Mishap.ServerGoneAtTheStart));
        // Days 4 to 10 are left out, which makes the week away.
        life.Live(new(Day: 11, Matches: 2));

        Assert.All(
            ["goals", "calendar", "spinner", "tournament", "league"],
            (string feature) => Assert.True(Features.WasTakenUp(feature, life.Diary), $"Never used: {feature}")
        );
    }
}
