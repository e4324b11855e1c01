namespace Brindlex.Engine;

/// <summary>What a world asks of the machine around it.</summary>
interface IHost
{
    string Clipboard { get; set; }
    string GraphicsName => "none";
    bool WaitsForDisplay => false;
    void Notify(string title, string text, Action opened);
    void SetIcon(string picture) { }
    void OpenLink(string address);
    void Quit();
}
