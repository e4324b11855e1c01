namespace Brindlex.Data;

/// <summary>The VIP curve. Points never lead into the invite-only tiers above its top.</summary>
public sealed class VipTierBonusLevelCurveInfo : ILevelCurveInfo
{
    public int MaxLevel => VipTierBonusStore.MaxStandardTier;

    public List<ILevel> GetOriginalXpData() => [];

    public ILevel GetCurrent(int level) =>
        new VipTierBonusLevelWrapper(level, VipTierBonusStore.GetTier(level) ?? VipTierBonusStore.GetTier(MaxLevel)!);

    public long GetXpRequired(int level) => GetCurrent(Math.Min(level, MaxLevel)).CumulativeXp;
}
