/*
 * Checks StudioCredit against a world clock that runs a year ahead, sees all the credit spent, and
 * then comes back.
 */
namespace Brindlex.Server.Tests;

public sealed class StudioCreditTests
{
    [Fact]
    public async Task ItGrowsOnAfterAPurchaseWithTheClockAhead()
    {
        await using var world = await TestWorld.Start();
        var player = await world.SignIn();
        long CentsAfter(int days, long spent = 0)
        {
            world.Now = world.Now.AddDays(days);
            return world.Change(db =>
            {
                var credit = new StudioCredit(db, player.Id);
                if (spent > 0)
                    credit.Spend(spent);
                return credit.Cents;
            });
        }

        // The purchase leaves nothing and the clock's return adds nothing, yet one more day brings
        // 200 cents: growth must go on from the returned date, not wait a year for the old one.
        Assert.Equal(0, CentsAfter(days: 365, spent: 10_000));
        Assert.Equal(0, CentsAfter(days: -365));
        Assert.Equal(200, CentsAfter(days: 1));
    }
}
