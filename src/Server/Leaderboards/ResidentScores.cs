namespace Brindlex.Server;

/// <summary>A resident's score is a function of seed, board and time. It only rises, and owes nothing to any person's.</summary>
static class ResidentScores
{
    /// <summary>One in so many of an evening's matches is played in the tournament, and as many in an event's room.</summary>
    const int MatchesForOneSpecial = 3;

    /// <summary>Two of a room's ten categories, at the lowest bet.</summary>
    const double ThemedShareOfClues = .2;

    public static long Of(Db db, Board board, Resident resident)
    {
        if (board.Type == Board.AllTime)
            return Career(db, resident);

        var until = board.IsSettled || board.End < db.Now ? board.End : db.Now;
        if (board.Type is Board.League or Board.Daily)
            return Winnings(
                db.Residents.Matches(resident, board.Start, until),
                board.Stake * Bet(db, resident, "residents.bet_rise_a_league")
            );

        var special = db
            .Residents.Matches(resident, board.Start, until, board.Reference)
            .Where((_, index) => index % MatchesForOneSpecial == 0);
        if (board.Type == Board.Tournament)
            return special.Select(match => match.Points).DefaultIfEmpty().Max();
        if (board.Reference == StageBoards.SpeedStage)
            return Winnings(special, Journey.HomeOf(db, resident).BaseCost);

        var pointsAnAnswer = double.Lerp(
            db.Content.Fraction("event_points_correct"),
            db.Content.Fraction("event_points_themed_correct"),
            ThemedShareOfClues
        );
        var bet = Bet(db, resident, "residents.themed_bet_rise_a_league");
        return (long)(special.Sum(match => match.RightAnswers) * pointsAnAnswer * bet);
    }

    // Those at home in the higher leagues raise the stake, as people do who can afford it.
    static double Bet(Db db, Resident resident, string riseKey) => 1 + resident.League * db.Content.Fraction(riseKey);

    static long Winnings(IEnumerable<ResidentMatch> matches, double stake) =>
        matches.Sum(match => (long)(match.PayPerStake * stake));

    static long Career(Db db, Resident resident) =>
        (long)(
            db.Residents.MatchesEver(resident, db.Now)
            * ResidentMatch.UsualPay(resident.Skill)
            * Journey.HomeOf(db, resident).BaseCost
            * db.Chance("career").For(resident.Number).Between(.6, 1.2)
        );
}
