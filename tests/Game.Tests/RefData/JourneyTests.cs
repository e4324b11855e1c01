/*
 * Checks the journey rules against a handful of stages instead of the shipped ones. The
 * constructor fills the stores on top of what SmallCatalogue has loaded, and each test then adds
 * events with AddEvent, at hours counted from the stopped clock. The tests ask StageStore which
 * stage a level has reached and what it costs, or let FtueEventManager.AdjustEventTimes move the
 * events and look at the new times. The stores are static, so the events and stages must be in
 * place before they are asked.
 */
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

public sealed class JourneyTests : SmallCatalogue
{
    public JourneyTests()
    {
        SettingStore.Load(force: true);
        SettingStore.Set("window_to_show_scheduled_events_hrs", 24);
        Flags.Set(Feature.FtueCollectionEvents, true);
        EventStore.RemoveAll();
        JourneyCollectionStore.AddFromList([new JourneyCollection { Reference = "gems" }]);
        // The stages go in out of level order, so a test that expects a, b, c also proves the
        // sorting. "off" is disabled and "party" is special and not visible by itself, so both sit
        // between b and c without being steps of the journey.
        StageStore.AddFromList([
            Step("c", level: 10, cost: 900),
            Step("a", level: 2, cost: 25),
            Step("b", level: 5, cost: 500),
            new Stage
            {
                Reference = "off",
                UnlockLevel = 6,
                BaseVisible = true,
                Disabled = true,
            },
            new Stage
            {
                Reference = "party",
                UnlockLevel = 7,
                Special = true,
                CostCurrencyType = Stage.UseHighestUnlockedStage,
            },
        ]);
    }

    static Stage Step(string reference, int level, int cost) =>
        new()
        {
            Reference = reference,
            UnlockLevel = level,
            BaseVisible = true,
            BaseCost = cost,
            CostCurrencyType = Item.SOFT_CURRENCY,
        };

    /// <summary>
    /// Negative hours lie in the past. Any firstTimePlace but null makes this a first-time event,
    /// so the empty string counts as one that has no number. The count in the reference keeps the
    /// names apart as long as no event is removed in between.
    /// </summary>
    static Event AddEvent(string model, string target, double fromHours, double toHours, string? firstTimePlace = null)
    {
        var timed = new Event
        {
            Reference = "event_" + EventStore.Count(),
            TargetModel = model,
            TargetReference = target,
            EventType = Event.EventTypes.Active,
            Start = SystemTime.Now.AddHours(fromHours),
            Finish = SystemTime.Now.AddHours(toHours),
            FtueEvent = firstTimePlace != null,
            Value = firstTimePlace ?? "",
        };
        EventStore.Add(timed);
        return timed;
    }

    /// <summary>
    /// A stage is open from its own level on, so level 5 already gives b. At level 9 neither "off"
    /// (6) nor "party" (7) counts, although the event for "party" is running. At level 1 there is
    /// nothing before a, so a is also the second last, and at level 10 nothing follows c.
    /// </summary>
    [Theory]
    [InlineData(1, "a", "a", "a")]
    [InlineData(5, "b", "a", "c")]
    [InlineData(9, "b", "a", "c")]
    [InlineData(10, "c", "b", null)]
    public void TheLevelDecidesThePlaceOnTheJourney(int level, string last, string secondLast, string? next)
    {
        AddEvent(Event.STAGE_MODEL, "party", -1, 1);

        Assert.Equal(last, StageStore.LastUnlockedStage(level).Reference);
        Assert.Equal(secondLast, StageStore.SecondLastUnlockedStage(level).Reference);
        Assert.Equal(next, StageStore.NextStageForPlayerLevel(level)?.Reference);
    }

