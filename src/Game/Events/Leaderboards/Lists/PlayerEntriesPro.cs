/*
 * Shows the league's board through the shared list, with rows made from league data. Both ways of
 * showing it store that data and then hand its store to EntryList, which builds the rows in a
 * later Update.
 */
namespace Brindlex.Events;

/// <summary>The league's list, whose rows show their prizes.</summary>
public sealed class PlayerEntriesPro : EntryList<LeaderboardEntryPro>
{
    PlayerEntriesProData data = null!;

    protected override int? OwnId => Vesker.User.Id;
    protected override bool HasFillers => false;

    public void Show(PlayerEntriesProData data)
    {
        this.data = data;
        // The data must be in place first, since CreateRow reads it whenever a board arrives.
        Show(data.Store, data.Store.LeaderboardType, active: true);
    }

    public void ShowSlowly(PlayerEntriesProData data)
    {
        this.data = data;
        ShowSlowly(data.Store, data.Store.LeaderboardType, active: true);
    }

    protected override LeaderboardEntryPro CreateRow(int index, LeaderboardEntry entry)
    {
        var user = Vesker.User;
        var row = Pool.Take(() => new LeaderboardEntryPro());
        row.Initialize(
            LeaderboardEntryFactory.GetLeaderboardEntryProData(data, Context.StageReference, true, user, entry),
            user
        );
        // EntryList has already worked out the player's own rank change before it asks for rows.
        row.SetRankChangedBy(entry.RankChange);
        return row;
    }

    protected override LeaderboardEntry OffTheBoard() => LeaderboardEntryFactory.OffTheBoard(Vesker.User);

    protected override void Augment(List<LeaderboardEntryPro> rows) => Augmenter.AugmentEntryViews(rows);
}
