namespace Brindlex.Server;

/// <summary>
/// The draw of one sweepstakes. Every entry has a number that follows from the world's seed, and entrants are placed by
/// their lowest: each entry is as likely to win as any other, whenever and however often the draw is looked at.
/// </summary>
sealed class Draw(Db db, Showing showing)
{
    public sealed record Goods(string Reference, int Quantity);

    /// <param name="Places">How many entrants win it.</param>
    /// <param name="Letter">The key of the text that it comes with.</param>
    public sealed record Prize(int Places, string Letter, List<Goods> Items);

    sealed record Period(int EntriesCap);

    sealed record Sweepstakes(List<Period> SweepstakesPeriods);

    const double ResidentsTakingPart = .6;

    readonly List<Period> periods = showing.Records<Sweepstakes>("sweepstakes")[0].SweepstakesPeriods;
    readonly Chance drum = db.Chance($"sweepstakes/{showing.Reference}");

    /// <summary>A person's, as uploaded, but never more than the periods allow.</summary>
    public int EntriesOf(long account)
    {
        var copy = new PlayerCopy(db, account);
        return periods
            .Select(
                (period, index) =>
                    (int)Math.Clamp(copy.NumberValue($"{showing.Reference}.period_{index}"), 0, period.EntriesCap)
            )
            .Sum();
    }

    /// <summary>From 1, among the residents and all people whose entries are known.</summary>
    public int PlaceOf(long account)
    {
        var people = db.Rows(row => row.GetInt64(0), "SELECT id FROM accounts WHERE id < $1", Resident.FirstAccount);
        var numbers = people
            .Select(person => LowestNumber(person, EntriesOf(person)))
            .Concat(db.Residents.All.Select(resident => LowestNumber(resident.Account, EntriesOf(resident))));
        var own = LowestNumber(account, EntriesOf(account));
        return 1 + numbers.Count(number => number < own);
    }

    public Prize? PrizeFor(int place)
    {
        foreach (var prize in showing.Extra<List<Prize>>("prizes") ?? [])
        {
            if (place <= prize.Places)
                return prize;
            place -= prize.Places;
        }
        return null;
    }

    /// <summary>Those who play more finish more goals.</summary>
    int EntriesOf(Resident resident)
    {
        var chance = drum.For("residents").For(resident.Account);
        return chance.Happens(ResidentsTakingPart)
            ? Math.Min(2 + chance.Next(resident.MatchesADay + 1), periods.Sum(period => period.EntriesCap))
            : 0;
    }

    double LowestNumber(long account, int entries)
    {
        var numbers = drum.For(account);
        return Enumerable
            .Range(0, entries)
            .Select(_ => numbers.NextDouble())
            .DefaultIfEmpty(double.PositiveInfinity)
            .Min();
    }
}
