/*
 * Checks which offer groups may start together, how long they rest and how often they return.
 * Group stores a group with one offer, Trigger announces a moment in the game and tells whether
 * something started, and Running lists what is active now. Time passes only through
 * SystemTime.Travel where a test needs it.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

public sealed class OfferTests : RulesTest
{
    public OfferTests() => Set((OfferManager.ConcurrentOfferLimitKey, 2));

    /// <summary>
    /// Asked afresh at each use and sorted by name, so the order in which offers started does not
    /// matter.
    /// </summary>
    static IEnumerable<string> Running => OfferManager.CurrentlyActiveOffers.Select(offer => offer.OfferGroup).Order();

    static bool Trigger(string moment = "lobby") => OfferManager.Trigger(moment, Vesker.User);

    static void Group(string name, int priority, string trigger = "lobby", bool overrides = false) =>
        OfferGroupStore.Set(
            new OfferGroup
            {
                Reference = name,
                Priority = priority,
                Trigger = trigger,
                OverridePriorityRules = overrides,
                Enabled = true,
                DurationMinutes = 60,
                CooldownMinutes = 30,
                MaxActivations = 2,
                Offers = [new Offer { Reference = name + "_deal", Enabled = true }],
            }
        );

    [Fact]
    public void OnlyTheHighestPriorityStartsAndNoMoreThanTheLimit()
    {
        // One trigger starts several groups at once. a drops out because 3 is below 5, and of the
        // three equals only b and c fit within the limit of 2 set in the constructor.
        foreach (var (name, priority) in new[] { ("a", 3), ("b", 5), ("c", 5), ("d", 5) })
            Group(name, priority);
        Assert.True(Trigger());
        Assert.False(Trigger());
        Assert.Equal(["b", "c"], Running);
    }

    [Theory]
    [InlineData(5, false, true)]
    [InlineData(7, false, false)]
    [InlineData(7, true, true)]
    public void BesideARunningOfferOnlyItsEqualsAndOverridersStart(int priority, bool overrides, bool starts)
    {
        // The two groups wait for different moments, so the first trigger starts only "running".
        Group("running", 5);
        Group("next", priority, "ministore", overrides);
        Trigger();
        // A higher priority is no advantage once something runs: 7 is refused beside 5 just
        // because it differs, unless the group overrides the rule.
        Assert.Equal(starts, Trigger("ministore"));
    }

    [Fact]
    public void AGroupCoolsDownFromItsEndAndRunsOnlySoOften()
    {
        Group("a", 1);
        Trigger();
        OfferManager.EndOffer(OfferManager.NextExpiringOffer!);
        // The steps add up to 10, 31 and 1031 minutes after the early end. The rest of 30 minutes
        // is over at 31, which shows that it counts from that end and not from the planned 60
        // minutes. The last attempt fails because both activations are used up.
        foreach (var (minutes, starts) in new[] { (10, false), (21, true), (1000, false) })
        {
            SystemTime.Travel(TimeSpan.FromMinutes(minutes));
            Assert.Equal(starts, Trigger());
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void AnOfferThatWasBoughtAfterAFailedTransactionIsGone()
    {
        Group("a", 1);
        Trigger();
        // The stores read their records anew.
        using (new Transaction()) { }
        // Fetched after the failed transaction, so this need not be the same object that was
        // started. Ending it must still remove the offer from the running ones.
        OfferManager.EndOffer(PlayerOfferStore.Get("a")!);
        Assert.Empty(Running);
    }
}
