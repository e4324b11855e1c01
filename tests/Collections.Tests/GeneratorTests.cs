/*
 * Plays the Street event, in which copies of generators raise levels and levelled generators fill
 * slots with rewards over time. Some tests find or buy copies through the screens; others set
 * quantities directly through Owned and Unlock to reach a state quickly. Time passes when a test
 * moves game.Clock or calls ComeBack, and the screens need a step or a wait to notice it. The
 * event is looked up through Season.Street, so a test that crosses into a later showing keeps the
 * first one in a variable.
 */
namespace Brindlex.Collections.Tests;

public sealed class GeneratorTests
{
    /// <summary>
    /// Counts copies, not kinds: two copies of one generator and one of another make 3.
    /// </summary>
    static int Copies => Season.Street.GetPlayerRewardGenerators().Sum(owned => owned.Quantity);

    /// <summary>
    /// The number starts at 1 and is a place in the event's list, so 5 reads index 4. A generator
    /// the player has never found gets a record here.
    /// </summary>
    static PlayerRewardGenerator Owned(int number) =>
        PlayerRewardGeneratorStore.GetOrCreate(RewardGeneratorStore.GetByEvent(Season.Street.Reference)[number - 1]);

    [Fact]
    public void GeneratorsRiseALevelAtATimeAndTheirRewardsAreClaimedOnce()
    {
        using var game = Season.Start();
        // Four copies are worth two levels to generator 1 and one copy is worth one level to
        // generator 5. Generator 3 gets its level directly and owes none, which makes the three
        // level-ups awaited below.
        Owned(1).SetQuantity(4);
        Owned(5).SetQuantity(1);
        Owned(3).SetQuantity(15);
        Owned(3).SetLevel(5);

        var room = game.Enter<RewardGeneratorCollectionRoomModal>();
        for (var levelUps = 0; levelUps < 3; levelUps++)
        {
            var shown = game.WaitFor<RewardGeneratorLevelUpModal>();
            // The room can't be left while level-ups are still to be shown.
            Assert.Equal(ModalDismissability.NotDismissable, room.Dismissability);
            game.Tap("Continue");
            game.Until(() => !shown.Exists());
        }
        Assert.Equal((2, 1), (Owned(1).Level, Owned(5).Level));

        game.Clock.Now += TimeSpan.FromHours(31);
        var (coins, gems) = (game.User.SoftCurrency, game.User.HardCurrency);
        game.Step(1.1);
        game.Tap("Generator1");
        game.Tap("GeneratedRewards");
        var treats = game.WaitFor<GeneratedRewardsModal>().Find<GeneratedRewardsSection>()!;
        game.Tap("Slot0");
        // The single claim must finish before the rest is claimed, so that the two don't overlap.
        game.Until(() => !treats.ClaimingRewards);
        game.Tap("Claim all");
        // Pressed while the claim is running; the screen must stay open, as checked below.
        game.Host.Press(Key.Escape);
        game.Until(() => !treats.ClaimingRewards);

        Assert.True(treats.ActiveInScene);
        // Five rewards came in 31 hours: three from generator 1 and one from 3 in coins, one from
        // 5 in gems. The slot claimed on its own must not be paid again by "Claim all".
        Assert.Equal(coins + 3 * Makes(1) + Makes(3), game.User.SoftCurrency);
        Assert.Equal(gems + Makes(5), game.User.HardCurrency);
        Assert.Equal(0, Season.Street.GetRewardGeneration().CurrentlyFilledSlots);

        // The amount depends on the generator's level and on the player's, so it is read after the
        // level-ups.
        int Makes(int number) => Owned(number).RewardGeneratorLevel.GetGrantableReward(game.User.Level)!.Quantity;
    }

