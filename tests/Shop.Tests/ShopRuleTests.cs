/*
 * Checks the rules for savings, segments and daily drips by calling the helpers and stores
 * directly, without taps on a screen. xUnit creates the class anew for each case, so each has its
 * own TestGame, which Dispose ends. Cases prepare the user, the flags, the clock or the stored
 * data first and then ask the helper.
 */
namespace Brindlex.Shop.Tests;

public sealed class ShopRuleTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("p_001", "0%")]
    [InlineData("p_003", "20%")]
    [InlineData("p_008", "12%")]
    [InlineData("p_040", "68%")]
    [InlineData("p_050", "68%")]
    [InlineData("membership", "0%")]
    public void APacksSavingsAreMeasuredAgainstTheBasePackOfItsKind(string purchase, string savings) =>
        Assert.Equal(
            savings,
            TextFormatter.CeilingPercent((float)PurchaseHelper.GetSavings(PurchaseStore.Get(purchase)!, game.User))
        );

    [Theory]
    [InlineData("opening_night_1", "50%")]
    [InlineData("starter_pack_small", "46%")]
    [InlineData("curtain_call", "81%")]
    [InlineData("club_round_1", "36%")]
    [InlineData("straight_to_vip", "0%")]
    public void AnOffersSavingsAreADiscountOrABonus(string choice, string savings) =>
        Assert.Equal(
            savings,
            TextFormatter.Percent(OfferSavingsCalculator.Get(OfferGroupStore.GetChoice(choice)!, game.User))
        );

    /// <summary>
    /// Spending 10,000 brings in p_011. Only with segmentation on does it also remove p_001.
    /// </summary>
    [Theory]
    [InlineData(0, true, "p_001 p_002 p_050 p_003 p_004 p_005 p_006")]
    [InlineData(10_000, true, "p_002 p_050 p_003 p_004 p_011 p_005 p_006")]
    [InlineData(10_000, false, "p_001 p_002 p_050 p_003 p_004 p_011 p_005 p_006")]
    public void TheSegmentChoosesThePacksOfGems(int spent, bool segmented, string packs)
    {
        game.User.TotalAmountSpent = spent;
        Flags.Set(Feature.SegmentedIAP, segmented);
        Assert.Equal(
            packs.Split(' ').Order(),
            PurchaseHelper
                .RetrievePurchasesWithItemReference(Item.HARD_CURRENCY, game.User)
                .Select(pack => pack.Reference)
                .Order()
        );
    }

    [Fact]
    public void ADripsDaysRunFromTheRefreshTimeAndOneThatIsMissedIsLost()
    {
        var drip = PurchaseDripHelper.HardCurrency;
        // Travel takes a span, not a time, so this difference puts the clock at 22:00.
        SystemTime.Travel(SystemTime.LastMidnight.AddHours(22) - SystemTime.Now);
        PurchaseDripHelper.SetActiveDripPurchase(PurchaseStore.Get("p_050")!);
        drip.CustomGrant();

        // The hours add up: at 03:00 the new day has not begun, at 05:00 it has, and five days
        // later the last portion is open.
        foreach (var (hours, daysLeft, available) in new[] { (5, 6, false), (2, 5, true), (5 * 24, 0, true) })
        {
            SystemTime.Travel(TimeSpan.FromHours(hours));
            Assert.Equal((daysLeft, available), (drip.DaysLeft, drip.IsDripClaimAvailable()));
        }
        drip.CustomGrant();
        // Two grants of 60 make 120; the portions of the days between are gone.
        Assert.Equal(
            (120, false, true),
            (game.User.HardCurrency, drip.IsDripPurchaseActive(), drip.IsDripPurchaseAvailable())
        );
    }

    /// <summary>
    /// One text is broken JSON, the other is readable but has no valid date. Both must read as no
    /// drip instead of throwing.
    /// </summary>
    [Theory]
    [InlineData("{")]
    [InlineData("""{"ItemReference":"hard_currency","ItemRawQuantity":420,"DripCount":7,"StartDateString":"soon"}""")]
    public void ADamagedDripCountsAsNone(string stored)
    {
        UserDataStore.Set("active_hard_currency_purchase_drip", stored);
        Assert.False(PurchaseDripHelper.HardCurrency.IsDripPurchaseActive());
    }
}
