/*
 * Follows a prize draw from the invitation and sign-up through the goals that earn entries to the
 * letter after its end. The first test goes through the screens; the other two use SignUp and a
 * SweepstakesActionTracker to reach the services directly. Draw and Goals are looked up at each
 * use, so after a jump in time they belong to the draw that is then active. Entries are checked
 * both as a total and through the reward amounts in the mailbox letters.
 */
namespace Brindlex.Collections.Tests;

public sealed class SweepstakesTests
{
    static readonly DateTime SecondDay = new(2026, 6, 24, 12, 0, 0, DateTimeKind.Utc);

    static Event Draw => SweepstakesStore.GetActiveSweepstakesEvent()!;
    static SweepstakesGoalsService Goals => SweepstakesGoalsServiceFactory.Get(Draw, Vesker.User);

    [Fact]
    public void FromTheInvitationThroughItsGoalsToTheLetterOfTheDraw()
    {
        using var game = Start();

        game.SkipTutorial(level: 20);
        game.ComeBack();
        var form = WaitForInvitation(game);

        // The form is still empty here, so the tap must bring the complaint about the address and
        // no sign-up.
        game.Tap("Sign up");
        game.WaitFor("This does not look like an email address.");
        form.Find<TextField>()!.Text = "nova@example.com";
        // A proper address alone is not enough: the button stays out of reach until the terms are
        // agreed to.
        Assert.False(game.Host.CanTap("Sign up"));
        game.Tap("Agree");
        game.Tap("Sign up");
        game.WaitFor<SweepstakesGoalsModal>();
        Assert.Equal(2, Goals.GetNumberOfEntriesEarned());
        // One letter carries no reward and the other the 2 entries for signing up; sorting makes
        // the order of arrival irrelevant.
        Assert.Equal([0, 2], Letters().Order());
        game.Tap("info");
        game.Tap("Read the rules");
        Assert.EndsWith("/sweepstakes/rules", Assert.Single(game.Host.OpenedLinks));

        // Grants just the XP missing to level 25, which brings 3 entries on top of the 2 from
        // signing up.
        game.User.GrantXp(LevelDataStore.XpForLevel(25) - game.User.CumulativeXp);
        Assert.Equal(5, Goals.GetNumberOfEntriesEarned());
        game.DismissPopUps();
        game.Tap("Mail");
        game.Tap(game.WaitFor<SweepstakesMailboxMessage>().Find<ZButton>()!);
        game.WaitFor<SweepstakesGoalsModal>();

        game.ComeBack(after: TimeSpan.FromDays(40));
        game.DismissPopUps();
        // The draw waits for the first upload past its end, which closing the game makes.
        game.ComeBack(after: TimeSpan.FromHours(1));
        game.Until(() => DrawLetters() > 0);
        var letters = DrawLetters();
        // One more start a day later must not bring the result again, so the count is compared
        // with the one taken before.
        game.ComeBack(after: TimeSpan.FromDays(1));
        Assert.Equal(letters, DrawLetters());

        static int DrawLetters() =>
            MailboxMessageStore.All.Count(letter => letter.DataString.Contains("sweepstakes.draw_title"));
    }

    [Fact]
    public void EntriesStopAtThePeriodsCapAndGoOnInTheNext()
    {
        using var game = Start();
        SignUp();
        Assert.Equal(7, Goals.AddSweepstakesEntriesToCurrentPeriod(7));
        var tracker = new SweepstakesActionTracker(game.User);
        tracker.SendChallenge(new() { RecipientFbIds = ["1", "2", "3", "4"] });
        // Signing up gave 2 and the direct addition 7, so the challenge pays only 1 before the cap
        // of 10 is reached.
        Assert.Equal([0, 1, 2], Letters().Order());
        Assert.True(Goals is { HasCapReached: true, HasPlayerCompletedAllGoals: false });
        // While the cap holds no goals are offered, even though the player has not completed them
        // all.
        Assert.Empty(Goals.GetGoals());

        game.Clock.Now += TimeSpan.FromDays(7);
        tracker.SendChallenge(new() { RecipientFbIds = ["1", "2", "3", "4", "5", "6"] });
        // The new period accepts entries again: 3 from this challenge on top of the 10 from the
        // first.
        Assert.Equal(13, Goals.GetNumberOfEntriesEarned());
    }

    [Fact]
    public void GoalsLeftFromOneDrawEarnNothingInTheNextBeforeItsSignUp()
    {
        using var game = Start();
        SignUp();
        game.ComeBack(after: TimeSpan.FromDays(28));
        game.Until(() => Draw != null);
        // The player is not signed up for the new draw yet, so this challenge must earn nothing.
        new SweepstakesActionTracker(game.User).SendChallenge(new() { RecipientFbIds = ["1", "2", "3"] });
        Assert.Equal(0, Goals.GetNumberOfEntriesEarned());

        SignUp();
        // Exactly the 2 entries for signing up; the challenge sent before is not credited
        // afterwards.
        Assert.Equal(2, Goals.GetNumberOfEntriesEarned());
    }

    static PlayedGame Start() => Season.Start(at: SecondDay, timetable: "sweepstakes");

    static SweepstakesEmailModal WaitForInvitation(PlayedGame game)
    {
        // Closes whatever modal is in front with Escape at each check, but stops pressing once the
        // invitation is there, so as not to close that too.
        game.Until(() =>
        {
            if (PlayedGame.ModalIsOpen && World.Find<SweepstakesEmailModal>() == null)
                game.Host.Press(Key.Escape);
            return World.Find<SweepstakesEmailModal>() != null;
        });
        return game.WaitFor<SweepstakesEmailModal>();
    }

    /// <summary>
    /// Does without the form. The draw is marked as signed up before progress is set up, and
    /// together the two steps leave 2 entries.
    /// </summary>
    static void SignUp()
    {
        new SweepstakesSignUpService(Draw.Sweepstakes!).MarkSignedUp();
        Goals.InitialProgressSetUp("nova@example.com");
    }

    /// <summary>
    /// Runs its query over the store each time it is enumerated, so every call sees the letters of
    /// that moment.
    /// </summary>
    static IEnumerable<long> Letters() =>
        MailboxMessageStore
            .AllMessagesOfType(MailboxMessage.MessageTypes.Sweepstakes)
            .Select(letter => letter.CastData<SweepstakesMailboxMessageData>().RewardAmount);
}
