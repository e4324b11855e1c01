/*
 * Merges the windows of entries before and after a match into the rows that the climb runs
 * through. The constructor does the work: it starts with the new window, adds the old entries that
 * lie below it and the player's old row, then dots, a spacer and fillers. Passed rows are
 * collected in Overtaken with their old rank, for the climb to correct. The new window must
 * contain the player, and its entries are taken to be in order of rank.
 */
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
        // A player without an old entry counts as coming from below everybody, so each row under
        // the new rank is one that was passed.
        oldRank = Array.Find(before, IsPlayer)?.Rank ?? int.MaxValue;
        newRank = Array.Find(after, IsPlayer)!.Rank;

        Rows = [.. after.Select((entry, index) => CreateEntry(index, entry, entry.Rank))];
        // Taken while an index in after is still the same index in Rows; the dots put in front
        // later would shift it.
        AfterEntry = (RankChangePlayerEntry)Rows[Array.FindIndex(after, IsPlayer)];
        PopulateBefore();

        // Counts the ranks common to both windows, for the number of fillers. With no old window
        // and three new entries it is 0, and 0 + 7 - 0 - 3 gives four fillers. Where fillers are
        // needed the board is taken to end, so the closing dots are left out.
        var overlap = before.Length == 0 ? 0 : after[^1].Rank - before[0].Rank;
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

    // By the ranks of now: one who stood at the end of the new window, and was passed, is in neither list otherwise.
    void PopulateBefore()
    {
        var last = after[^1].Rank;
        // Dots mark a gap: if the new window ends at 7 and the first old entry now stands at 10,
        // ranks 8 and 9 are not shown.
        if (before.Length > 0 && last + 1 < RankNow(before[0]))
            Rows.Add(Continuation());
        foreach (var (index, entry) in before.Index())
            if (IsPlayer(entry))
            {
                BeforeEntry = CreateEntry(index, entry, entry.Rank);
                // The old row goes right below whoever holds that rank now. If the new window
                // lacks the rank, the row goes at the end, after the old entries added so far.
                var sameRank = Array.FindIndex(after, other => other.Rank == entry.Rank);
                Rows.Insert(sameRank < 0 ? Rows.Count : sameRank + 1, BeforeEntry);
            }
            else if (RankNow(entry) > last)
                Rows.Add(CreateEntry(index, entry, RankNow(entry)));
    }

    /// <summary>
    /// Turns an old rank into the present one. When the player goes from 8 to 5, ranks 5, 6 and 7
    /// become 6, 7 and 8, while 4, 9 and the player's own old 8 stay.
    /// </summary>
    int RankNow(LeaderboardEntry old) => old.Rank >= newRank && old.Rank < oldRank ? old.Rank + 1 : old.Rank;

    RankChangePlayerEntry CreateEntry(int index, LeaderboardEntry entry, int rankNow)
    {
        var row = new LeaderboardEntryView();
        row.InitializeWithEntryModel(context, index, user, entry);
        row.LoadAvatar();
        // Ranks after the new one and up to the old one belong to those passed. In a rise from 8
        // to 5, the entry now at 6 first shows 5 and is raised by the climb.
        if (!IsPlayer(entry) && rankNow > newRank && rankNow <= oldRank)
        {
            row.Rank = rankNow - 1;
            Overtaken.Add(row);
        }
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

    /// <summary>
    /// Wraps the placeholder in a node of a player row's full height, so that it takes as much room
    /// in the column.
    /// </summary>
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
