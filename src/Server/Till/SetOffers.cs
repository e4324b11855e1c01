namespace Brindlex.Server;

static class SetOffers
{
    sealed record SetRecord(string Reference, List<string> RewardGroups);

    sealed record RewardGroupRecord(string Reference, List<string> Rewards);

    sealed record RewardRecord(string Reference, string RewardReference = "");

    /// <summary>A set of which the player has a piece is not shown again; the showing in which it was won stays.</summary>
    public static bool WouldBeWonTwice(Db db, long account, Showing showing)
    {
        if (
            showing.TargetModel != "SetLto"
            || Field("player_event_participations", showing.Reference, "points_earned") > 0
        )
            return false;
        return Pieces(db.Content, showing.TargetReference).Any(item => Field("player_items", item, "quantity") > 0);

        long? Field(string list, string key, string name) =>
            db.Number(
                "SELECT CAST(json ->> $4 AS INTEGER) FROM player_rows WHERE account = $1 AND list = $2 AND key = $3",
                account,
                list,
                key,
                name
            );
    }

    static IEnumerable<string> Pieces(ServerContent content, string? setReference) =>
        from set in content.Records<SetRecord>("set_lto")
        where set.Reference == setReference
        from tier in content.Records<RewardGroupRecord>("reward_group")
        where set.RewardGroups.Contains(tier.Reference)
        from reward in content.Records<RewardRecord>("reward")
        where tier.Rewards.Contains(reward.Reference)
        select reward.RewardReference;
}
