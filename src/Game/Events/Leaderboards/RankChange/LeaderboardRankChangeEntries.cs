/*
 * Plays the player's rise through a list that holds both the old and the new seat. Populate builds
 * the rows and puts the flying row over the hidden old seat; Animate then runs Climb, so Populate
 * must come first. Climb scrolls, flies, opens the new seat while the old one closes, and at last
 * swaps the flying row for the real one.
 */
using System.Collections;

namespace Brindlex.Events;

/// <summary>The climb: the list goes up to the player's new place, the row flies there, and the others make room.</summary>
public sealed class LeaderboardRankChangeEntries : Node
{
    public const float RowWidth = 548;

    /// <summary>An odd number, so that none is cut while the player's row stands in the middle.</summary>
    public const int Rows = 7;

    const float ScrollTimeMultiplier = 1.2f;

    readonly Column rows;
    readonly ScrollArea entryContainer;
    readonly AnimatingPlayerEntry overlayedPlayerEntry;
    RankChangeEntriesPopulation population = null!;

    public LeaderboardRankChangeEntries() =>
        Children = [
            entryContainer = new ScrollArea(rows = new Column { FitContent = true }),
            overlayedPlayerEntry = new AnimatingPlayerEntry(),
        ];

    /// <summary>
    /// One of the two exists: the population makes a spacer just when it finds no old entry.
    /// </summary>
    RankChangePlayerEntry OldSeat => population.BeforeEntry ?? population.Spacer!;

    public void Populate(User user, VisibleRankChange rankChange)
    {
        // A climb still under way works on the old rows, so it is stopped before they are
        // destroyed.
        StopRoutines();
        population = new(user, rankChange);
        rows.DestroyChildren();
        rows.Children = population.Rows;
        overlayedPlayerEntry.Active = true;
        overlayedPlayerEntry.Initialize(
            new(rankChange.Leaderboard),
            user,
            VisibleRankChange.EntryOf(rankChange.SurroundingBefore, user.Id),
            VisibleRankChange.EntryOf(rankChange.SurroundingAfter, user.Id)!
        );
        population.AfterEntry.Entry!.ShowIncreaseForRankChangeModal(overlayedPlayerEntry.RankIncrease);
        Prepare();
    }

    public void Animate() => Run(Climb());

    void Prepare()
    {
        entryContainer.CanScroll = false;
        // The new seat starts closed, so that the list shows one gap for the player, at the old
        // place.
        population.AfterEntry.Contract();
        population.AfterEntry.Hide();
        OldSeat.Hide();
        entryContainer.ScrollTo(OldSeat);
        overlayedPlayerEntry.SetPosition(OldSeat);
    }

    IEnumerator Climb()
    {
        // The share of the list to be crossed, which sets the scroll's time: from index 12 to 3
        // among 15 rows it is .6, and 1.2 times that is .72 seconds.
        var distance = (OldSeat.GetIndex() - population.AfterEntry.GetIndex()) / (float)rows.Children.Count;
        yield return entryContainer.ScrollTo(population.AfterEntry, ScrollTimeMultiplier * distance, Ease.InOutQuad);
        yield return overlayedPlayerEntry.GoTo(population.AfterEntry);

        // The passed rows were made with their old rank, one less than the present one, and now
        // get the true rank.
        population.Overtaken.ForEach(row => row.Rank++);
        // Not waited for, so the old seat closes while the new one opens.
        OldSeat.AnimateContract();
        yield return population.AfterEntry.AnimateExpand();
        yield return overlayedPlayerEntry.Run(overlayedPlayerEntry.PopIn());

        yield return Wait.Seconds(.5);
        overlayedPlayerEntry.Active = false;
        population.AfterEntry.Show();
        entryContainer.CanScroll = true;
        // Its seat was closed when the list came to it.
        entryContainer.ScrollTo(population.AfterEntry, .3f);
    }
}
