/*
 * Runs single rules of the reference records against a game of their own: offer criteria, free
 * spins, tournament rounds, collection points, mastery tiers and purchases in gems. Each test puts
 * the records it needs into the static stores or builds them directly, calls one rule and compares
 * the result, often as a tuple so that a failure shows all the values together. The test framework
 * makes a new instance for every case, so each starts with a fresh TestGame and a new player, and
 * Dispose ends that game.
 */
using Brindlex.Data;
using Brindlex.RefData;
using static Brindlex.RefData.OfferCriteria;

namespace Brindlex.Game.Tests;

public sealed class RecordRuleTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The cases pin down how the text in Value is read. "1.9" is met at level 1, so the fraction
    /// is dropped and not rounded up. "1,000" is a valid number that the new player does not reach,
    /// and "FALSE" works in capitals. A criterion that needs no value accepts an empty one, and
    /// zero minutes since a purchase is not met by a player who has bought nothing.
    /// </summary>
    [Theory]
    [InlineData(CriteriaType.MaximumLevel, "1", true)]
    [InlineData(CriteriaType.MinimumLevel, "1.9", true)]
    [InlineData(CriteriaType.MinimumLevel, "1,000", false)]
    [InlineData(CriteriaType.SubscriptionActive, "FALSE", true)]
    [InlineData(CriteriaType.InAClub, "false", true)]
    [InlineData(CriteriaType.MinutesSincePurchase, "0", false)]
    [InlineData(CriteriaType.CannotAffordHighestStage, "", true)]
    [InlineData(CriteriaType.MaximumLevel, "high", false)]
    public void AnOfferCriterionIsTestedOnANewPlayer(CriteriaType criterion, string value, bool fulfilled)
    {
        Assert.Equal(fulfilled, new OfferCriteria { Criteria = criterion, Value = value }.IsFulfilled(game.User));
        // Only text that cannot be read as a number is reported as an error. A criterion that is
        // merely not met stays silent.
        Assert.Equal(value == "high" ? 1 : 0, game.Reports.Count);
    }

    [Fact]
    public void AFreeSpinKeepsTheTokensAndComesBackOnlyAfterItsInterval()
    {
        Flags.Set(Feature.DailySpinnerPopup, false);
        var wheel = SpinnerStore.DailySpinner!;
        // Exactly one paid spin's worth of tokens. The first spin is free and leaves them, so
        // another is affordable. The second has to take them, after which neither tokens nor a
        // free spin are left.
        PlayerItemStore.Grant(wheel.CostItemReference, wheel.CostAmount);

        wheel.Spin(useFreeSpinIfAvailable: true);
        Assert.True(wheel.GetCanAfford(withFreeSpin: true));
        wheel.Spin(useFreeSpinIfAvailable: true);
        Assert.False(wheel.GetCanAfford(withFreeSpin: true));

        SystemTime.Travel(TimeSpan.FromMinutes(wheel.FreeSpinMinutes).Add(TimeSpan.FromSeconds(1)));
        Assert.Equal(0, wheel.TokensToCharge);
    }

    /// <summary>
    /// Round 8 ends at "end", round 9 runs from one to two hours later. At the end itself round 8
    /// is still the current one but no longer active. A minute later round 9 is current and waits
    /// for its start, and at 60 minutes it is active, since the start counts. At 200 minutes round
    /// 9 is over too, and -1 stands for no round.
    /// </summary>
    [Theory]
    [InlineData(-1, 8, true)]
    [InlineData(0, 8, false)]
    [InlineData(1, 9, false)]
    [InlineData(60, 9, true)]
    [InlineData(200, -1, false)]
    public void ATournamentFollowsTheIterationsThatTheServerAnnounced(
        int minutesAfterTheEnd,
        int iteration,
        bool active
    )
    {
        var end = SystemTime.Now.AddMinutes(-minutesAfterTheEnd);
        TournamentLeaderboard Round(int number, int from, int to) =>
            new()
            {
                TournamentReference = "cup",
                Iteration = number,
                StartDate = end.AddHours(from),
                EndDate = end.AddHours(to),
            };
        // Handed over out of order, so the right round must be found by its dates and not by its
        // position in the list.
        TournamentStore.SetTournamentLeaderboards([Round(9, 1, 2), Round(7, -3, -2), Round(8, -1, 0)]);
        var cup = new Tournament { Reference = "cup" };

        Assert.Equal((iteration, active), (cup.Iteration, cup.Active));
    }

    [Theory]
    [InlineData(4, 62)]
    [InlineData(1, 10)]
    public void AScalingCollectionPaysByThePlaceAndTheFeeOfTheStage(int played, int points)
    {
        // Ten stages whose fee grows with their place, from 0 for s0 to 900 for s9.
        StageStore.AddFromList(
            Enumerable
                .Range(0, 10)
                .Select(place => new Stage
                {
                    Reference = $"s{place}",
                    UnlockLevel = place,
                    BaseVisible = true,
                    BaseCost = 100 * place,
                })
        );
        var collection = new JourneyCollection
        {
            CollectionType = JourneyCollection.JourneyCollectionType.InstantRewardTierScaling,
            PointChances = [10, 20, 30, 40, 50, 60],
            PointsHus = 2,
            BaseRoot = 2,
        };

        // Both cases are measured against s4. Playing s4 itself gives 62 points, while s1, three
        // places lower and with a fee of 100 instead of 400, gives only 10.
        Assert.Equal(points, collection.PointRoll(StageStore.Get($"s{played}")!, StageStore.Get("s4")!));
    }

    [Fact]
    public void AMasteryItemCountsTowardsOneTierAfterTheOther()
    {
        // The mastery item refers to an ordinary item by the same reference, so that item has to
        // be in the store before any are granted.
        ItemStore.Add(new Item { Reference = "shell", Type = "mastery_item" });
        var shell = new MasteryItem { Reference = "shell", Requirements = [3, 5, 8] };

        shell.Grant(9);

        // The requirements are counted per tier and not as running totals. Of the 9 items, 3 fill
        // tier 1 and 5 fill tier 2, which leaves 1 towards the 8 of tier 3, so 7 are still needed.
        Assert.Equal((2, 7, 1), (shell.PlayerTier, shell.RequiredForTier(3), shell.AmountForTier(2)));
    }

    [Fact]
    public void APurchaseInGemsPaysOutOnlyWhenThePriceWasTaken()
    {
        RewardStore.Add(new Reward("tokens", Reward.Model.Item, Item.REGULAR_SPINNER_TOKEN, 5));
        var purchase = new Purchase
        {
            InputItemReference = Item.HARD_CURRENCY,
            Cost = 10,
            RewardReferenceReference = "tokens",
        };
        PlayerItemStore.Grant(Item.HARD_CURRENCY, 15);

        // With 15 gems the first purchase at 10 succeeds and leaves 5, which is too little for the
        // second. The tuple is evaluated from left to right, so the order of the two results is
        // the order of the purchases.
        Assert.Equal((true, false), (purchase.Buy(), purchase.Buy()));
        // 5 tokens and not 10 show that the refused purchase handed out nothing, and 5 gems that
        // it took nothing.
        Assert.Equal((5, 5), (game.User.HardCurrency, PlayerItemStore.Get(Item.REGULAR_SPINNER_TOKEN)!.Quantity));
    }
}
