namespace Brindlex.Events;

/// <summary>A page behind one of the <see cref="Tabs"/>.</summary>
public interface ITabContent
{
    Translateable Name { get; }

    /// <summary>The type of its leaderboard.</summary>
    string Type { get; }

    ScrollArea? ScrollRect { get; }
    string? Icon => null;
    bool HasNotification => false;

    void Show();
    void Hide();
}
