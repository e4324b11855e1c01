namespace Brindlex.Engine;

/// <summary>What a world asks of the machine around it.</summary>
interface IHost
{
    string Clipboard { get; set; }
    void SetIcon(string picture) { }
    void OpenLink(string address);
    void Quit();
}
