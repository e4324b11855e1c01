namespace Brindlex.Engine;

/// <summary>A skin at a place inside another, from its top left corner.</summary>
/// <param name="Degrees">Clockwise about its middle.</param>
public readonly record struct Layer(
    Skin Skin,
    float X,
    float Y,
    float Width,
    float Height,
    float Alpha = 1,
    float Degrees = 0
);

/// <summary>Skins back to front that never move against each other, and so cost one copy a frame. Equal when all layers are.</summary>
public sealed record Layers(params Layer[] All)
{
    public bool Equals(Layers? other) => other != null && All.AsSpan().SequenceEqual(other.All);

    public override int GetHashCode()
    {
        var hash = new HashCode();
        foreach (var layer in All)
            hash.Add(layer);
        return hash.ToHashCode();
    }
}
