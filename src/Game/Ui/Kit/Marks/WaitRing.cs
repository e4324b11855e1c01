namespace Brindlex.Ui;

/// <summary>The ring that turns while the game waits.</summary>
public sealed class WaitRing() : Picture("kit/spinner")
{
    protected override void Update() => Rotation = (Rotation - 300 * World.Delta) % 360;
}
