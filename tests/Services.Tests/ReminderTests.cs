namespace Brindlex.Services.Tests;

/// <summary>What the game asks the device to schedule as it is left.</summary>
public sealed class ReminderTests
{
    const int EndingSoon = 500006;
    const int EndingSoonAgain = 500013;

    [Fact]
    public void FullPotsAreToldOfAtOnceAndEmptyOnesAsEachFills()
    {
        using var game = PlayedGame.Undisturbed(level: 3);
        new VipPoints().GrantXp(900);
        CurrencyPotStore.Refill(full: true);
        Assert.Equal([(500000, 29), (500007, 4 * 3600)], Pots());

        CurrencyPotStore.Claim();
        Assert.Equal([(500000, Until(4)), (500008, Until(1)), (500009, Until(2)), (5000010, Until(3))], Pots());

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

        Assert.DoesNotContain(
            scheduled,
            each => each.Message.StartsWith("local_notification") || each.Message.Contains('{')
        );
        int[] expected = [500004, EndingSoon, 500014, 500017, 500018, 500021, 500022, 500024, 500025, 500026, 500027];
        Assert.Empty(expected.Except(scheduled.Select(each => each.Id)));
    }

    static List<Scheduled> Leave(PlayedGame game)
    {
        var device = new RecordingDevice();
        LocalNotificationManager.Instance.Helper = device;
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

        public bool Cancel(int notificationTypeId) => false;

        public void CancelAll(int numberOfNotificationTypes) { }
    }
}
