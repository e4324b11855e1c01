/*
 * Checks the balance of tournament and leagues by simulating players who differ in skill and
 * diligence. Live plays one career: PlayEvening plays the day's matches and returns the tournament
 * entry, then the clock moves on a day and the final board of that entry gives the night's place.
 * After every seven days the league is noted. Measure compares the three careers with what each
 * kind of player should reach.
 */
using Brindlex.Data;
using Brindlex.Match;
using Brindlex.RefData;

namespace Brindlex.Bench;

/// <summary>
/// Three kinds of player against the real server, from level 8 on. One match in three, and at least one a day, is played in
/// the tournament; the others on the journey, at the stakes of their <see cref="Habits"/>.
/// </summary>
static class TwelveWeeks
{
    const int Weeks = 12;

    /// <summary>
    /// Places has one rank for each night with a place, Tiers one league for each week, and
    /// GroupSize is the largest board seen, against which the last place is measured.
    /// </summary>
    sealed record Career(List<int> Places, List<int> Tiers, int GroupSize)
    {
        public double UsualPlace => Places.Select(place => (double)place).Median();
        public int Wins => Places.Count(place => place == 1);
        public int TimesLast => Places.Count(place => place == GroupSize);
    }

    public static Figure Measure()
    {
        // The first two share the same habits, so their results differ by the number of matches
        // and not by skill.
        var casual = Live(new(.65, Cushion: 20, BuyingRate: 0), matchesADay: 2);
        var regular = Live(new(.65, Cushion: 20, BuyingRate: 0), matchesADay: 6);
        // The top is thirteen promotions away, so this one plays on.
        var expert = Live(new(.9, Cushion: 10, BuyingRate: 0), matchesADay: 12, weeks: Weeks + 4);
        // The regular player is judged by the league after the final week, the expert by the best
        // league of any week. Half the group is a whole-number division: in a group of 25 the
        // usual place must be 12 or better.
        return new(
            $"two a day: last {casual.TimesLast} times; six: usual place {regular.UsualPlace} of {regular.GroupSize}, "
                + $"{regular.Wins} wins, league {regular.Tiers[^1]}; twelve: up to league {expert.Tiers.Max()}",
            "never last; upper half, a win now and then, league 5 to 9; the top",
            casual.TimesLast == 0
                && regular.UsualPlace <= regular.GroupSize / 2
                && regular is { Wins: >= 1 and <= Weeks, Tiers: [.., >= 5 and <= 9] }
                && expert.Tiers.Exists(LeagueHelper.IsLastTier)
        );
    }

    static Career Live(Habits habits, int matchesADay, int weeks = Weeks)
    {
        var mondayEvening = Repeatable.Now.Date.AddDays(-2).AddHours(19);
        using var game = PlayedGame.Undisturbed(level: 8, user => user.GrantSoftCurrency(3000), at: mondayEvening);
        var player = new SimulatedPlayer(habits.Skill)
        {
            NoAnswerRate = .4,
            PowerUpRate = .3,
            ReckoningRate = .5,
        };
        List<int> places = [];
        List<int> tiers = [];
        var groupSize = 0;
        for (var week = 0; week < weeks; week++)
        {
            for (var day = 0; day < 7; day++)
            {
                var entry = PlayEvening(game, player, habits, matchesADay);
                // The day must pass before the board is read, because it is asked for as one that
                // is no longer active.
                game.Clock.Now += TimeSpan.FromDays(1);
                var board = LeaderboardStoreHelper.TournamentHelper(
                    LeaderboardType.TOURNAMENT_HIGHEST_SCORE,
                    entry,
                    active: false
                );
                board.Expire();
                board.LoadLeaderboard();
                game.Until(() => board.GetData() != null);
                // Boards may differ in size from night to night, so the largest is kept.
                groupSize = Math.Max(groupSize, board.GetData()!.TopEntries.Count);
                // A night without a point is a night without a place.
                if (board.GetPlayerEntry() is { } own)
                    places.Add(own.Rank);
            }
            game.ComeBack();
            // The league is read only once it is loaded for the week just played.
            game.Until(() => LeagueHelper.IsLoaded);
            tiers.Add(LeagueHelper.GetPlayerTierIndex());
        }

        var career = new Career(places, tiers, groupSize);
        Console.WriteLine(
            $"  {habits.Skill:P0}, {matchesADay} a day | placed on {places.Count} nights, usually {career.UsualPlace} of {groupSize}, "
                + $"first {career.Wins}, last {career.TimesLast} | leagues {string.Join(' ', tiers)} | level {game.User.Level}"
        );
        return career;
    }

    static PlayerTournamentParticipation PlayEvening(
        PlayedGame game,
        SimulatedPlayer player,
        Habits habits,
        int matches
    )
    {
        var user = game.User;
        var tournament = TournamentStore.Get(Tournament.DAILY)!;
        TournamentHelper.AttemptBucketAssign(tournament);
        // The assignment may take time, and both the charge and the tournament match need the
        // participation it brings.
        game.Until(() => TournamentHelper.GetCurrentParticipation(tournament) != null);
        var entry = TournamentHelper.GetCurrentParticipation(tournament)!;
        for (var match = 0; match < matches; match++)
        {
            CurrencyPotStore.Claim();
            // Remembered before the match, both to choose the stake and to notice afterwards that
            // a stage was unlocked.
            var newest = user.HighestUnlockedStage;
            // Matches 0, 3, 6 and 9 go to the tournament: one of two, two of six, four of twelve.
            // If the coins don't cover the entry, the journey is tried instead, and if no stage is
            // affordable either, this round has no match.
            if (match % 3 == 0 && user.SoftCurrency >= new TournamentGameCharger(tournament, entry).Cost.Amount)
                player.Play(Parameters.TournamentMatch(StageStore.Get(tournament.Reference)!, tournament, entry));
            else if (Habits.DearestAffordable(user) is { } stage)
                player.Play(
                    Parameters.Journey(
                        stage,
                        Parameters.LaunchLocations.Carousel,
                        stage == newest ? habits.Stake(user, newest, BetScale.StageTypes.JourneyHUS) : null
                    )
                );
            // Pays the reward for the stage that this match opened, using the level after the
            // match.
            if (user.HighestUnlockedStage != newest)
                user.GrantSoftCurrency(user.HighestUnlockedStage.GetUnlockRewardAmount(user.Level));
            game.Step(.3);
        }
        // Live needs this entry to find the board on which the evening was scored.
        return entry;
    }
}
