/*
 * Simulates ten careers and judges from them the pace at which stages open, the use of coins and
 * the worth of gems. Register only names the three figures; the first one asked for fills Careers,
 * which lives each career once through Live and prints its summary as it goes, and the others
 * reuse that list. Pace looks mainly at the average career, while Coins and Gems pick averages and
 * extremes over groups of careers, using the static ratio helpers that Live also prints.
 */
namespace Brindlex.Bench;

/// <summary>Five kinds of player live a <see cref="Career"/>, each without studio credit and with it. All figures judge the same ten.</summary>
sealed class Economy : IBenchArea
{
    /// <summary>
    /// Shared by one entry of Kinds and by Average, which matches it exactly, so the two cannot
    /// drift apart. It is also the lowest skill that Coins counts as good.
    /// </summary>
    const double AverageSkill = .65;
    const int LastEvenings = 28;

    /// <summary>
    /// As skill rises, the cushion shrinks: Habits.Stake lets the .35 player take a fee of 100 only
    /// when holding 4,000 coins, the .9 player already with 1,000.
    /// </summary>
    static readonly Habits[] Kinds =
    [
        new(.35, Cushion: 40, BuyingRate: .3),
        new(.5, Cushion: 30, BuyingRate: .2),
        new(AverageSkill, Cushion: 20, BuyingRate: .2),
        new(.8, Cushion: 15, BuyingRate: .1),
        new(.9, Cushion: 10, BuyingRate: .1),
    ];

    /// <summary>
    /// Built on first use and then kept, since each entry costs a whole simulated career. Each kind
    /// stands first without credit, then with it.
    /// </summary>
    List<Career> Careers =>
        field ??= [.. Kinds.SelectMany(kind => new[] { kind, kind with { SpendsCredit = true } }).Select(Live)];

    Career Average => Careers.First(career => career.Habits is { Skill: AverageSkill, SpendsCredit: false });

    public void Register(Dictionary<string, Func<Figure>> figures)
    {
        figures["economy"] = Pace;
        figures["economy-coins"] = Coins;
        figures["economy-gems"] = Gems;
    }

    Figure Pace()
    {
        // Only the gaps, the last opening and the first repeat come from the average career; the
        // dry spell is the worst of all ten and the waits are their sum.
        var (early, late) = Gaps(Average);
        var last = Average.Openings[^1];
        var dry = Careers.Max(career => career.LongestDry);
        var waits = Careers.Sum(career => career.Waits);
        return new(
            $"a stage every {early:0.0} matches at first, {late:0.0} later, the last after {last}; "
                + $"too dear for at most {dry} matches; {waits} waits for the pot; "
                + $"the first clue repeats in match {Average.FirstRepeat}",
            "4 to 8, 10 to 20, some hundreds; at most 2; no wait; after the last stage",
            early is >= 4 and <= 8
                && late is >= 10 and <= 20
                && last >= 200
                && dry <= 2
                && waits == 0
                && !(Average.FirstRepeat <= last)
        );
    }

    /// <summary>
    /// Coins pile up when those who play well cannot spend what they get, even at the highest stake. One player's share swings with
    /// the day on which a purse was full; what a player holds does not.
    /// </summary>
    Figure Coins()
    {
        // Three skills, with and without credit, make six careers. Their spending is averaged, but
        // a single one holding too much fails the figure.
        var good = Careers.FindAll(career => career.Habits.Skill >= AverageSkill);
        var spent = good.Average(SpentOfLate);
        var held = good.Max(MostTopFeesHeld);
        var pack = Careers.Min(SmallestPackInFees);
        return new(
            $"good players spend {spent:P0} of their last four weeks' coins, and none holds more than {held:0} top stakes; "
                + $"the smallest pack of coins is always worth {pack:0.0} fees",
            "90 %, 30 (five evenings); 2",
            spent >= .9 && held <= 30 && pack >= 2
        );
    }

    /// <summary>Gems are worth having while they pay for much of what a player wants, but not for all, and never multiply.</summary>
    Figure Gems()
    {
        // The lowest share among the five who never buy gems is judged, so one badly served kind
        // of player is enough to miss the goal.
        var earned = Careers.Where(career => !career.Habits.SpendsCredit).Select(WishesCovered).ToList();
        var withCredit = Careers.Max(LuxuriesCovered);
        var back = new[] { Career.PremiumTrack, Career.StreakRoom }.Max(heading => GemsBack(heading, Careers));
        return new(
            $"earned gems pay for at least {earned.Min():P0} of anybody's wishes; with all credit, for at most {withCredit:P0} of wishes "
                + $"and luxuries; a gem paid for an event brings {back:0.00} back at most",
            "40 %; under 100 %; under 1",
            earned.Min() >= .4 && withCredit < 1 && back < 1
        );
    }

