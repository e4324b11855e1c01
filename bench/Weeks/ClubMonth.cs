/*
 * Plays a month of club life and checks that what was earned was also paid, once each. Measure
 * moves the game's clock from evening to evening and calls PlayEvening for the matches and boards.
 * Shortly before each week ends, NoteProgress writes down the goals and boards that are complete;
 * after the end, OpenPresents collects what came by mail. The fields gather these ids and counts
 * over all the weeks, and only the last step compares them.
 */
using Brindlex.Clubs;
using Brindlex.Data;
using Brindlex.Inbox;
using Brindlex.Progression;
using Brindlex.Ui;

namespace Brindlex.Bench;

/// <summary>
/// Four weeks in a club of residents, through the real screens: six matches a day in the first and third week, none in the
/// others. The player plays the bonus boards while they are open, and opens the club's presents at the end of each week.
/// </summary>
sealed class ClubMonth : IBenchArea
{
    const int Weeks = 4;

    /// <summary>
    /// Sets of ids, so a goal or board that is noted in more than one week still counts once.
    /// </summary>
    readonly HashSet<int> goals = [],
        goalsReached = [],
        boardsCleared = [];
    /// <summary>
    /// A list and not a set, so that a present delivered twice remains visible as a duplicate.
    /// </summary>
    readonly List<int> presents = [];
    int matches,
        boostedMatches,
        rankingLetters;

    public void Register(Dictionary<string, Func<Figure>> figures) => figures["club-month"] = Measure;

    Figure Measure()
    {
        // A Monday only as long as the fixed date of Repeatable falls on a Wednesday.
        var mondayEvening = Repeatable.Now.Date.AddDays(-2).AddHours(19);
        using var game = PlayedGame.Undisturbed(level: 10, ClubPlay.Prepare, at: mondayEvening);
        game.OpenClubs();
        game.Join("Night Owls");
        for (var week = 0; week < Weeks; week++)
        {
            for (var day = 0; day < 7; day++)
            {
                // The target is reckoned from the first evening and not from the last visit, so
                // time spent in matches doesn't add up. Day 2 of week 1 is 9 days after the first,
                // at 20:00.
                game.ComeBack(mondayEvening.AddDays(7 * week + day).AddHours(1) - game.Clock.Now);
                // Weeks 0 and 2 are played, which makes 84 matches in all.
                PlayEvening(game, matchesToPlay: week % 2 == 0 ? 6 : 0);
            }

            // The week's last look, a moment before it ends.
            var end = ClubPlay.Club.GoalProgresses[0].EndTime;
            game.ComeBack(end.AddMinutes(-2) - game.Clock.Now);
            game.OpenClubs();
            NoteProgress();
            // Must come before the next evening at 20:00: if the week ends at midnight before
            // Monday, this is 19:00 on that day.
            game.ComeBack(end.AddHours(19) - game.Clock.Now);
            OpenPresents(game);
        }

        // Compares sorted lists, so the order of arrival doesn't matter but number does. Goals 3
        // and 5 with board 8 match presents 8, 3, 5; a missing 8 or a second 5 fails.
        var paidOnce = presents.Order().SequenceEqual(goalsReached.Concat(boardsCleared).Order());
        return new(
            $"{goalsReached.Count} of {goals.Count} goals reached, {boardsCleared.Count} boards cleared, {presents.Count} presents, "
                + $"{rankingLetters} ranking letters, {boostedMatches} of {matches} matches boosted",
            "some goals reached and some missed, a board cleared, one present for each, a ranking letter a week, boosted matches",
            goalsReached.Count > 0
                && goalsReached.Count < goals.Count
                && boardsCleared.Count > 0
                && paidOnce
                && rankingLetters == Weeks
                && boostedMatches > 0
        );
    }

    void PlayEvening(PlayedGame game, int matchesToPlay)
    {
        for (var match = 0; match < matchesToPlay; match++)
        {
            game.DismissPopUps();
            game.User.GrantHardCurrency(20); // For second tries.
            var results = game.PlayMatch(knowledge: .75);
            matches++;
            // Either kind of boost is enough, and a match without XPWon can still count through
            // its coins.
            if (results.XPWon?.ClubBoostBonus > 0 || results.SoftCurrencyFromClubBoosts > 0)
                boostedMatches++;
        }
        game.OpenClubs();
        game.DismissPopUps();
        if (matchesToPlay > 0 && ClubManager.GetNumberOfPlayableGames() > 0)
            PlayBoard(game);
    }

    static void PlayBoard(PlayedGame game)
    {
        game.EnterBoard();
        for (var tries = 0; tries < 3 && !game.Host.Shows("Board cleared!"); tries++)
        {
            game.PlayBoardClue(correctly: true);
            // Gives the screen time to show that the board is cleared before the loop looks for
            // it; at most three clues are played in one visit.
            game.Step(2);
        }
    }

    void NoteProgress()
    {
        goals.UnionWith(ClubPlay.Club.GoalProgresses.Select(goal => goal.Id));
        goalsReached.UnionWith(ClubPlay.Club.GoalProgresses.Where(goal => goal.Complete).Select(goal => goal.Id));
        boardsCleared.UnionWith(
            ClubPlay.Club.BonusGameProgresses.Where(board => board.Complete).Select(board => board.Id)
        );
    }

    void OpenPresents(PlayedGame game)
    {
        game.DismissPopUps();
        // Replaces the count instead of adding to it. Ranking letters are not opened here, so
        // those of earlier weeks are counted again and the number should grow from 1 to 4.
        rankingLetters = MailboxMessageStore.AllMessagesOfType(MailboxMessage.MessageTypes.ClubLBReward).Count;
        game.Tap("Mail");
        var mailbox = game.WaitFor<MailboxModal>();
        foreach (var present in MailboxMessageStore.AllMessagesOfType(MailboxMessage.MessageTypes.ClubGiftBoxReward))
        {
            // Only presents with an id and a reward title enter the comparison; the others are
            // still opened and claimed.
            if (present.Data.TryGetProperty("unique_id", out var id) && $"{present.Data}".Contains("_reward_title"))
                presents.Add(id.GetInt32());
            mailbox.OpenMailboxMessage(present);
            game.Tap(game.WaitFor<GiftBoxModal>().FindAll<ZButton>().First(button => button.Text == "Claim"));
            // Waits for the box to close, so that the next round doesn't take the old one for its
            // own.
            game.Until(() => !game.Host.Shows(nameof(GiftBoxModal)));
        }
        game.DismissPopUps();
    }
}
