using System.Collections;

namespace Brindlex.Events;

/// <summary>The climb: the list goes up to the player's new place, the row flies there, and the others make room.</summary>
public sealed class LeaderboardRankChangeEntries : Node
{
    public const float RowWidth = 548;

    const float ScrollTimeMultiplier = 1.2f;
    const int OffsetCentralizePosition = 2;

    readonly Column rows;
    readonly ScrollArea entryContainer;
    readonly AnimatingPlayerEntry overlayedPlayerEntry;
    RankChangeEntriesPopulation population = null!;

    public LeaderboardRankChangeEntries() =>
        Children = [
            entryContainer = new ScrollArea(rows = new Column { FitContent = true }),
            overlayedPlayerEntry = new AnimatingPlayerEntry(),
        ];

    RankChangePlayerEntry OldSeat => population.BeforeEntry ?? population.Spacer!;

    public void Populate(User user, VisibleRankChange rankChange)
    {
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
        population.AfterEntry.Contract();
        population.AfterEntry.Hide();
        OldSeat.Hide();
        entryContainer.Normalized =
            population.BeforeEntry == null ? 0 : GetEntryPosition(OldSeat.GetIndex(), centralize: false);
        overlayedPlayerEntry.SetPosition(OldSeat);
    }

    IEnumerator Climb()
    {
        var start = entryContainer.Normalized;
        var target =
            entryContainer.Range > 0 ? GetEntryPosition(population.AfterEntry.GetIndex(), centralize: true) : start;
        var seconds = ScrollTimeMultiplier * Math.Abs(target - start);
        yield return entryContainer.ScrollTo((1 - target) * entryContainer.Range, seconds, Ease.InOutQuad);
        yield return overlayedPlayerEntry.GoTo(population.AfterEntry);

        population.Overtaken.ForEach(row => row.Rank++);
        OldSeat.AnimateContract();
        yield return population.AfterEntry.AnimateExpand();
        yield return overlayedPlayerEntry.Run(overlayedPlayerEntry.PopIn());

        yield return Wait.Seconds(.5);
        overlayedPlayerEntry.Active = false;
        population.AfterEntry.Show();
        entryContainer.CanScroll = true;
    }

    /// <summary>From 1 at the top to 0 at the bottom.</summary>
    float GetEntryPosition(int entryIndex, bool centralize) =>
        1 - Math.Max(0, entryIndex - (centralize ? OffsetCentralizePosition : 0)) / (float)rows.Children.Count;
}
