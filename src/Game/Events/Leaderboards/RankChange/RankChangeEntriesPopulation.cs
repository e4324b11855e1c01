namespace Brindlex.Events;

/// <summary>The rows around the player's new rank and the old one, in one list, with dots where the board goes on.</summary>
public sealed class RankChangeEntriesPopulation
{
    const int MinEntries = 7;

    static readonly Skin dot = new() { Fill = Kit.Plum4, Radius = Corners.Oval };

    readonly User user;
    readonly LeaderboardContext context;
    readonly LeaderboardEntry[] before;
    readonly LeaderboardEntry[] after;
    readonly int oldRank;
    readonly int newRank;

    public RankChangeEntriesPopulation(User user, VisibleRankChange rankChange)
    {
        this.user = user;
        context = new(rankChange.Leaderboard);
        before = rankChange.SurroundingBefore ?? [];
        after = rankChange.SurroundingAfter!;
        oldRank = Array.Find(before, IsPlayer)?.Rank ?? int.MaxValue;
        newRank = Array.Find(after, IsPlayer)!.Rank;

        var overlap = before.Length == 0 ? 0 : after[^1].Rank - before[0].Rank;
        Rows = [.. after.Select(CreateAfterEntry)];
        AfterEntry = (RankChangePlayerEntry)Rows[Array.FindIndex(after, IsPlayer)];
        if (overlap < 1)
            PopulateBefore();
        else
            PopulateOverlapping();

        var dummyEntriesToFill = overlap + MinEntries - before.Length - after.Length;
        if (after[0].Rank != 1)
            Rows.Insert(0, Continuation());
        if (dummyEntriesToFill < 1)
            Rows.Add(Continuation());
        if (BeforeEntry == null)
            Rows.Add(Spacer = new RankChangePlayerEntry(null));
        Rows.AddRange(Enumerable.Range(0, Math.Max(0, dummyEntriesToFill)).Select(Filler));
    }

    public List<Node> Rows { get; }
    public RankChangePlayerEntry AfterEntry { get; }
    public RankChangePlayerEntry? BeforeEntry { get; private set; }

    /// <summary>Stands for the old place of a player who had none.</summary>
    public RankChangePlayerEntry? Spacer { get; }

    /// <summary>Rows that the player passes. They show their old rank, and move down by one.</summary>
    public List<LeaderboardEntryView> Overtaken { get; } = [];

    bool IsPlayer(LeaderboardEntry entry) => entry.EntryId == user.Id;

    void PopulateBefore()
    {
        if (before.Length > 0 && after[^1].Rank + 1 < before[0].Rank)
            Rows.Add(Continuation());
        foreach (var (index, entry) in before.Index())
            Rows.Add(CreateBeforeEntry(index, entry));
    }

    void PopulateOverlapping()
    {
        foreach (var (index, entry) in before.Index())
        {
            if (entry.Rank > after[^1].Rank)
                Rows.Add(CreateBeforeEntry(index + after.Length, entry));
            else if (IsPlayer(entry))
                Rows.Insert(
                    Array.FindIndex(after, other => other.Rank == entry.Rank) + 1,
                    CreateBeforeEntry(index + after.Length, entry)
                );
        }
    }

    RankChangePlayerEntry CreateAfterEntry(LeaderboardEntry entry, int index)
    {
        var seat = CreateEntry(index, entry);
        if (entry.Rank > newRank && entry.Rank <= oldRank)
        {
            seat.Entry!.Rank--;
            Overtaken.Add(seat.Entry);
        }
        return seat;
    }

    RankChangePlayerEntry CreateBeforeEntry(int index, LeaderboardEntry entry)
    {
        var seat = CreateEntry(index, entry);
        if (IsPlayer(entry))
            BeforeEntry = seat;
        else if (BeforeEntry == null)
            Overtaken.Add(seat.Entry!);
        return seat;
    }

    RankChangePlayerEntry CreateEntry(int index, LeaderboardEntry entry)
    {
        var row = new LeaderboardEntryView();
        row.InitializeWithEntryModel(context, index, user, entry);
        row.LoadAvatar();
        return new(row);
    }

    static Node Continuation() =>
        new Row(spacing: 10)
        {
            Name = "continuation",
            Place = Place.Across(0, 28),
            Gravity = Gravity.Middle,
            Children = Node.Make(3, _ => new Box { Skin = dot, Place = Place.Centre(10, 10) }),
        };

    static Node Filler(int index)
    {
        var filler = new EmptyBackfillLeaderboardEntry
        {
            Place = Place.TopCentre(0, LeaderboardRankChangeEntries.RowWidth, LeaderboardRow.RowHeight),
        };
        filler.Initialize(index);
        return new() { Place = Place.Across(0, RankChangePlayerEntry.FullHeight), Children = [filler] };
    }
}
