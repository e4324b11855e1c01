namespace Brindlex.Util;

/// <summary>Starts at 1; each entry is the one before times the distance.</summary>
public sealed class GeometricSequence
{
    public float[] GeneratedSequence { get; }

    public GeometricSequence(int numEntries, float distance)
    {
        GeneratedSequence = new float[numEntries];
        GeneratedSequence[0] = 1;
        for (var i = 1; i < numEntries; i++)
            GeneratedSequence[i] = GeneratedSequence[i - 1] * distance;
    }
}
