/*
 * Keeps two stored counts, the friends at the start and the highest count handled since, and pays
 * for the difference. The constructor sets up missing counts and remembers the previous one.
 * SendRewardsIfAny then compares a new count with it, mails what was earned and stores the new
 * count.
 */
using System.Text.Json.Nodes;

namespace Brindlex.Social;

/// <summary>
/// Counts the friends who play and mails the invite rewards that a higher count has earned. Those who played first earn nothing.
/// </summary>
public sealed class FriendTracker
{
    static readonly IntUserData LatestFriendCountData = new("last_num_friends_joined", 0);
    static readonly IntUserData InitialFriendCountData = new("initial_num_friends_joined", 0);

    readonly List<InviteReward> allPossibleRewards;

    public FriendTracker(int newFriendCount, List<InviteReward> allPossibleRewards)
    {
        this.allPossibleRewards = allPossibleRewards;
        // With neither count stored, both become the current count: starting with 5 friends, a
        // rise to 8 counts as 3 joined. If only the latest is stored, the initial one becomes 0
        // and all friends count. The initial count goes first because it depends on whether the
        // latest exists.
        if (!InitialFriendCountData.HasValue)
        {
            InitialFriendCountData.Set(LatestFriendCountData.HasValue ? 0 : newFriendCount);
            if (!LatestFriendCountData.HasValue)
                LatestFriendCountData.Set(newFriendCount);
        }
        PreviousFriendCount = LatestFriendCount;
    }

    // Reading must not store the default: the first tracker would take it for a count.
    public static int LatestFriendCount => LatestFriendCountData.HasValue ? LatestFriendCountData.Get() : 0;
    public static int FriendsJoinedSincePlayerJoinedCount => LatestFriendCount - InitialFriendCount;
    static int InitialFriendCount => InitialFriendCountData.HasValue ? InitialFriendCountData.Get() : 0;

    /// <summary>
    /// Taken at construction, so it still gives the earlier count after SendRewardsIfAny has stored
    /// the new one.
    /// </summary>
    public int PreviousFriendCount { get; }

    /// <summary>None when the count did not rise.</summary>
    public List<InviteReward>? SendRewardsIfAny(int newFriendCount)
    {
        // A drop is not stored either, so going from 8 to 6 and back to 8 earns nothing again.
        if (PreviousFriendCount >= newFriendCount)
            return null;
        // Mail and new count share one transaction: a count stored without its mail would lose the
        // reward, and mail without the count would be sent again.
        using var transaction = new Transaction();
        var rewards = InviteRewardStore.GetForFriendCountChange(
            PreviousFriendCount - InitialFriendCount,
            newFriendCount - InitialFriendCount,
            allPossibleRewards
        );
        foreach (var earned in rewards)
            if (earned.Reward is { } reward)
                CreateMailboxMessage(earned, reward);
        LatestFriendCountData.Set(newFriendCount);
        transaction.Commit();
        return rewards;
    }

    public static void CreateMailboxMessage(InviteReward inviteReward, Reward reward)
    {
        var granted = new MailboxReward(
            reward.RewardReference,
            reward.RewardModel.ToString(),
            (int)reward.RewardQuantity,
            null
        );
        // The reward is written to JSON and parsed back so that the two invite fields can be added
        // beside its own.
        var data = JsonNode.Parse(Json.Write(granted))!;
        data["friend_count"] = inviteReward.Friends;
        data["invite_reward_reference"] = inviteReward.RewardReference;
        MailboxMessageStore.Create(MailboxMessage.MessageTypes.FriendInviteReward, data, SystemTime.Now);
    }
}
