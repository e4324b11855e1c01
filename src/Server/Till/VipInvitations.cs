namespace Brindlex.Server;

/// <summary>The VIP tiers that points cannot reach are given for what a player has spent at the till in all.</summary>
static class VipInvitations
{
    sealed record TierRecord(string Reference, bool InviteOnly = false);

    /// <summary>The highest tier whose sum a purchase has just passed.</summary>
    public static string? EarnedBetween(Db db, long spentBefore, long spentNow) =>
        db
            .Content.Records<TierRecord>("vip_tier_bonus")
            .LastOrDefault(tier =>
            {
                var sum = tier.InviteOnly ? db.Content.Number($"vip.invitation_spend.{tier.Reference}") : 0;
                return spentBefore < sum && sum <= spentNow;
            })
            ?.Reference;
}
