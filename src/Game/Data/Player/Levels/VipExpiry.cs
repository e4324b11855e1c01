namespace Brindlex.Data;

/// <summary>
/// A VIP tier lasts for a period. At its end the tier earned in it becomes the one whose bonuses apply, and the points start again.
/// </summary>
public sealed class VipExpiry(IPlayerLevel? tier = null, IVipLogger? vipLogger = null)
{
    public const string NUMBER_OF_DAYS_IN_PERIOD = "vip_expiration.number_of_days_in_period";

    public readonly record struct PeriodEndResult(bool PeriodEnded, int OldTier, int NewTier);

    readonly DateTimeUserData expiryDate = new("vip_expiration_date", null);
    readonly VipLevel vipTier = tier as VipLevel ?? new VipLevel();
    readonly IVipLogger logger = vipLogger ?? new VipLogger();

    public static bool ShouldExplainExpiry =>
        Feature.Enabled(Feature.VIPExpiration) && BonusOf(LevelFactory.GetVipTier()) is not { InviteOnly: true };

    /// <summary>A period that has ended without the player having been told, also in an earlier run.</summary>
    public static PeriodEndResult? UnannouncedPeriodEnd =>
        TierBeforeUnannouncedEnd.Get() is > 0 and var oldTier
            ? new(true, oldTier, LevelFactory.GetVipTier().GetBonusGrantingLevel())
            : null;

    static IntUserData TierBeforeUnannouncedEnd => new("vip_tier_before_unannounced_period_end", 0);

    public static void MarkPeriodEndAnnounced() => TierBeforeUnannouncedEnd.Set(0);

    public static int NumberOfDaysInPeriod => SettingStore.GetInt(NUMBER_OF_DAYS_IN_PERIOD);

    /// <summary>Invite-only tiers and tiers without bonuses never expire.</summary>
    public bool Enabled =>
        Feature.Enabled(Feature.VIPExpiration) && BonusOf(vipTier) is { InviteOnly: false, CumulativePoints: > 0 };

    public DateTime? ExpirationDate => Enabled ? expiryDate.Get() : null;

    public void TryToStartPeriod()
    {
        if (Enabled && expiryDate.Get() == null)
            SetExpiration();
    }

    public void SetExpiration() => expiryDate.Set(SystemTime.Now.AddDays(NumberOfDaysInPeriod));

    public void CheatToSetExpiration(DateTime dateTime) => expiryDate.Set(dateTime);

    public bool HasPeriodEnded() => ExpirationDate is { } end && SystemTime.HasServerTime && SystemTime.Now >= end;

    public PeriodEndResult CheckForEndOfPeriod()
    {
        var oldTier = vipTier.GetBonusGrantingLevel();
        var newTier = vipTier.GetLevel();
        if (!HasPeriodEnded())
            return new(false, oldTier, newTier);

        using (var transaction = new Transaction())
        {
            TierBeforeUnannouncedEnd.Set(oldTier);
            vipTier.ResetLevel();
            vipTier.SetBonusGrantingLevel(newTier);
            if (Enabled)
                SetExpiration();
            else
                expiryDate.Set(null);
            transaction.Commit();
        }
        logger.Expire(oldTier, newTier, ExpirationDate);
        return new(true, oldTier, newTier);
    }

    /// <summary>When expiry is switched off, the earned tier is raised to the tier whose bonuses the player has.</summary>
    public void FixVipLevelWhenSwitchingFromAltToControl()
    {
        var bonusTier = vipTier.GetBonusGrantingLevel();
        if (!Enabled && vipTier.GetLevel() < bonusTier)
            vipTier.SetLevel(bonusTier);
    }

    static VipTierBonus? BonusOf(IPlayerLevel level) => VipTierBonusStore.GetTier(level.GetBonusGrantingLevel());
}
