namespace Brindlex.RefData;

/// <summary>A kind of player, told apart by spending and by the age of the account.</summary>
public interface ISegment
{
    /// <summary>The lowest is tried first.</summary>
    int GetPriority();

    bool IsEnabled();
    SegmentCriteria[] AllCriteria();
}
