/*
 * Builds the whole step in its constructor and keeps no state, so a change of prizes needs a new
 * view. The first reward of the tier decides the picture, the amount and the medal, and the list
 * must therefore hold at least one. The lowest rank of the tier decides the colours, the size of
 * the heap and the sparkle.
 */
namespace Brindlex.Events;

/// <summary>A step of the podium, 140 wide, with the prize of its tier heaped on it.</summary>
public sealed class LeaderboardRewardView : Box
{
    public LeaderboardRewardView(
        LeaderboardRewardHelper rewardHelper,
        RewardTier tier,
        List<StageLeaderboardReward> rewards,
        Dictionary<string, string>? customRankIcons
    )
    {
        var reward = rewards[0];
        // A tier is drawn as its best rank: ranks 2 to 3 count as 2, which is place 1 in
        // RewardLook.
        var rank = (int)tier.Min;
        // Custom icons replace the usual ones completely. If rankIcon2 is missing from them, the
        // medal is null and its disc is hidden, without falling back to the standard icon.
        var medal =
            customRankIcons != null
                ? customRankIcons.GetValueOrDefault($"rankIcon{rank}")
                : Tollver.LeaderboardRankIcon(rank, reward.LeaderboardType);
        // The sparkle's offset follows from this: for first place it is -46 - 6 = -52, just above
        // the heap.
        var size = rank == 1 ? 46 : 42;

        Skin = RewardLook.Heat(rank - 1, new(16, 16, 6, 6));
        Children =
        [
            new Heap(RewardLook.Picture(reward.RewardReference), RewardLook.HeapSize(rank - 1))
            {
                Place = Heap.Standing(70, 4, size),
            },
            new Sparkle { Place = At(108, -size - 6, 18, 18), Active = rank == 1 },
            new Row(spacing: 8)
            {
                Gravity = Gravity.Middle,
                Children =
                [
                    new Box
                    {
                        Skin = new() { Fill = Kit.Ink, Radius = Corners.Oval },
                        Place = Centre(40, 40),
                        Active = medal != null,
                        Children = [new Picture(medal) { Place = Inset(3) }],
                    },
                    new Amount(null, TextFormatter.Cash(rewardHelper.GetRewardQuantity(reward)))
                    {
                        Place = Centre(33, 33),
                        Color = Kit.Ink,
                    },
                ],
            },
        ];
    }
}
