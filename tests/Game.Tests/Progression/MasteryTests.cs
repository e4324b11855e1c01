/*
 * Exercises how a stage's mastery is earned by pieces or by answered clues, how a completed tier
 * is reported, and how its decorations are paid out and worn. The tests share one stage, the first
 * non-special one of the store. Those about pieces go through Piece, which switches StageMasteryV3
 * on and leaves a single mastery item to be drawn. The decoration test switches that flag off and
 * reaches its tiers by clues alone.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.GameAnalytics;
using Brindlex.RefData;
using static Brindlex.Data.PlayerDecorationHelper;
using static Brindlex.Data.StageMasteryHelper;

namespace Brindlex.Game.Tests;

public sealed class MasteryTests : RulesTest
{
    readonly Stage stage;

    public MasteryTests() => stage = StageStore.FirstNonSpecialStage();

    /// <summary>
    /// Requirements count per tier, so the three tiers are complete at 5, 5 + 10 = 15 and 15 + 20 =
    /// 35 pieces. The store is emptied first so that a random grant can only pick this item.
    /// </summary>
    MasteryItem Piece(int held)
    {
        Flags.Set(Feature.StageMasteryV3, true);
        ItemStore.Set(new Item { Reference = "piece" });
        var piece = new MasteryItem
        {
            Reference = "piece",
            StageReference = stage.Reference,
            Requirements = [5, 10, 20],
            RandomWeights = [1, 1, 1],
        };
        MasteryItemStore.RemoveAll();
        MasteryItemStore.Set(piece);
        piece.Grant(held);
        return piece;
    }

    /// <summary>
    /// At tier 1 there is room for 15 pieces: 14 held takes one more, while 15 held turns the win
    /// into experience. With all 35 held neither is given.
    /// </summary>
    [Theory]
    [InlineData(14, 1, 15, 0)]
    [InlineData(15, 1, 15, 1)]
    [InlineData(35, 3, 35, 0)]
    public void AWinGivesAPieceOrExperienceAndNothingOnAMasteredStage(int held, int tier, int pieces, long xp)
    {
        Set(("stage_mastery.base_xp_per_excess_item", "0.001"));
        var piece = Piece(held);
        GrantMasteryItems(1, stage, tier, Vesker.User);
        Assert.Equal((pieces, xp), (piece.Quantity, Vesker.User.CumulativeXp));
    }

    [Fact]
    public void AStarEarnedByCluesIsKeptAndToppedUpWhenPiecesTakeOver()
    {
        // The second tier is earned by clues before Piece switches the flag. Six pieces alone
        // would reach only the first tier, so the count is raised to 15.
        stage.Stats.UpdateCorrectlyAnsweredClues(stage.MasteryTiers[1]);
        var piece = Piece(held: 6);
        Assert.Equal((2, 15, 20), (GetTier(stage), piece.Quantity, AmountRequiredForNextTier(stage)));
    }

    [Fact]
    public void ACompletedTierIsReportedWithWhatItAskedFor()
    {
        var piece = Piece(held: 15);
        var amounts = new List<object?>();
        // A named function lets the same handler be taken off the static event again.
        void Hear(CormetEvent happened, object context) => amounts.Add(happened["amount"]);
        BrindlexLogger.Dispatched += Hear;
        BrindlexLogger.StageMasteryItemComplete([new(piece, 1)], tier: 2);
        BrindlexLogger.StageMasteryTierComplete(stage.Reference, tier: 2);
        BrindlexLogger.Dispatched -= Hear;
        Assert.Equal([10, 10L], amounts);
    }

    [Fact]
    public void EachStarPaysItsDecorationOnceAndOnlyOwnedOnesCanBeWorn()
    {
        Flags.Set(Feature.StageMasteryV3, false);
        var prizes = Enumerable
            .Range(1, 3)
            .Select(tier => GetMasteryDecorationForStageTier(stage.Reference, tier)!)
            .ToList();
        LazyInitializeSeenMarkers();
        stage.Stats.UpdateCorrectlyAnsweredClues(stage.MasteryTiers[1]);
        RetroactivelyGrantStageMasteryRewards();
        // The repeated call must not pay twice, and the third tier has not been reached.
        RetroactivelyGrantStageMasteryRewards();
        Assert.Equal([1, 1, 0], prizes.Select(prize => PlayerItemStore.Get(prize.Reference)!.Quantity));
        Assert.Equal(1, CountUnseenDecorations(ItemType.Board));

        Assert.Equal([true, true, false], prizes.Select(Equip).ToList());
        Assert.Equal(
            (prizes[0].Reference, prizes[1].Reference, ""),
            (GetActiveBoard(), TitleHelper.GetActive(), GetActiveFrame())
        );
        Assert.Equal(0, CountUnseenDecorations(ItemType.Board));
        Assert.Equal(
            "plaque_" + stage.Reference,
            TitleHelper.GetVisibleTitles(TitleHelper.TitleFilterMode.OnlyStageMastery)[0].TemplateReference
        );
        Assert.Empty(Errors);
    }
}
