namespace Brindlex.Events;

/// <summary>A player's row on a room's world board, with what its rank pays.</summary>
public sealed class EventLeaderboardEntryGlobal : EventLeaderboardEntry
{
    protected override string RankIconType => LeaderboardType.ALL_TIME;

    public void ShowReward(string? rewardReference, int rewardAmount) =>
        Prize = (ItemIcons.For(rewardReference), TextFormatter.Cash(rewardAmount));
}
