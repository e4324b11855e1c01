namespace Brindlex.Events;

/// <summary>One of the <see cref="Tabs"/>.</summary>
public sealed class Tab(ITabContent content)
{
    public event Action<Tab>? Selected;

    public ITabContent Content => content;
    public ScrollArea? ScrollRect => content.ScrollRect;

    /// <summary>Its content is shown before the others are hidden.</summary>
    public void Select()
    {
        content.Show();
        Selected?.Invoke(this);
    }

    public void HideContent() => content.Hide();
}
