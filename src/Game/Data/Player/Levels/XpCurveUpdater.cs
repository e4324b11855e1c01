/*
 * Moves the cumulative XP of the player level or VIP tier after a curve change, so that the stored
 * share of the level still holds. The share is worked out on the original curve only if none is
 * stored yet. OnCurrentCurve then measures the XP against the current curve and returns where it
 * belongs, and it is written back only if it moved. The two static entry points pair each level
 * with its curve.
 */
namespace Brindlex.Data;

/// <summary>When a curve changes, the player keeps the level and the share of it that was done: the points move instead.</summary>
public sealed class XpCurveUpdater(ILevelCurveInfo curveInfo, IPlayerLevel playerLevel)
{
    public const float LEVEL_PROGRESS_PERCENT_TOLERANCE = 0.01f;

    /// <summary>The progress of a level that has no next one.</summary>
    public const float NoNextLevel = float.MaxValue;

    public static void UpdatePlayerLevelXpIfCurveChanged() =>
        new XpCurveUpdater(
            new PlayerLevelCurveInfo(PlayerLevelCurveInfo.LoadOldData()),
            LevelFactory.GetPlayerLevel()
        ).UpdateXpIfCurveChanged();

    public static void UpdateVipTierIfCurveChanged()
    {
        new VipExpiry().FixVipLevelWhenSwitchingFromAltToControl();
        new XpCurveUpdater(new VipTierBonusLevelCurveInfo(), LevelFactory.GetVipTier()).UpdateXpIfCurveChanged();
    }

    public static float CalculateLevelProgressPercent(
        long currentXp,
        long xpForCurrentLevel,
        long xpForNextLevel,
        bool clampIfNonZeroRange
    )
    {
        // Equal bounds would divide by zero, so they give the marker even when clamping is asked
        // for.
        if (xpForCurrentLevel == xpForNextLevel)
            return NoNextLevel;
        // With 150 points in a level that runs from 100 to 300, the share is 50 / 200 = 0.25.
        var share = (float)(currentXp - xpForCurrentLevel) / (xpForNextLevel - xpForCurrentLevel);
        return clampIfNonZeroRange ? Math.Clamp(share, 0, 1) : share;
    }

    public void UpdateXpIfCurveChanged()
    {
        var xp = playerLevel.GetCumulativeXp();
        if (!playerLevel.HasProgressPercent() && curveInfo.GetOriginalXpData() is { Count: > 0 } original)
            playerLevel.SetProgressPercent(xp == 0 ? 0 : ProgressOn(original, xp));

        var moved = OnCurrentCurve(xp);
        if (moved != xp)
            playerLevel.SetCumulativeXp(moved);
    }

    float ProgressOn(List<ILevel> curve, long xp)
    {
        var level = playerLevel.GetLevel();
        var current = curve.Find(point => point.Level == level);
        var next = curve.Find(point => point.Level == level + 1);
        return current == null || next == null
            ? NoNextLevel
            : CalculateLevelProgressPercent(xp, current.CumulativeXp, next.CumulativeXp, clampIfNonZeroRange: true);
    }

    long OnCurrentCurve(long xp)
    {
        var stored = playerLevel.GetProgressPercent();
        var level = playerLevel.GetLevel();
        var from = curveInfo.GetCurrent(level).CumulativeXp;
        var to = curveInfo.GetCurrent(level + 1).CumulativeXp;
        var actual = CalculateLevelProgressPercent(xp, from, to, clampIfNonZeroRange: false);
        var differs =
            actual < stored - LEVEL_PROGRESS_PERCENT_TOLERANCE || actual > stored + LEVEL_PROGRESS_PERCENT_TOLERANCE;
        // A share of 0.25 in a level from 200 to 600 puts the points at 300; a share of 1 gives
        // 599, as to - 1 keeps them short of the next level. NoNextLevel is above 1, so it moves
        // nothing here.
        if (stored <= 1 && differs)
            xp = Math.Min(from + (long)((to - from) * Math.Clamp(stored, 0, 1)), to - 1);
        // Lifts points that lie below the level's start, and undoes the to - 1 above when from
        // equals to.
        return Math.Max(xp, from);
    }
}
