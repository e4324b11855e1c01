namespace Brindlex.Ui;

/// <summary>Fades a full screen's heading out while the top bar is shown over it.</summary>
public sealed class GivesWayToTopBar : Component
{
    const float Seconds = .15f;

    /// <summary>A holder as large as the screen, for parts whose own alpha is animated.</summary>
    public static Node Holding(params Node[] parts) =>
        new() { Children = parts, Components = [new GivesWayToTopBar()] };

    protected override void Update() =>
        Node.Alpha = Math.Clamp(
            Node.Alpha + (TopBarPro.IsPresent && TopBarPro.IsVisible ? -1 : 1) * World.Delta / Seconds,
            0,
            1
        );
}
