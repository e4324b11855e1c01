namespace Brindlex.Lobby;

/// <summary>Raised when the player asks for something that needs the server, and it is out of reach.</summary>
public sealed class OfflineEvent
{
    public event Action? Raised;

    public void Invoke() => Raised?.Invoke();
}
