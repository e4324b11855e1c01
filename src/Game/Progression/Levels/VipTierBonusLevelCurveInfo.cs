/*
 * Implements ILevelCurveInfo with members that each throw NotImplementedException, so any read of
 * this curve, even MaxLevel, ends in that exception.
 */
namespace Brindlex.Progression;

public sealed class VipTierBonusLevelCurveInfo : ILevelCurveInfo
{
    public int MaxLevel => throw new NotImplementedException();
    public List<ILevel> GetOriginalXpData() => throw new NotImplementedException();
    public ILevel GetCurrent(int level) => throw new NotImplementedException();
    public long GetXpRequired(int level) => throw new NotImplementedException();
}
