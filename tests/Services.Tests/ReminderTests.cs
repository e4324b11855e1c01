/*
 * Checks which local notifications are scheduled when the player leaves the game, with their ids,
 * groups, texts and due times. Leave swaps in a recording device, pauses and resumes the host, and
 * returns what was scheduled during that one departure. The tests first bring the game into a
 * state that should cause a reminder, then leave and compare. Due times recorded by the device are
 * in device time, while causes are worked out in game time.
 */
namespace Brindlex.Services.Tests;

/// <summary>What the game asks the device to schedule as it is left.</summary>
public sealed class ReminderTests
{
    /// <summary>
    /// Scheduled together with the id below: on each visit of the four-week test both must have the
    /// same due times.
    /// </summary>
    const int EndingSoon = 500006;
    const int EndingSoonAgain = 500013;

    [Fact]
    public void FullPotsAreToldOfAtOnceAndEmptyOnesAsEachFills()
    {
        using var game = PlayedGame.Undisturbed(level: 3);
        new VipPoints().GrantXp(900);
        // With the pots full there is nothing to wait for, so the first reminder comes after 29
        // seconds and the second after four hours.
        CurrencyPotStore.Refill(full: true);
        Assert.Equal([(500000, 29), (500007, 4 * 3600)], Pots());

        // Claiming empties the pots, so the reminders now follow the filling: 500000 moves to the
        // time pot 4 is full, and pots 1 to 3 get ids of their own.
        CurrencyPotStore.Claim();
        Assert.Equal([(500000, Until(4)), (500008, Until(1)), (500009, Until(2)), (5000010, Until(3))], Pots());

        // Both sides subtract the current time at slightly different moments, so they are rounded
        // to whole seconds before they are compared.
        static double Until(int pot) =>
            Math.Round((CurrencyPotStore.WhenPotWillBeFull(pot) - SystemTime.Now).TotalSeconds);

        IEnumerable<(int, double)> Pots() =>
            Leave(game)
                .Where(each => each.Group == "brindlex_pot_full")
                .Select(each => (each.Id, Math.Round((each.Due - SystemTime.Now).TotalSeconds)));
    }

    [Fact]
    public void ThroughFourWeeksOfTheProgrammeEveryReminderHasItsTextAndNoCreatorFails()
    {
        using var game = PlayedGame.Undisturbed(level: 20, server: options => options with { Timetables = null });
        var scheduled = new List<Scheduled>();
        // Seven visits, each followed by four days away, cover 28 days.
        for (var visit = 0; visit < 7; visit++)
        {
            var now = Leave(game);
            Assert.Equal(
                now.Where(each => each.Id == EndingSoon).Select(each => each.Due),
                now.Where(each => each.Id == EndingSoonAgain).Select(each => each.Due)
            );
            scheduled.AddRange(now);
            game.ComeBack(after: TimeSpan.FromDays(4));
            game.DismissPopUps();
        }

        // A message that starts with local_notification is a key shown in place of its text, and a
        // brace is a placeholder left unfilled.
        Assert.DoesNotContain(
            scheduled,
            each => each.Message.StartsWith("local_notification") || each.Message.Contains('{')
        );
        // An id needs to turn up on just one of the visits. One that is missing from all of them
        // points to a creator that failed or whose cause did not arise.
        int[] expected = [500004, EndingSoon, 500014, 500017, 500018, 500021, 500022, 500024, 500025, 500026, 500027];
        Assert.Empty(expected.Except(scheduled.Select(each => each.Id)));
    }

    [Theory]
    [InlineData(500005, "brindlex_limited_time_offer_expiring")]
    [InlineData(500015, "_generator_slots")]
    [InlineData(500019, "churn_reward")]
    [InlineData(500020, "ftue_event")]
    [InlineData(500023, "zd_gb_drip")]
    [InlineData(599999, "debug_notification")]
    public void AReminderComesWhenItsCauseIsDue(int id, string group)
    {
        using var game = PlayedGame.Undisturbed(
            level: 14,
            at: new(2026, 6, 12, 12, 0, 0, DateTimeKind.Utc),
            server: options => options with { Timetables = ["collections"] }
        );
        // Cause has to run before Leave, because it puts the game into the state that triggers the
        // reminder as well as returning the expected times.
        var expected = Cause(id, game);
        var scheduled = Leave(game).FindAll(each => each.Id == id);

        // Without this, a cause that yields nothing would match an empty schedule and the test
        // would pass.
        Assert.NotEmpty(expected);
        // Order and number count too: two causes need two reminders, even when they are due at the
        // same moment.
        Assert.Equal(
            expected.Select(due => (group, SystemTime.ToDeviceTime(due))),
            scheduled.Select(each => (each.Group, each.Due))
        );
        Assert.DoesNotContain(
            scheduled,
            each => each.Message.StartsWith("local_notification") || each.Message.Contains('%')
        );
    }

