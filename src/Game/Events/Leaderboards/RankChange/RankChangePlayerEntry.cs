namespace Brindlex.Events;

/// <summary>The seat of a row in the list of a climb. The player's old one closes as the new one opens.</summary>
public sealed class RankChangePlayerEntry : Node
{
    public const float FullHeight = LeaderboardRow.RowHeight + 4;

    const float ANIMATION_TIME = .5f;

    /// <param name="entry">None for the seat from which a newcomer starts.</param>
    public RankChangePlayerEntry(LeaderboardEntryView? entry)
    {
        Entry = entry;
        Place = Across(0, FullHeight);
        entry?.Place = TopCentre(0, LeaderboardRankChangeEntries.RowWidth, LeaderboardRow.RowHeight);
        if (entry != null)
            Add(entry);
    }

    public LeaderboardEntryView? Entry { get; }

    public void Show() => Entry?.Active = true;

    public void Hide() => Entry?.Active = false;

    public void Contract() => Height = 0;

    public Tween AnimateExpand() => this.Animate(0, FullHeight, ANIMATION_TIME, height => Height = height, Ease.InQuad);

    public Tween AnimateContract() =>
        this.Animate(FullHeight, 0, ANIMATION_TIME, height => Height = height, Ease.InQuad);

    public int GetIndex() => Parent!.Children.TakeWhile(row => row != this).Count();
}
