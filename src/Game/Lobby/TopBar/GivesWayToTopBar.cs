namespace Brindlex.Lobby;

/// <summary>Fades a heading of a full screen for as long as the top bar visits its place.</summary>
public sealed class GivesWayToTopBar : Component
{
    const float Seconds = .15f;

    protected override void Update() =>
        Node.Alpha = Math.Clamp(Node.Alpha + (TopBarPro.IsVisible ? -1 : 1) * World.Delta / Seconds, 0, 1);
}
