/*
 * Reads and writes level, progress and points straight through UserDataStore, so instances with
 * the same keys share one state. Only GrantXp keeps the three in step; the setters each change one
 * value.
 */
namespace Brindlex.Data;

/// <summary>A level kept under three keys of the user data.</summary>
public sealed class UserDataBasedLevel(
    string levelKey,
    string levelProgressPercentKey,
    string cumulativeXpKey,
    int defaultLevel
) : IPlayerLevel
{
    /// <summary>
    /// Tells a progress never stored from a stored 0, which GetProgressPercent reports alike.
    /// </summary>
    public bool HasProgressPercent() => UserDataStore.Exists(levelProgressPercentKey);

    public float GetProgressPercent() => UserDataStore.GetFloat(levelProgressPercentKey, 0);

    public long GetCumulativeXp() => UserDataStore.GetLong(cumulativeXpKey, 0);

    public int GetLevel() => UserDataStore.GetInt(levelKey, defaultLevel);

    public int GetBonusGrantingLevel() => GetLevel();

    public void SetProgressPercent(float percent) => UserDataStore.Set(levelProgressPercentKey, percent);

    public void SetCumulativeXp(long xp) => UserDataStore.Set(cumulativeXpKey, xp);

    public void SetLevel(int level) => UserDataStore.Set(levelKey, level);

    /// <summary>A grant of 0 still raises a level whose threshold the points already reach.</summary>
    public void GrantXp(long amount, ILevelCurveInfo curveInfo)
    {
        if (amount < 0)
            return;
        var xp = GetCumulativeXp();
        var oldLevel = GetLevel();
        // From level 1 with 90 points, a grant of 20 reaches 110: past a threshold of 100 for
        // level 2, short of 300 for level 3. Progress is then measured between 100 and 300.
        var level = LevelFactory.GetPotentialLevel(oldLevel, xp, amount, curveInfo);
        if (level > oldLevel)
            SetLevel(level);
        SetCumulativeXp(xp + amount);
        SetProgressPercent(
            XpCurveUpdater.CalculateLevelProgressPercent(
                xp + amount,
                curveInfo.GetXpRequired(level),
                curveInfo.GetXpRequired(level + 1),
                clampIfNonZeroRange: true
            )
        );
    }
}
