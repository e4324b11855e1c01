/*
 * Plays the club bonus board through the running game, from joining a club to clearing the board.
 * Each test starts a game of its own with ClubPlay, drives it by taps and waits, and reads the
 * outcome from the views, the managers or the mailbox. ComeBack moves time on, and the clubs are
 * opened again after it.
 */
using Brindlex.Server;

namespace Brindlex.Clubs.Tests;

public sealed class BonusBoardTests
{
    [Fact]
    public void WhoJoinsLateInTheWeekFindsBothBoardsOpen()
    {
        using var game = ClubPlay.Start();
        // The days pass before the club is joined, so the player was no member when they began.
        game.ComeBack(TimeSpan.FromDays(3));
        game.OpenClubs();
        game.Join("Night Owls");

        Assert.Equal(2, ClubManager.GetNumberOfPlayableGames());
    }

    [Fact]
    public void AfterAMissTheRightAnswerStaysLongEnoughToRead()
    {
        using var game = ClubPlay.Start();
        game.OpenClubs();
        game.Join("Night Owls");
        game.EnterBoard();
        game.Tap(Sight.Shown().OfType<MegaBoardClueView>().First(cell => !cell.Taken));
        game.Until(() => WrongAnswer() != null);
        game.Tap(WrongAnswer()!);

        // Measured from the tap on the wrong answer until the processing window or the board
        // shows, whichever is first.
        var answered = World.Time;
        game.Until(() => game.Host.Shows(nameof(ProcessingModal)) || game.Host.Shows(nameof(MegaBoardView)));
        Assert.InRange(World.Time - answered, 1, 3);

        static AnswerView? WrongAnswer() =>
            Sight.Shown().OfType<AnswerView>().FirstOrDefault(answer => !answer.AnswerModel.Correct);
    }

    [Fact]
    public void TheLastCluesAreLeftToThePlayerWhoClearsTheBoardInTwoDays()
    {
        using var game = ClubPlay.Start();
        game.OpenClubs();
        game.Join("Night Owls");
        game.ComeBack(TimeSpan.FromDays(2));
        game.OpenClubs();
        game.EnterBoard();

        // The fault covers one clue only and is cleared before the next three, one of which is
        // answered wrongly. The tap after those must find no tries left.
        game.Server.Faults.Set("clubs_bonus_game_action", Fault.Gone);
        game.PlayBoardClue(correctly: true);
        game.Acknowledge("No connection");
        game.Server.Faults.Clear();
        foreach (var correctly in new[] { true, false, true })
            game.PlayBoardClue(correctly);
        game.Tap(Sight.Shown().OfType<MegaBoardClueView>().First(cell => !cell.Taken));
        game.WaitFor("No tries left");

        game.ComeBack(TimeSpan.FromDays(1));
        game.OpenClubs();
        game.EnterBoard();
        // Two right answers on the next day are enough to clear the board, so these clues must
        // still have been open.
        game.PlayBoardClue(correctly: true);
        game.PlayBoardClue(correctly: true);
        game.Acknowledge("Board cleared!");
        game.WaitFor<ClubHomeView>();

        // Completion is awaited, as it need not have arrived when the home view shows. Single then
        // fails on a missing letter as well as on a second one.
        game.Until(() => ClubPlay.Club.BonusGameProgresses[0].Complete);
        Assert.Single(
            MailboxMessageStore.All,
            letter => $"{letter.Data}".Contains("club_bonus_game_reward_title.mega_brindlex")
        );
        Assert.Single(MailboxMessageStore.All, letter => $"{letter.Data}".Contains("club_bonus_game_leaderboard"));
    }
}
