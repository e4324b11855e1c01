/*
 * Plays through the two screens before a match, the power-up reels and the paid offer, and checks
 * what is charged and how often the screen is left. Each test fixes prices and gems first, opens a
 * screen on a Rehearsal and taps by label. The outcome is read from match.Heard, where "Left"
 * means play went on and "Store" that gems ran short, and from the Gems balance.
 */
using Brindlex.Engine;
using Brindlex.Match;
using Brindlex.MatchViews;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

public sealed class PreGameScreenTests : ScreenTest
{
    public PreGameScreenTests()
    {
        SettingStore.Set("powerup_respin_cost", 2);
        SettingStore.Set("powerup_unlock_cost", "3,3,3");
        SettingStore.Set("ftue.free_slot_unlock", "0");
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void NewPowerUpsAreExplainedInTurnAndPlayLeavesOnce(int lockedReels)
    {
        SettingStore.Set("num_locked_powerup_reels", lockedReels);
        var match = new Rehearsal();
        // Two reels may hold the same type, which is explained once, hence Distinct. Waiting for
        // "OK" to vanish keeps the next turn from tapping the old button.
        foreach (var type in match.OpenReels().UnlockedPowerups.Select(powerUp => powerUp.Type).Distinct())
        {
            Host.StepUntil(() => Host.CanTap("OK") && Host.Shows(type.Description()));
            Host.TapWhenReady("OK");
            Host.StepUntil(() => !Host.Shows("OK"));
        }
        Host.TapWhenReady("Play");
        // Enter comes while the screen is already leaving and must not add a second "Left".
        Host.Press(Key.Enter);
        Assert.Equal(["Left"], match.Heard);
    }

    [Fact]
    public void ReelsStopOnWhatWasPaidForAndNothingSpinsWithoutGems()
    {
        // Types marked as seen bring up no explanation that would cover the buttons.
        foreach (var type in Enum.GetValues<PowerUpType>())
            PowerUpStore.MarkSeen(type);
        var match = new Rehearsal(12, gems: 6);
        var slots = match.OpenReels();
        // From 6 gems the first respin takes 2 and the third reel 3, leaving 1. That is too little
        // for another respin, so the last tap leads to the store.
        foreach (var button in new[] { "Respin1", "Respin3", "Respin1" })
            Host.TapWhenReady(button);

        Assert.Equal(["Store"], match.Heard);
        Assert.Equal((1, 3), (Gems, slots.UnlockedSlotCount()));
        // The picture at offset zero is the one the drum has stopped on, and Single demands
        // exactly one for each drum.
        Assert.Equal(
            slots.AllPowerUps.Select(powerUp => powerUp.Type.Icon()),
            match
                .FindAll<ReelDrum>()
                .Select(drum => drum.FindAll<Picture>().Single(face => face.Offset == Vec2.Zero).Path)
        );
    }

    /// <summary>
    /// The two choices cost 32 together. With 31 gems nothing is charged or applied, not even the
    /// part that could be paid.
    /// </summary>
    [Theory]
    [InlineData(31, "Store", 31)]
    [InlineData(32, "Left", 0)]
    public void TheOfferAppliesOnlyWhatHasBeenPaidFor(int gems, string heard, int gemsLeft)
    {
        var match = new Rehearsal(14, gems);
        // Free uses left over would lower the price and upset the sums.
        UseUpFreeOffers();
        match.OpenOffer();
        Host.Step(1);
        Assert.False(Host.CanTap("Play"));
        Host.TapWhenReady("Double finder");
        Host.TapWhenReady("Choose a subject");
        Host.TapWhenReady("Space");
        Host.TapWhenReady("Play");
        Host.Step(5);

        Assert.Equal([heard], match.Heard);
        Assert.Equal(gemsLeft, Gems);
        Assert.Equal(
            heard == "Left",
            match.Model.CurrentRoundCategories.TrueForAll(category => category.Questions[0].Subject == "space")
        );
    }

    [Fact]
    public void EnterSkipsAnOfferWhoseTickIsLeftFromTheLastMatch()
    {
        var last = new Rehearsal(14);
        UseUpFreeOffers();
        last.OpenOffer();
        Host.TapWhenReady("Double finder");
        Host.TapWhenReady("Play");
        Host.Step(5);
        last.Destroy();

        var match = new Rehearsal(14, gems: 100).OpenOffer();
        Host.Step(2);
        // The tick from the last match makes "Play" ready at once, whereas an offer without one
        // starts with it blocked.
        Assert.True(Host.CanTap("Play"));
        Host.Press(Key.Enter);
        Host.Step(5);
        Assert.Equal(["Left"], match.Heard);
        // All 100 gems are left, so Enter passed the offer by without buying what was ticked.
        Assert.Equal(100, Gems);
    }

    static void UseUpFreeOffers()
    {
        foreach (var powerUp in PreGamePowerUpStore.All())
        {
            PreGamePowerUpHelper.MarkPowerUpSeen(powerUp.Reference);
            for (var uses = 0; uses < 10; uses++)
                PreGamePowerUpHelper.ConsumeFreeUse(powerUp.Reference);
        }
    }
}
