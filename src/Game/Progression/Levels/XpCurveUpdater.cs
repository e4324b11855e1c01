/*
 * Takes a level curve and a player level; each method throws NotImplementedException, and
 * UpdateXpIfCurveChanged puts both constructor arguments into the message, while the static
 * methods use neither.
 */
namespace Brindlex.Progression;

public sealed class XpCurveUpdater(ILevelCurveInfo curveInfo, IPlayerLevel playerLevel)
{
    public static void UpdatePlayerLevelXpIfCurveChanged() => throw new NotImplementedException();
    public static void UpdateVipTierIfCurveChanged() => throw new NotImplementedException();
    public void UpdateXpIfCurveChanged() => throw new NotImplementedException($"{curveInfo} {playerLevel}");
    public static float CalculateLevelProgressPercent(long currentXp, long xpForCurrentLevel, long xpForNextLevel, bool clampIfNonZeroRange) => throw new NotImplementedException();
}
