namespace Brindlex.Data;

public static class LevelFactory
{
    public static IPlayerLevel GetPlayerLevel() =>
        new UserDataBasedLevel("level", "level_progress_percent", UserData.CUMULATIVE_XP, defaultLevel: 1);

    public static IPlayerLevel GetVipTier() => new VipLevel();

    /// <summary>The level that the points reach from the old one; it never goes down.</summary>
    public static int GetPotentialLevel(int oldLevel, long initialXp, long additionalXp, ILevelCurveInfo curveInfo)
    {
        var level = oldLevel;
        while (initialXp + additionalXp >= curveInfo.GetXpRequired(level + 1) && level < curveInfo.MaxLevel)
            level++;
        return level;
    }
}
