namespace Brindlex.RefData;

public static class ITimedFeatureExtensions
{
    /// <summary>Periods that only touch do not overlap.</summary>
    public static bool IsOverlapping(this ITimedFeature a, ITimedFeature b) =>
        a.GetStartDate() < b.GetEndDate() && b.GetStartDate() < a.GetEndDate();
}
