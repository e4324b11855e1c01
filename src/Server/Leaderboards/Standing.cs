namespace Brindlex.Server;

/// <param name="Id">An account's, or that of the <see cref="Club"/>.</param>
sealed record Standing(long Id, long Score)
{
    public int Rank { get; init; }

    /// <summary>For a row that is a club and not a player.</summary>
    public (string Name, string Icon, int Level)? Club { get; init; }

    /// <summary>A person wins a tie with a resident, unless neither has scored.</summary>
    public static List<Standing> Ranked(IEnumerable<Standing> standings) =>
        [
            .. standings
                .OrderByDescending(row => row.Score)
                .ThenBy(row => row.Score > 0 ? row.Id : -row.Id)
                .Select((row, index) => row with { Rank = index + 1 }),
        ];
}
