namespace Brindlex.Data;

/// <summary>The player's place on a level curve. Implementations hold no state: every read goes to the user data.</summary>
public interface IPlayerLevel
{
    bool HasProgressPercent();
    void SetProgressPercent(float percent);
    void SetCumulativeXp(long xp);
    void SetLevel(int level);
    void GrantXp(long amount, ILevelCurveInfo curveInfo);
    float GetProgressPercent();
    long GetCumulativeXp();
    int GetBonusGrantingLevel();
    int GetLevel();
}
