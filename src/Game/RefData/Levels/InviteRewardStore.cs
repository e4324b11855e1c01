/*
 * Finds invite rewards by friend count, for an exact number, a rise or the nearest neighbour.
 */
namespace Brindlex.RefData;

public abstract class InviteRewardStore : ReferenceStore<InviteReward>
{
    public static InviteReward? Get(int friendCount) => Get(friendCount.ToString());

    /// <summary>
    /// Sorts by number, since as text "10" would come before "2". GetNext and GetPrevious rely on
    /// this order: with rewards at 1, 3 and 5 friends, a count of 3 gives 5 and 3.
    /// </summary>
    public static List<InviteReward> AllSorted()
    {
        var rewards = All();
        rewards.Sort((a, b) => a.Friends.CompareTo(b.Friends));
        return rewards;
    }

    /// <summary>The rewards that a rise of the friend count has newly earned.</summary>
    public static List<InviteReward> GetForFriendCountChange(
        int oldFriendCount,
        int newFriendCount,
        IEnumerable<InviteReward>? rewardSubset = null
    ) =>
        (rewardSubset ?? AllSorted()).Filter(reward =>
            reward.Friends > oldFriendCount && reward.Friends <= newFriendCount
        );

    public static InviteReward? GetNext(int currentCount) => AllSorted().Find(reward => reward.Friends > currentCount);

    public static InviteReward? GetPrevious(int currentCount) =>
        AllSorted().FindLast(reward => reward.Friends <= currentCount);
}