    [Fact]
    public void AStreetIsFilledToItsLastLevelAndItsNextShowingStartsFromNothing()
    {
        using var game = Season.Start();
        var first = Season.Street;
        var generators = RewardGeneratorStore.GetByEvent(first.Reference);
        var boxes = RewardGeneratorPurchaseHelper.GetAssociatedPurchasesForEvent(first.Reference);
        game.PlayMatch();
        game.DismissPopUps();
        Assert.InRange(Copies, 1, 10);
        game.User.GrantHardCurrency(1000);

        var room = game.Enter<RewardGeneratorCollectionRoomModal>();
        var levelUps = SeeLevelUps();
        game.Tap("GiftBoxes");
        // Starts with the last box in the list. Availability is read again after each purchase, so
        // the loop ends when the box is sold out.
        foreach (var box in Enumerable.Reverse(boxes))
            while (box.RewardGeneratorPurchase!.AvailableForPurchase)
                Buy(game, box);
        // With nothing left to sell the shop closes by itself, and its button disappears from the
        // room.
        game.Until(() => World.Find<RewardGeneratorPurchaseModal>() == null);
        levelUps += SeeLevelUps();
        Assert.False(game.Host.Shows("GiftBoxes"));
        game.Leave();

        // The limit of 20 ends the loop when too few copies are found; the checks below then fail
        // instead of the test running on.
        for (var matches = 0; matches < 20 && Copies < generators.Sum(one => one.MaxCumulativeGenerators); matches++)
        {
            game.User.GrantSoftCurrency(20_000);
            EnterMatchWithARaisedBet(game);
            game.FinishMatch();
            game.GoHome();
            game.DismissPopUps();
        }
        room = game.Enter<RewardGeneratorCollectionRoomModal>();
        levelUps += SeeLevelUps();
        // Counted over three visits: each level must be announced once, none skipped and none
        // repeated.
        Assert.Equal(generators.Sum(one => one.MaxLevel), levelUps);
        Assert.All(generators, one => Assert.True(Owned(one.GeneratorNumber).IsMaxedOut));

        // Two days are enough to fill every slot of a street at its top levels.
        game.Clock.Now += TimeSpan.FromDays(2);
        game.Tap("GeneratedRewards");
        var treats = game.WaitFor<GeneratedRewardsModal>();
        Assert.Equal(first.GetMaxNumberOfEventGeneratorSlots(), first.GetRewardGeneration().CurrentlyFilledSlots);
        game.Tap("Claim all");
        game.DismissPopUps(until: () => !treats.Exists());
        Assert.Equal(0, first.GetRewardGeneration().CurrentlyFilledSlots);

        game.ComeBack(after: TimeSpan.FromDays(26));
        game.DismissPopUps();
        // A later showing of the same street: the target is the same, but levels, copies and slots
        // must all be back at zero.
        Assert.Equal(first.TargetReference, Season.Street.TargetReference);
        game.Enter<RewardGeneratorCollectionRoomModal>();
        Assert.All(generators, one => Assert.True(Owned(one.GeneratorNumber) is { Level: 0, Quantity: 0 }));
        Assert.Equal(0, Season.Street.GetRewardGeneration().CurrentlyFilledSlots);
        game.Tap("GiftBoxes");
        var small = RewardGeneratorPurchaseHelper.GetAssociatedPurchasesForEvent(Season.Street.Reference)[0];
        Buy(game, small);
        // Only the new box counts; a copy kept from the first showing would make the sum larger.
        Assert.Equal(small.RewardGeneratorPurchase!.Quantity, Copies);

        // Closes level-ups until the room can be left and returns how many there were. It reads
        // the variable room at each call, so a newly entered room must be assigned before calling
        // it.
        int SeeLevelUps()
        {
            for (var seen = 0; ; seen++)
            {
                game.Until(() =>
                    room.Dismissability == ModalDismissability.Dismissable
                    || World.Find<RewardGeneratorLevelUpModal>() != null
                );
                // Checked after the wait because either condition may have ended it; a level-up on
                // screen is counted first.
                if (World.Find<RewardGeneratorLevelUpModal>() is not { } shown)
                    return seen;
                game.Tap("Continue");
                game.Until(() => !shown.Exists());
            }
        }
    }

    [Fact]
    public void AGiftBoxThatIsConfirmedAfterTheEventsEndCostsNothing()
    {
        using var game = Season.Start();
        var box = RewardGeneratorPurchaseHelper.GetAssociatedPurchasesForEvent(Season.Street.Reference)[0];
        var gems = game.User.HardCurrency;
        game.Enter<RewardGeneratorCollectionRoomModal>();
        game.Tap("GiftBoxes");
        game.Tap("Buy " + box.Reference);
        game.WaitFor<PurchaseConfirmationModal>();

        // The event ends while the question is open, so the sale has to be checked again when the
        // player confirms.
        game.Clock.Now = Season.Street.Finish.AddMinutes(1);
        game.Step(2);
        game.Tap("Buy");
        game.WaitFor("This is no longer on sale. Nothing was charged.");
        game.DismissPopUps();
        Assert.Equal(gems, game.User.HardCurrency);
    }

    [Fact]
    public void AMatchShowsTheGeneratorsThatItFoundThoughItOpensTheNextStage()
    {
        using var game = Season.Start();
        var stage = game.User.HighestUnlockedStage;
        // One point short of the next level, so the experience from this match opens the next
        // stage.
        game.User.GrantXp(game.User.XpRemainingToLevel - 1);
        EnterMatchWithARaisedBet(game);
        var seen = false;
        // The modal comes and goes while FinishMatch is running, so a check every half second
        // remembers whether it was ever there.
        World.Find<GameController>()!.Repeat(.5, () => seen |= World.Find<RewardGeneratorGrantModal>() != null);
        var found = game.FinishMatch().RewardGeneratorEventRewards!;
        game.GoHome();
        Assert.NotEqual(stage, game.User.HighestUnlockedStage);
        Assert.True(seen);
        Assert.Equal(found.BaseAmount, Copies);
    }

