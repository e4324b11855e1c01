namespace Brindlex.GameAnalytics;

/// <summary>The rank that the rewards of a match are logged with.</summary>
public interface ILoggingRankGetter
{
    int Get(Logic model);
}
