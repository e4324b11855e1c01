namespace Brindlex.Events;

/// <summary>Where on a mountain its tiers stand, and how high a number of points reaches: 0 is the foot, 1 the summit.</summary>
/// <param name="thresholds">Counted from the mountain's foot.</param>
/// <param name="leastStep">From a tier to the next, so that their prizes do not touch.</param>
public sealed class MountainScale(
    List<int> thresholds,
    float sequenceDistance,
    float initialEntryOffset,
    float leastStep = 0
)
{
    readonly float[] sequence = new GeometricSequence(thresholds.Count, sequenceDistance).GeneratedSequence;

    public float HeightOfTier(int index)
    {
        if (index == thresholds.Count - 1)
            return 1;
        var height = sequence[index] / sequence[^1] + initialEntryOffset;
        return index == 0 ? height : Math.Max(height, HeightOfTier(index - 1) + leastStep);
    }

    /// <summary>The threshold that these points are on their way to; the last once it is reached.</summary>
    public int NextThreshold(int progress) => thresholds[Math.Min(LastReached(progress) + 1, thresholds.Count - 1)];

    public float HeightOf(int progress)
    {
        var reached = LastReached(progress);
        if (reached == thresholds.Count - 1)
            return 1;
        var (from, height) = reached < 0 ? (0, 0) : (thresholds[reached], HeightOfTier(reached));
        return float.Lerp(
            height,
            HeightOfTier(reached + 1),
            (float)(progress - from) / Math.Max(1, thresholds[reached + 1] - from)
        );
    }

    int LastReached(int progress) => thresholds.FindLastIndex(threshold => threshold <= progress);
}
