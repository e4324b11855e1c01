/*
 * Gives the board pages their common tab data, most of it read from Store, which a subclass must
 * set before Type or the name is asked for.
 */
namespace Brindlex.Events;

/// <summary>A page that shows one board.</summary>
public abstract class LeaderboardTab : Node, ITabContent
{
    /// <summary>
    /// A page stays hidden until its tab is selected and calls Show.
    /// </summary>
    protected LeaderboardTab() => Active = false;

    Translateable ITabContent.Name => new(TabNameKey);

    public string Type => Store.LeaderboardType;
    public abstract ScrollArea ScrollRect { get; }
    public virtual bool HasNotification => false;

    protected LeaderboardStoreHelper Store { get; set; } = null!;
    protected virtual string TabNameKey => "leaderboards.tab_heading." + Type;

    public abstract void Show();

    public abstract void Hide();
}
