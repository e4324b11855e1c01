/*
 * Keeps the earned tier in a UserDataBasedLevel and the bonus tier under a key of its own. The
 * bonus tier catches up with the earned one after a grant and on each read through
 * GetBonusGrantingLevel.
 */
namespace Brindlex.Data;

/// <summary>The earned VIP tier, and the tier whose bonuses apply: that one stays higher for a period after a reset.</summary>
public sealed class VipLevel : IPlayerLevel
{
    readonly UserDataBasedLevel rawLevel = new(
        "vip_tier",
        "vip_tier_progress_percent",
        "cumulative_vip_points",
        defaultLevel: 0
    );
    readonly IntUserData bonusGrantingLevel = new("bonus_granting_vip_tier", 0);

    public bool HasProgressPercent() => rawLevel.HasProgressPercent();

    public float GetProgressPercent() => rawLevel.GetProgressPercent();

    public long GetCumulativeXp() => rawLevel.GetCumulativeXp();

    public int GetLevel() => rawLevel.GetLevel();

    public int GetBonusGrantingLevel()
    {
        // This read can write to the user data.
        UpdateBonusGrantingLevelIfLagging();
        return bonusGrantingLevel.Get();
    }

    public void SetProgressPercent(float percent) => rawLevel.SetProgressPercent(percent);

    public void SetCumulativeXp(long xp) => rawLevel.SetCumulativeXp(xp);

    public void SetBonusGrantingLevel(int newLevel) => bonusGrantingLevel.Set(newLevel);

    /// <summary>
    /// Sets both tiers, so a lower level takes the bonuses down as well.
    /// </summary>
    public void SetLevel(int level)
    {
        rawLevel.SetLevel(level);
        SetBonusGrantingLevel(level);
    }

    public void GrantXp(long amount, ILevelCurveInfo curveInfo)
    {
        rawLevel.GrantXp(amount, curveInfo);
        UpdateBonusGrantingLevelIfLagging();
    }

    /// <summary>Forgets what was earned; the bonuses stay.</summary>
    public void ResetLevel()
    {
        // Goes to the raw level because SetLevel would drop the bonus tier too. After a reset from
        // tier 3, earning tier 2 leaves the bonuses at 3, and earning tier 4 raises them.
        rawLevel.SetLevel(0);
        rawLevel.SetCumulativeXp(0);
        rawLevel.SetProgressPercent(0);
    }

    public void UpdateBonusGrantingLevelIfLagging()
    {
        if (bonusGrantingLevel.Get() < GetLevel())
            SetBonusGrantingLevel(GetLevel());
    }
}
