/*
 * Describes a dividing line in the league table and builds its label from the zone type, the
 * number of entries affected and the tier they move to.
 */
namespace Brindlex.Data;

public enum LeaderboardZoneType
{
    Promotion,
    Demotion,
    StayPointingUp,
    StayPointingDown,
}

/// <summary>A line between the rows of a league that says what happens to those on one side of it.</summary>
public sealed class LeaderboardZoneEntry(
    LeaderboardZoneType type,
    int numEntriesBefore,
    int numEntriesAffected,
    int nextTierIndex,
    int rewardQuantity
)
{
    public LeaderboardZoneType Type => type;
    public int NumEntriesBefore => numEntriesBefore;
    public int RewardQuantity => rewardQuantity;

    /// <summary>
    /// Both stay types share the default label, which uses neither the entry count nor the next
    /// tier and gets no reward mark.
    /// </summary>
    public string Description =>
        Type switch
        {
            LeaderboardZoneType.Promotion => Move("league.promotion_label"),
            LeaderboardZoneType.Demotion => Move("league.demotion_label"),
            _ => TranslationStore.GetTranslation("league.stay_label"),
        };

    /// <summary>
    /// A quantity of 1 turns "text" into "text +"; 0 leaves it bare.
    /// </summary>
    public string FormattedForReward(string text) => RewardQuantity >= 1 ? text + " +" : text;

    string Move(string key) =>
        FormattedForReward(
            TranslationStore.GetTranslation(key, numEntriesAffected, LeagueHelper.GetTierName(nextTierIndex))
        );
}
