/*
 * Creates the list of players and ties its showing and hiding to the page's own.
 */
namespace Brindlex.Events;

/// <summary>A page whose list holds the usual rows of players.</summary>
public abstract class PlayerEntriesTab : LeaderboardTab
{
    /// <summary>
    /// Runs before a subclass's constructor body, so Entries can be used there, while Store is
    /// still unset.
    /// </summary>
    protected PlayerEntriesTab(float listTop) => Entries = Add(new PlayerEntries { Place = Fill(top: listTop) });

    public PlayerEntries Entries { get; }
    public override ScrollArea ScrollRect => Entries.ScrollRect;

    protected bool BoardIsActive { get; set; } = true;

    public override void Show()
    {
        Active = true;
        Entries.ShowSlowly(Store, Type, BoardIsActive);
    }

    public override void Hide()
    {
        Active = false;
        Entries.Hide();
    }
}
