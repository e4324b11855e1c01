/*
 * Presents a VIP tier as a curve point under the given index.
 */
namespace Brindlex.Data;

public sealed class VipTierBonusLevelWrapper(int index, VipTierBonus tier) : ILevel
{
    public int Level => index;
    public long CumulativeXp => tier.CumulativePoints;
}
