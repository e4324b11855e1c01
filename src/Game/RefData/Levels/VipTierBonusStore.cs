namespace Brindlex.RefData;

public abstract class VipTierBonusStore : ReferenceStore<VipTierBonus>
{
    /// <summary>The highest invite-only tier that the player has been invited to.</summary>
    public static IntUserData HighestUserInviteVipTier { get; } = new("highest_user_invite_vip_tier", 0);

    /// <summary>The highest tier that points can reach.</summary>
    public static int MaxStandardTier => All(tier => !tier.InviteOnly).Count - 1;

    public static bool HasInviteOnlyTiers => Find(tier => tier.InviteOnly) != null;

    public static VipTierBonus? GetTier(int tierNum) => Find(tier => tier.Number == tierNum);

    public static List<VipTierBonus> GetUpToTier(int tierNum) => All(tier => tier.Number <= tierNum);

    public static List<VipTierBonus> AllNonZero() => All(tier => tier.Number > 0);

    /// <summary>The first tier that has this many pots, or -1.</summary>
    public static int GetUnlockTierForCurrencyPotBucket(int bucket)
    {
        for (var number = 0; number < Count(); number++)
        {
            if (Require(number.ToString()).CurrencyPotBuckets + 1 >= bucket)
                return number;
        }
        return -1;
    }
}