    [Fact]
    public void AMultiplierIsNotOfferedForGeneratorsThatTheStageCannotGrant()
    {
        using var game = Season.Start();
        Assert.Contains(Season.Street, EventsOn(game.User.HighestUnlockedStage));
        Assert.DoesNotContain(Season.Street, EventsOn(StageStore.FirstNonSpecialStage()));

        // Builds the match's mode without entering it; the events listed there are the ones that
        // the stage can grant points for.
        List<Event> EventsOn(Stage stage) =>
            new MatchFactory(game.User, Parameters.Journey(stage, default, null)).Mode.PointGrantingEvents;
    }

    [Fact]
    public void AGiftBoxCostsItsGemsAndIsSoldOnlyUpToItsLimit()
    {
        using var game = Season.Start();
        var box = RewardGeneratorPurchaseHelper.GetAssociatedPurchasesForEvent(Season.Street.Reference)[1];
        var gift = box.RewardGeneratorPurchase!;
        // One below the limit, so a single purchase must both succeed and sell the box out.
        gift.BoughtCount = gift.PurchaseLimit - 1;
        var gems = game.User.HardCurrency;

        game.Enter<RewardGeneratorCollectionRoomModal>();
        game.Tap("GiftBoxes");
        game.Tap("Buy " + box.Reference);
        game.Tap("Buy");
        var grant = game.WaitFor<RewardGeneratorGrantModal>();
        // Escape must not cut the grant short; it closes on its own.
        game.Host.Press(Key.Escape);
        Assert.True(grant.ActiveInScene);
        game.Until(() => !grant.Exists());

        Assert.Equal((gems - box.Cost, gift.Quantity), (game.User.HardCurrency, Copies));
        Assert.False(game.Host.CanTap("Buy " + box.Reference));
        game.Tap("close");
        game.WaitFor<RewardGeneratorLevelUpModal>();
    }

    [Fact]
    public void TheGiftBoxOfAProductComesOnceThoughItsLetterIsLookedAtTwice()
    {
        using var game = Season.Start();
        var product = PurchaseStore.Get("p_002")!;
        var lobby = World.Find<LobbyController>()!;
        lobby.Modals.GoToStore(Item.HARD_CURRENCY);
        game.Step(1.5); // The shop scrolls to its gems.
        game.Tap("Buy " + product.Reference);
        game.Tap("Buy");
        game.Tap("Pay");
        game.WaitFor<ItemClaimModal>();
        var letter = MailboxMessageStore.AllMessagesOfType(MailboxMessage.MessageTypes.Iap)[0];
        // The letter has been handled by the time its rewards are shown. A second pass must return
        // null, or the gift would be granted twice.
        Assert.Null(RewardGeneratorBonusGranter.ProcessMessageAndReturnRewards(letter, game.User.Level));
        game.Tap("Claim");
        // Escape clears whatever stands in front until the gift appears.
        game.Until(() =>
        {
            game.Host.Press(Key.Escape);
            return World.Find<RewardGeneratorGrantModal>() != null;
        });
        // The gift adds its copies but leaves BoughtCount at 0, so it uses up none of the limit
        // for buying.
        Assert.Equal(
            (product.RewardGeneratorPurchaseBonus!.Quantity, 0),
            (Copies, product.RewardGeneratorPurchaseBonus.BoughtCount)
        );
    }

    [Fact]
    public void RewardsThatWaitWhenTheEventEndsComeByMailAndItsScreensClose()
    {
        using var game = Season.Start();
        Unlock(5);
        game.Enter<RewardGeneratorCollectionRoomModal>();
        game.Tap("GeneratedRewards");
        game.WaitFor<GeneratedRewardsModal>();

        game.Clock.Now = Season.Street.Finish.AddMinutes(1);
        // Nothing is tapped here: both screens must close by themselves once the event is over.
        game.Until(() => World.Find<CollectionRoomModal>() == null && World.Find<GeneratedRewardsModal>() == null);
        game.ComeBack();
        game.DismissPopUps();
        var letter = Assert.Single(MailboxMessageStore.AllMessagesOfType(MailboxMessage.MessageTypes.AdminGrantItem));
        Assert.Equal((Item.HARD_CURRENCY, 6), (letter.Rewards[0].Reference, letter.Rewards[0].Quantity));
    }

