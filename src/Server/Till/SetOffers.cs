/*
 * Keeps the deals of a set in order and a completed set out of sight. Progress is read from the
 * player's rows in player_rows: points earned in the showing stand for deals bought, and item
 * quantities for pieces owned. The till asks IsOutOfTurn about each offer group, and
 * WouldBeWonTwice is handed to the reference data as a reason to withhold a showing.
 */
namespace Brindlex.Server;

static class SetOffers
{
    sealed record SetRecord(string Reference, List<string> RewardGroups, List<string> OfferGroups);

    sealed record RewardGroupRecord(string Reference, List<string> Rewards);

    sealed record RewardRecord(string Reference, string RewardReference = "");

    /// <summary>A set that the player has completed is not shown again; the showing in which it was completed stays.</summary>
    public static bool WouldBeWonTwice(Db db, long account, Showing showing) =>
        showing.TargetModel == "SetLto"
        && DealsBought(db, account, showing) == 0
        && Pieces(db.Content, showing.TargetReference)
            .All(item => Field(db, account, "player_items", item, "quantity") > 0);

    /// <summary>Of a set's deals only the next one is for sale, and only while the set is shown.</summary>
    public static bool IsOutOfTurn(Db db, long account, string offerGroup) =>
        db.Content.Records<SetRecord>("set_lto").FirstOrDefault(set => set.OfferGroups.Contains(offerGroup)) is { } set
        && !db
            .Programme.At(db.Now)
            .Any(showing =>
                showing.TargetModel == "SetLto"
                && showing.TargetReference == set.Reference
                && DealsBought(db, account, showing) == set.OfferGroups.IndexOf(offerGroup)
            );

    /// <summary>
    /// Doubles as the index of the next deal in OfferGroups: at 2, the first two are bought and the
    /// third, index 2, is for sale.
    /// </summary>
    static long DealsBought(Db db, long account, Showing showing) =>
        Field(db, account, "player_event_participations", showing.Reference, "points_earned");

    /// <summary>
    /// A missing row and a missing field both give null, which counts as 0: nothing bought, or none
    /// owned.
    /// </summary>
    static long Field(Db db, long account, string list, string key, string name) =>
        db.Number(
            "SELECT CAST(json ->> $4 AS INTEGER) FROM player_rows WHERE account = $1 AND list = $2 AND key = $3",
            account,
            list,
            key,
            name
        ) ?? 0;

    static IEnumerable<string> Pieces(ServerContent content, string? setReference) =>
        from set in content.Records<SetRecord>("set_lto")
        where set.Reference == setReference
        from tier in content.Records<RewardGroupRecord>("reward_group")
        where set.RewardGroups.Contains(tier.Reference)
        from reward in content.Records<RewardRecord>("reward")
        where tier.Rewards.Contains(reward.Reference)
        select reward.RewardReference;
}