    /// <summary>
    /// The window is the 24 hours set in the constructor, and its far edge is outside: a start in
    /// 24 hours is hidden, one in 23 hours is shown but not yet active. Start and finish themselves
    /// still count as active, while a finish 0.001 hours (3.6 seconds) ago does not. Such exact
    /// edges need the stopped clock.
    /// </summary>
    [Theory]
    [InlineData(24, 30, false, false)]
    [InlineData(23, 30, true, false)]
    [InlineData(0, 1, true, true)]
    [InlineData(-1, 0, true, true)]
    [InlineData(-1, -0.001, false, false)]
    public void AnEventShowsItsStageFromADayAheadThroughItsFinish(double from, double to, bool shown, bool active)
    {
        Assert.Equal(["a", "b", "c"], StageStore.All().Select(stage => stage.Reference));

        var timed = AddEvent(Event.STAGE_MODEL, "party", from, to);

        Assert.Equal(active, timed.Active);
        // Level 7 is just enough for "party". Without its event the answer falls back to b, the
        // highest ordinary stage at that level.
        Assert.Equal(shown ? "party" : "b", StageStore.LastUnlockedStage(7, includeSpecial: true).Reference);
    }

    [Fact]
    public void FeesFollowTheHighestStageAndTheBetAndRoundHalvesToEven()
    {
        BetScaleStore.AddFromList([
            new BetScale
            {
                Reference = "1",
                BetTier = 1,
                StageType = BetScale.StageTypes.JourneyHUS,
                StageCostMultiplier = 1.5f,
            },
        ]);
        SettingStore.Set("bet_scale_number_of_journey_bet_tiers", 1);
        SettingStore.Set("stg_unlock_reward.multiplier.a", 0.5);
        var raised = new BetScaleHelper(BetScale.StageTypes.JourneyHUS).AllBetTiers()[^1];

        // "party" has no fee of its own and takes that of the highest stage open at level 9, which
        // is b: 500 × 1.5 = 750.
        Assert.Equal(new(750, Item.SOFT_CURRENCY), StageStore.Get("party")!.Cost(9, raised));
        // The fee of a is 25 and its multiplier 0.5, which makes 12.5, and the half goes to the
        // even 12 and not to 13.
        Assert.Equal(12, StageStore.Get("a")!.GetUnlockRewardAmount(1));
    }

    [Fact]
    public void FirstTimeThemedEventsFollowEachOtherAndOneWithoutAPlaceIsSkipped()
    {
        // All three lie wholly in the past, so only the adjustment can make one active. They are
        // added in the order 2, "soon", 1 to show that the number in Value decides who goes first.
        // "soon" is no number, so that event is left untouched and gives the single report.
        var second = AddEvent(Event.STAGE_MODEL, "party", -240, -216, "2");
        var broken = AddEvent(Event.STAGE_MODEL, "party", -240, -216, "soon");
        var first = AddEvent(Event.STAGE_MODEL, "party", -240, -216, "1");

        FtueEventManager.AdjustEventTimes(SystemTime.Now);

        Assert.True(first.Active);
        Assert.Equal(first.Finish, second.Start);
        Assert.Null(broken.OriginalStart);
        Assert.Single(Reports);
    }

    [Fact]
    public void RegularCollectionsMakeWayForTheFirstTimeOne()
    {
        // The first-time event lasts 72 hours (-500 to -428) and is moved to start now. The
        // shorter one would finish in 48 hours, before those 72 are over, so it is ended at once.
        // The longer one lasts until hour 240, so only its start is put off to hour 72.
        var first = AddEvent(Event.JOURNEY_COLLECTION_MODEL, "gems", -500, -428, "");
        var shorter = AddEvent(Event.JOURNEY_COLLECTION_MODEL, "gems", -24, 48);
        var longer = AddEvent(Event.JOURNEY_COLLECTION_MODEL, "gems", -24, 240);

        FtueEventManager.AdjustEventTimes(SystemTime.Now);

        Assert.Equal([first], EventStore.GetAllActive());
        Assert.True(shorter.Finish < SystemTime.Now);
        Assert.Equal(SystemTime.Now.AddHours(72), longer.Start);
    }
}