    [Fact]
    public void AGeneratorUnlockedWhileTheRowWasFullTakesNoLongerThanItsTime()
    {
        using var game = Season.Start();
        Unlock(1);
        // Four days let generator 1 fill the row, so generator 5 finds no free slot when it is
        // unlocked.
        game.Clock.Now += TimeSpan.FromDays(4);
        Unlock(5);
        var row = Season.Street.GetRewardGeneration();
        row.ClaimReward(Owned(1).Reference, SystemTime.Now, row.CalculateClaimableGenerators(SystemTime.Now));
        // Once a claim makes room, the wait must be at least a second and no longer than one full
        // interval.
        Assert.InRange(WaitFor(5), 1, Owned(5).SecondsBetweenRewards);
    }

    [Fact]
    public void AnEveningWithTheClockAheadDoesNotStopTheStreet()
    {
        using var game = Season.Start();
        Unlock(5);
        var start = game.Clock.Now;
        // Goes to a minute past the event's end, then back by a negative span to where the clock
        // began.
        game.ComeBack(after: Season.Street.Finish.AddMinutes(1) - SystemTime.Now);
        game.ComeBack(after: start - game.Clock.Now);
        Assert.InRange(WaitFor(5), 1, Owned(5).SecondsBetweenRewards);
    }

    /// <summary>
    /// Sets the quantity to exactly one copy, replacing any others, and takes one level directly,
    /// without the room or its modal.
    /// </summary>
    static void Unlock(int number)
    {
        Owned(number).SetQuantity(1);
        Owned(number).ProgressToNextLevel();
    }

    static double WaitFor(int number) => Tollver.TimeUntil(Owned(number).NextGenerationTime).TotalSeconds;

    [Fact]
    public void RewardsThatWaitComeByMailAfterMonthsAway()
    {
        using var game = Season.Start();
        Unlock(5);
        UserStatsHelper.UpdateLastGamePlayedDate();

        game.ComeBack(after: TimeSpan.FromDays(100));
        // The wait ends only at exactly one letter, so months away must not bring one for each
        // missed reward.
        game.Until(() => MailboxMessageStore.AllMessagesOfType(MailboxMessage.MessageTypes.AdminGrantItem).Count == 1);
    }

    [Fact]
    public void ALevelThatUnclaimedExperienceBringsAtTheEndIsAnnouncedAndShown()
    {
        using var game = Season.Start();
        var level = game.User.Level;
        game.User.GrantXp(game.User.XpRemainingToLevel - 1);
        // Unlocks every generator, so that those giving experience are among them and their
        // unclaimed rewards can supply the missing point.
        foreach (var number in Enumerable.Range(1, RewardGeneratorStore.GetByEvent(Season.Street.Reference).Count))
        {
            Unlock(number);
        }

        game.ComeBack(after: Season.Street.Finish.AddMinutes(1) - SystemTime.Now);
        game.DismissPopUps(until: () => game.Host.Shows(nameof(LevelUpModal)));
        Assert.Equal(level + 1, game.WaitFor<LevelUpModal>().Find<LevelBadge>()!.Level);
        game.DismissPopUps();
        game.TopBarShowsTheBalances();
    }

    [Fact]
    public void AClaimThatCannotBePaidEndsAndLetsThePlayerLeave()
    {
        using var game = Season.Start();
        Unlock(5);
        game.Clock.Now += TimeSpan.FromHours(31);
        game.Enter<RewardGeneratorCollectionRoomModal>();
        game.Tap("GeneratedRewards");
        var treats = game.WaitFor<GeneratedRewardsModal>();
        var gems = game.User.HardCurrency;

        game.Tap("Claim all");
        // Takes the reward away while its claim is under way, by making the generator look as if
        // it had only just produced.
        Owned(5).LastGenerationTime = SystemTime.Now;
        game.Until(() => treats.Dismissability == ModalDismissability.Dismissable);
        Assert.Equal(gems, game.User.HardCurrency);
        // The slots must go back to waiting, with no gems paid, rather than stay in the middle of
        // a claim.
        Assert.All(
            treats.FindAll<RewardGeneratorSlot>(),
            slot => Assert.Equal(RewardGeneratorSlot.State.WaitingForReward, slot.CurrentState)
        );
    }

    static void EnterMatchWithARaisedBet(PlayedGame game) =>
        game.EnterMatch(
            Parameters.Journey(
                game.User.HighestUnlockedStage,
                Parameters.LaunchLocations.Carousel,
                new BetScaleHelper(game.User, game.User.HighestUnlockedStage).GetBetTier(3)
            )
        );

    /// <summary>
    /// The first tap opens the question and the second confirms it. Waiting for the grant to
    /// disappear lets calls follow one another; the player must already have the gems.
    /// </summary>
    static void Buy(PlayedGame game, Purchase box)
    {
        game.Tap("Buy " + box.Reference);
        game.Tap("Buy");
        var grant = game.WaitFor<RewardGeneratorGrantModal>();
        game.Until(() => !grant.Exists());
    }
}
