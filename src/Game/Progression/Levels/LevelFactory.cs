/*
 * Offers static entry points for player level, VIP tier and potential level; each throws
 * NotImplementedException when called.
 */
namespace Brindlex.Progression;

public static class LevelFactory
{
    public static IPlayerLevel GetPlayerLevel() => throw new NotImplementedException();
    public static IPlayerLevel GetVipTier() => throw new NotImplementedException();
    public static int GetPotentialLevel(int oldLevel, long initialXp, long additionalXp, ILevelCurveInfo curveInfo) => throw new NotImplementedException();
}