    /// <summary>
    /// Matches between openings, averaged over the first five and the last ten. Openings after
    /// matches 5, 11 and 20 give gaps of 5, 6 and 9; the leading 0 supplies the start of the first
    /// gap, and Zip drops the surplus last element. With fewer than fifteen openings the two
    /// averages share gaps.
    /// </summary>
    static (double Early, double Late) Gaps(Career career)
    {
        var gaps = career.Openings.Zip([0, .. career.Openings], (at, before) => at - before).ToList();
        return (gaps.Take(5).Average(), gaps.TakeLast(10).Average());
    }

    /// <summary>
    /// Coins spent for each coin earned over the last 28 evenings. The totals run on through the
    /// career, so the evening before that span is subtracted, which takes at least 29 evenings.
    /// Earnings rising from 10,000 to 15,000 and spending from 9,000 to 13,500 give 4,500 / 5,000,
    /// or 90 %. Savings spent late can lift it above 100 %.
    /// </summary>
    static double SpentOfLate(Career career)
    {
        var before = career.Evenings[^(LastEvenings + 1)];
        var end = career.Evenings[^1];
        return (double)(end.CoinsSpent - before.CoinsSpent) / (end.CoinsEarned - before.CoinsEarned);
    }

    static double MostTopFeesHeld(Career career) => career.Evenings.Max(end => (double)end.Coins / end.TopFee);

    // The spinner's, the rooms' and the club's coins grow by the same bonus as the packs.
    static double SmallestPackInFees(Career career) => career.Evenings.Min(end => (double)end.CoinPack / end.Fee);

    /// <summary>
    /// Earned gems against all that was wanted, met or not, leaving luxuries out. With 400 earned,
    /// 700 spent, 100 of that on luxuries, and 200 lacked, it is 400 / 800, or 50 %.
    /// </summary>
    static double WishesCovered(Career career)
    {
        var gems = career.Books.Gems;
        return (double)gems.Earned
            / (gems.Spent - gems.Spending.GetValueOrDefault(Career.Luxuries) + career.GemsLacked);
    }

    /// <summary>
    /// Here luxuries stay in, both bought and lacked, so the share is never above that of
    /// WishesCovered for the same career.
    /// </summary>
    static double LuxuriesCovered(Career career) =>
        (double)career.Books.Gems.Earned / (career.Books.Gems.Spent + career.GemsLacked + career.LuxuriesLacked);

    // Of all players together: a single one enters the streak room a dozen times, and luck decides.
    static double GemsBack(string heading, List<Career> careers) =>
        (double)careers.Sum(career => career.Books.Gems.Income.GetValueOrDefault(heading))
        / careers.Sum(career => career.Books.Gems.Spending.GetValueOrDefault(heading));

    static Career Live(Habits habits)
    {
        var career = Career.Live(habits);
        var (early, late) = Gaps(career);
        // Evenings count from 0, so week 1 ends at index 6 and week 8 at index 55; the career must
        // hold seven evenings for each of Career.Weeks.
        var weeks = new[] { 1, 2, 4, 8, Career.Weeks }.Select(week => (week, End: career.Evenings[7 * week - 1]));
        Console.WriteLine(
            $"""
              {habits}: {career.Wins} wins, league {career.League}, themed places {string.Join(
                ' ',
                career.ThemedPlaces.Order()
            )}; a stage every {early:0.0}, then {late:0.0} matches, stage {career.Openings.Count
                + 1} after {career.Openings[^1]}, first repeat {career.FirstRepeat}; too dear for {career.LongestDry}
                level, finds, coins (in fees), gems {string.Join(" | ", weeks.Select(Standing))}
                coins in  {Account.Shares(career.Books.Coins.Income)}
                coins out {Account.Shares(career.Books.Coins.Spending)}
                gems in   {Account.Shares(career.Books.Gems.Income)}
                gems out  {Account.Shares(career.Books.Gems.Spending)}
                of late spent {SpentOfLate(career):P0}, held {MostTopFeesHeld(
                career
            ):0} top stakes; pack {SmallestPackInFees(career):0.0} fees; gems for {WishesCovered(
                career
            ):P0} of wishes, {LuxuriesCovered(career):P0} with luxuries
            """
        );
        return career;

        static string Standing((int Week, Career.Evening End) at) =>
            $"week {at.Week}: L{at.End.Level} F{at.End.FindsTier} {at.End.Coins:N0} ({at.End.Coins / at.End.Fee}) {at.End.Gems:N0}";
    }
}
