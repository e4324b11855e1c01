namespace Brindlex.Data;

/// <summary>The thresholds of a level curve.</summary>
public interface ILevelCurveInfo
{
    int MaxLevel { get; }

    /// <summary>The curve the game first shipped with; empty when the curve has none.</summary>
    List<ILevel> GetOriginalXpData();

    ILevel GetCurrent(int level);
    long GetXpRequired(int level);
}
