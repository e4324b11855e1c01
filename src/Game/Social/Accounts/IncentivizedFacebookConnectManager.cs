/*
 * Keeps a lifetime flag for the player's first Facebook connection and matches the mailbox to it.
 * InitializeMessages brings the prompt into line with the flag, and RecordFbConnected retires the
 * prompt, creates the reward message if one is due, and sets the flag. Once set, the flag is not
 * cleared here, so later connections create no reward.
 */
using static Brindlex.Data.MailboxMessage;

namespace Brindlex.Social;

/// <summary>Pays an account once for being connected to the social network, and until then keeps a message in the mailbox that says so.</summary>
public static class IncentivizedFacebookConnectManager
{
    static readonly BoolUserData connectedInLifetime = new("auth.fb_connected_in_lifetime", false);

    public static event Action? FacebookConnectedForFirstTime;

    public static bool FbConnectedInLifetime => connectedInLifetime.Get();
    public static int RewardAmount => SettingStore.GetInt("incentivized_fb_connect.hard_currency_reward");

    public static void InitializeMessages(bool authenticatedWithFacebook)
    {
        // An account found to be connected already is recorded without a reward.
        if (authenticatedWithFacebook)
            RecordFbConnected(eligibleForReward: false);
        else if (FbConnectedInLifetime)
            RemovePromptForConnectMailboxMessage();
        else
            CreatePromptForConnectMailboxMessage();
    }

    public static void RecordFbConnected(bool eligibleForReward)
    {
        // Holds the messages and the flag together, so that a reward is not stored without the
        // flag that prevents a second.
        using var transaction = new Transaction();
        RemovePromptForConnectMailboxMessage();
        if (!FbConnectedInLifetime)
        {
            // A goal to sign in pays for it instead.
            if (
                eligibleForReward
                && !PlayerGoalStore.DailyGoals.HasFacebookSignInGoal
                && !PlayerGoalStore.WeeklyGoals.HasFacebookSignInGoal
            )
                CreateMessage(MessageTypes.FbConnectReward);
            // Raised before the flag is set, so a handler that reads FbConnectedInLifetime still
            // gets false.
            FacebookConnectedForFirstTime?.Invoke();
        }
        connectedInLifetime.Set(true);
        transaction.Commit();
    }

    static void RemovePromptForConnectMailboxMessage()
    {
        foreach (var prompt in MailboxMessageStore.AllMessagesOfType(MessageTypes.PromptForFbConnect))
            prompt.MarkAsReadAndSeen();
    }

    static void CreatePromptForConnectMailboxMessage()
    {
        // InitializeMessages can run many times; this check keeps it from adding a second prompt.
        if (MailboxMessageStore.AllMessagesOfType(MessageTypes.PromptForFbConnect).Count == 0)
            CreateMessage(MessageTypes.PromptForFbConnect);
    }

    static void CreateMessage(MessageTypes type) =>
        MailboxMessageStore.Create(
            type,
            new
            {
                reward_type = "Item",
                reference = Item.HARD_CURRENCY,
                quantity = RewardAmount,
            },
            SystemTime.Now
        );
}
