namespace Brindlex.Ui;

/// <summary>Moves its node between places that have names.</summary>
public sealed class Positionable(params (string Name, Place Place)[] positions) : Component
{
    public void SetPosition(string name) => Node.Place = positions.First(position => position.Name == name).Place;

    /// <summary>An index beyond either end takes that end's.</summary>
    public void SetPosition(int index) => Node.Place = positions[Math.Clamp(index, 0, positions.Length - 1)].Place;
}
