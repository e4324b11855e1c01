/*
 * Turns the league's entries into the zone lines that go between the rows.
 * GetLeaderboardZoneEntries gives none when the player has no tier; otherwise Zones splits the
 * list into promoted, staying and demoted, with ShareOf turning the tier's percentages into
 * numbers of players. The entries must come best first, as the counts also serve as positions in
 * the list.
 */
using System.Globalization;

namespace Brindlex.Events;

/// <summary>Draws the lines between those who would move up, stay and move down if the season ended now.</summary>
public sealed class LeagueLeaderboardAugmenter : NonAugmentingLeaderboardAugmenter
{
    const string TopOption = "RANK_PERCENTAGE_STRATEGY_TOP";
    const string BottomOption = "RANK_PERCENTAGE_STRATEGY_BOTTOM";

    public override List<LeaderboardZoneEntry> GetLeaderboardZoneEntries(List<LeaderboardEntry> allEntries) =>
        LeagueHelper.GetPlayerTier() is { } tier ? Zones(allEntries, tier, LeagueHelper.GetTiers() ?? []) : [];

    public static List<LeaderboardZoneEntry> Zones(
        List<LeaderboardEntry> entries,
        LeagueManager.LeagueTier tier,
        List<LeagueManager.LeagueTier> tiers
    )
    {
        var count = entries.Count;
        var index = tier.Index;
        // Only those in the top share whose score earns a reward move up. Of 20 entries with 25 %
        // at the top, 5 are looked at; if 3 qualify, promoted is 3.
        var promoted = entries
            .Take(ShareOf(count, tier, TopOption))
            .Count(entry => LeagueHelper.IsEligibleForReward(entry.Score));
        // Keeps the two ends apart: in a group of 3 with 50 % at each, both shares are 2, but
        // demoted is cut to 1 when both at the top qualify.
        var demoted = Math.Min(ShareOf(count, tier, BottomOption), count - promoted);
        var staying = count - promoted - demoted;
        var hasHigherTier = tiers.Exists(other => other.Index == index + 1);
        var demotes = demoted >= 1 && tiers.Exists(other => other.Index == index - 1);
        // With 20 entries and 5 going down this is 15; when nobody can go down it is the end of
        // the list.
        var demotionStart = demotes ? count - demoted : count;

        var promotionReward = LeagueHelper.GetPromotionRewardForTier(index)?.Quantity ?? 0;
        var stayReward = LeagueHelper.GetStayAtRewardForTier(index)?.Quantity ?? 0;
        var demotionReward = LeagueHelper.GetDemotionRewardForTier(index)?.Quantity ?? 0;

        List<LeaderboardZoneEntry> zones = [];
        if (promoted > 0 && hasHigherTier && promotionReward > 0)
            zones.Add(new(LeaderboardZoneType.Promotion, promoted, promoted, index + 1, promotionReward));
        if (staying > 0 && stayReward > 0)
        {
            // The stay zone is marked at both its ends: below the promoted, pointing down, and
            // above the demoted, pointing up.
            zones.Add(new(LeaderboardZoneType.StayPointingDown, promoted, staying, index, stayReward));
            zones.Add(new(LeaderboardZoneType.StayPointingUp, demotionStart, staying, index, stayReward));
        }
        if (demotes && demotionReward > 0)
            zones.Add(new(LeaderboardZoneType.Demotion, demotionStart, demoted, index - 1, demotionReward));
        return zones;
    }

    // In single precision, as the league service counts: 30 % of 50 are 16.
    static int ShareOf(int count, LeagueManager.LeagueTier tier, string option)
    {
        var text = tier.StrategyOptions?.GetValueOrDefault(option);
        // A missing or unreadable option gives a share of 0. NaN would pass through Clamp, so it
        // is caught here.
        if (!float.TryParse(text, CultureInfo.InvariantCulture, out var percent) || float.IsNaN(percent))
            return 0;
        return (int)MathF.Ceiling(Math.Clamp(percent, 0, 100) / 100 * count);
    }
}
