/*
 * Fills the shared leaderboard list with players, marking the current user's entry as their own.
 * EntryList calls CreateRow as it builds, then Augment once the rows, the pinned copy included,
 * exist.
 */
namespace Brindlex.Events;

/// <param name="makeRow">For a list whose rows show more than the usual.</param>
public sealed class PlayerEntries(Func<LeaderboardEntryView>? makeRow = null) : EntryList<LeaderboardEntryView>
{
    readonly Func<LeaderboardEntryView> template = makeRow ?? (() => new());

    protected override int? OwnId => Vesker.User.Id;

    protected override LeaderboardEntryView CreateRow(int index, LeaderboardEntry entry)
    {
        // The template runs when the pool needs a new row.
        var row = Pool.Take(template);
        row.InitializeWithEntryModel(Context, index, Vesker.User, entry, active: BoardIsActive);
        return row;
    }

    protected override LeaderboardEntry OffTheBoard() => LeaderboardEntryFactory.OffTheBoard(Vesker.User);

    protected override void Augment(List<LeaderboardEntryView> rows) => Augmenter.AugmentEntryViews(rows);
}
