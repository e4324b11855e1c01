namespace Brindlex.Engine;

/// <summary>Stands in for the machine where there is no window, and remembers what it was asked.</summary>
sealed class NoHost : IHost
{
    public string Clipboard { get; set; } = "";
    public List<string> OpenedLinks { get; } = [];
    public List<(string Text, Action Open)> Notifications { get; } = [];
    public bool QuitAsked { get; private set; }

    public void Notify(string title, string text, Action opened) => Notifications.Add((text, opened));

    public void OpenLink(string address) => OpenedLinks.Add(address);

    public void Quit() => QuitAsked = true;
}
