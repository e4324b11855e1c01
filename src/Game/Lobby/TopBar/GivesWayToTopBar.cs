namespace Brindlex.Lobby;

/// <summary>Fades a full screen's heading out while the top bar is shown over it.</summary>
public sealed class GivesWayToTopBar : Component
{
    const float Seconds = .15f;

    protected override void Update() =>
        Node.Alpha = Math.Clamp(Node.Alpha + (TopBarPro.IsVisible ? -1 : 1) * World.Delta / Seconds, 0, 1);
}
