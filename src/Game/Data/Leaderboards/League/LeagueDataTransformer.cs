/*
 * Converts league service answers into a full board, a before-and-after rank change, or a single
 * entry, with both larger conversions going through the entry one. Entry rewards depend on the
 * tier held by LeagueHelper, so the new LeagueInfo must be stored there before a board is
 * transformed.
 */
using System.Globalization;

namespace Brindlex.Data;

/// <summary>Turns the league service's answers into the game's leaderboard records.</summary>
public static class LeagueDataTransformer
{
    /// <summary>
    /// The board counts as active while the season's end is still ahead. The player's reward tier
    /// comes from the tier index in the entities answer, with the rank measured against that tier's
    /// bucket capacity.
    /// </summary>
    public static FullBoard Transform(
        LeagueManager.LeagueResponse leagueData,
        LeagueManager.LeagueEntitiesResponse entities
    )
    {
        var season = leagueData.League;
        return new FullBoard
        {
            Leaderboard = new Leaderboard(
                LeaderboardType.LEAGUE_LEADERBOARD,
                season.Start,
                season.End,
                season.End > SystemTime.Now,
                null
            ),
            TopEntries = entities.TopEntities.Map(TransformIndividualEntry),
            IndividualEntry = TransformIndividualEntry(entities.SelfEntity),
            PlayerTier = LeagueHelper
                .GetRankRewardTable(entities.TierIndex)
                .FindRewardTier(entities.SelfEntity.Rank, leagueData.Tier.BucketCapacity),
        };
    }

    public static LeaderboardRankChange Transform(
        LeagueManager.LeagueEntitiesResponse before,
        LeagueManager.LeagueEntitiesResponse after,
        Leaderboard leaderboard
    ) =>
        new(
            leaderboard,
            [.. before.TopEntities.Map(TransformIndividualEntry)],
            [.. after.TopEntities.Map(TransformIndividualEntry)]
        );

    /// <summary>
    /// An id that is no number or does not fit an int becomes 0: "42" gives 42, "x7" gives 0. The
    /// reward is worked out for the player's tier, as the entity brings none.
    /// </summary>
    public static LeaderboardEntry TransformIndividualEntry(LeagueManager.Entity entity) =>
        new()
        {
            EntryId = int.TryParse(entity.EntityId, CultureInfo.InvariantCulture, out var id) ? id : 0,
            Rank = entity.Rank,
            Score = entity.Points,
            Level = entity.EntityDataObject.Level,
            Name = entity.EntityDataObject.Name,
            FacebookId = entity.EntityDataObject.FacebookId,
            EquippedDecorations = entity.EntityDataObject.EquippedDecorations,
            Reward = LeagueHelper.GetRankReward(entity.Rank, entity.Points, LeagueHelper.GetPlayerTierIndex()),
        };
}