    /// <returns>When the creator's reminders are then due.</returns>
    static DateTime[] Cause(int id, PlayedGame game)
    {
        switch (id)
        {
            case 500005:
                PlayedGame.AllowOffers(game.User);
                game.ComeBack();
                game.DismissPopUps();
                // One reminder for each active offer, two hours before it expires.
                return [.. OfferManager.CurrentlyActiveOffers.Select(offer => offer.ExpiresAt.AddHours(-2))];
            case 500015:
                game.ComeBack(after: TimeSpan.FromDays(8));
                game.Until(() => JourneyCollectionStore.CurrentRewardGeneratorEvent() != null);
                // The running event alone is no cause; the reminder needs a generator that the
                // player owns, which is set up next.
                Assert.DoesNotContain(Leave(game), each => each.Id == id);
                var street = JourneyCollectionStore.CurrentRewardGeneratorEvent()!;
                var generator = PlayerRewardGeneratorStore.GetOrCreate(
                    RewardGeneratorStore.GetByEvent(street.Reference)[0]
                );
                generator.SetQuantity(1);
                generator.SetLevel(1);
                generator.LastGenerationTime = SystemTime.Now;
                // The generator starts from this moment with nothing produced, and the reminder is
                // due when its fourth item is ready.
                return [generator.TimeToGenerate(4)];
            case 500019:
                return [SystemTime.Now.AddDays(7)];
            case 500020:
                // A start that has passed or is too near is moved to 29 seconds from now; a later
                // start is kept as it is.
                var soonest = SystemTime.Now.AddSeconds(29);
                return [.. EventStore.GetFtue().Select(timed => timed.Start > soonest ? timed.Start : soonest)];
            case 500023:
                Assert.DoesNotContain(Leave(game), each => each.Id == id);
                PurchaseDripHelper.SetActiveDripPurchase(PurchaseStore.Get("p_040")!);
                PurchaseDripHelper.SetActiveDripPurchase(PurchaseStore.Get("p_050")!);
                // Starting at noon on 12 June, the next claim is at 04:00 on 13 June. It is
                // returned twice because two purchases are active and each has its own reminder.
                var nextClaimDay = SystemTime.Now.Date.AddDays(1).AddHours(4);
                return [nextClaimDay, nextClaimDay];
            default:
                DebugNotificationCreator.SecondsUntilNotification = 40;
                return [SystemTime.Now.AddSeconds(40)];
        }
    }

    static List<Scheduled> Leave(PlayedGame game)
    {
        // A new device for each departure keeps earlier reminders out of the result.
        var device = new RecordingDevice();
        LocalNotificationManager.Instance.Helper = device;
        // Pausing stands for the player leaving. The game is resumed at once so that the test can
        // carry on with it.
        game.Host.Pause(true);
        game.Host.Pause(false);
        game.Step();
        return device.All;
    }

    sealed record Scheduled(int Id, string Message, string Group, DateTime Due);

    sealed class RecordingDevice : INativeLocalNotificationHelper
    {
        public List<Scheduled> All { get; } = [];

        public void Initialize(int baseId) { }

        public void Schedule(
            int notificationTypeId,
            string message,
            string translationKey,
            string groupId,
            DateTime scheduleTime
        ) => All.Add(new(notificationTypeId, message, groupId, scheduleTime));

        /// <summary>
        /// Cancellations are ignored, so All lists what was asked for, including anything the game
        /// cancels later.
        /// </summary>
        public bool Cancel(int notificationTypeId) => false;

        public void CancelAll(int numberOfNotificationTypes) { }
    }
}
