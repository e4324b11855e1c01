/*
 * Carries out a press that reaches the mailbox's own way of opening a message. Follow decides by
 * type whether to show another modal, just open the message, or pay out its reward through Claim.
 * Claims and plain openings lie between BeginChange and EndChange, which block input and hold back
 * rebuilding of the list, so every path that begins a change must also end it. Failures are logged
 * and shown to the player.
 */
using static Brindlex.Data.MailboxMessage;

namespace Brindlex.Inbox;

public sealed partial class MailboxModal
{
    const string INPUT_MANAGER_MAILBOX_CLAIM_REASON = "claiming_mail";
    const float POP_SCALE = 1.2f;
    const float FADE_IN_TIME = .5f;

    /// <summary>
    /// Catches only what is thrown before Follow returns; work done later in animation callbacks
    /// relies on Attempt. The opening is logged after a failure too.
    /// </summary>
    public void OpenMailboxMessage(MailboxMessage message)
    {
        try
        {
            Follow(message);
        }
        catch (Exception error)
        {
            ReportFailedClaim(error);
            actions.ShowClaimFailed();
        }
        BrindlexLogger.MailboxMessageOpen(message);
    }

    /// <summary>Fades the message's row, if it is listed, and closes the gap.</summary>
    public void RemoveMessage(MailboxMessage message, Action onComplete)
    {
        // Without a row there is nothing to animate, but onComplete must still run, because
        // callers end their change in it.
        if (FindMessage(message) is not { } row)
        {
            onComplete();
            return;
        }
        // For a row at index 2 of 5, Skip(3) leaves the rows at 3 and 4, which move up.
        List<Node> below = [.. listedMessages.Skip(listedMessages.IndexOf(row) + 1)];
        RewardEntriesAnimator.AnimateRewardConsumption(
            row,
            below,
            () =>
            {
                // The row goes before onComplete runs, as that may rebuild the list.
                listedMessages.Remove(row);
                row.Destroy();
                onComplete();
            }
        );
    }

    static void ReportFailedClaim(Exception error) =>
        Log.Exception("MailboxClaimFailure", error.Message, error.StackTrace ?? "");

    /// <summary>
    /// Turns an exception into false, so that a caller inside a change still gets to EndChange.
    /// </summary>
    static bool Attempt(Action change)
    {
        try
        {
            change();
            return true;
        }
        catch (Exception error)
        {
            ReportFailedClaim(error);
            return false;
        }
    }

    /// <summary>
    /// The order of the cases matters. Gift boxes and sponsored rewards are caught before the test
    /// for an item and so never reach Claim. Club leaderboard results are kept out of that test by
    /// name, even if they award something. The types below it get their own case only when they
    /// award nothing.
    /// </summary>
    void Follow(MailboxMessage message)
    {
        switch (message.MessageType)
        {
            case MessageTypes.ClubGiftBoxReward:
                actions.ShowGiftModal(message);
                break;
            case MessageTypes.ChurnedReward:
                actions.ShowChurnedGiftBoxModal(message);
                break;
            case MessageTypes.SponsoredReward:
                message.Open();
                MessageLinks.Open(message.Data.SafeGetString("hyperlink", null));
                break;
            case not MessageTypes.ClubLBReward when message.AwardsItem():
                Claim(message);
                break;
            case MessageTypes.FriendChallenge:
                actions.EnterFriendPickerModal(message.Data.SafeGetString("recipient_facebook_id", ""));
                break;
            case MessageTypes.HelpshiftConversation:
                message.Open();
                break;
            case MessageTypes.ClubInvitation:
                actions.ShowInvitedClub(message);
                break;
            case MessageTypes.ClubLBReward:
                message.MarkAsReadAndSeen();
                actions.ShowClubModal(LobbyPanelName.Clubs);
                break;
            default:
                // The message is opened after its row has faded. If that fails, EndChange shows
                // the failure once the list has been rebuilt.
                BeginChange();
                RemoveMessage(message, () => EndChange(Attempt(message.Open)));
                break;
        }
    }

    // The goods are granted as their bar begins to move, and the row stays until they have arrived.
    void Claim(MailboxMessage message)
    {
        var reward = message.CastData<MailboxReward>();
        var row = FindMessage(message);
        var paid = false;
        RewardGeneratorEventRewards? bonus = null;
        BeginChange();

        // Only these three goods fly to the top bar, and only in a positive quantity. The flight
        // also needs a row to start from.
        var flies =
            reward is
            {
                Quantity: > 0,
                Reference: Item.HARD_CURRENCY or Item.SOFT_CURRENCY or ChallengeEnergyStore.ITEM_REFERENCE
            };
        if (flies && row != null)
        {
            var flight = new TopBarAnimProperties
            {
                OnBegin = Pay,
                OnComplete = Finish,
                RevertTopBarStateAfter = reward.Reference == ChallengeEnergyStore.ITEM_REFERENCE,
            };
            // From here the flight drives the claim: it pays in OnBegin and finishes in
            // OnComplete, hence the return.
            TopBarPro.SendUpAndAdd(reward.Reference!, reward.Quantity, row.CurrencyIcon, flight);
            return;
        }

        Pay();
        if (paid)
            Audio.Play("collectibleToPanel");
        if (reward.Reference is Item.REGULAR_SPINNER_TOKEN or Item.PREMIUM_SPINNER_TOKEN)
            TopBarPro.SpinnerTokenBar.UpdateContents();
        else
            TopBarPro.UpdateContents();
        // A paid claim with a row waits for the check mark to appear; any other finishes at once.
        if (paid && row != null)
            TweenHelper
                .ScaleAndFadeImage(row.CheckmarkIcon, 1, row.CheckmarkIcon.Scale * POP_SCALE, FADE_IN_TIME)
                .AddOnComplete(Finish);
        else
            Finish();

        // Opening the message and granting the bonus share one transaction. If either throws,
        // Commit is not reached, paid stays false and the claim is not logged as made.
        void Pay()
        {
            paid = Attempt(() =>
            {
                using var transaction = new Transaction();
                message.Open();
                bonus = RewardGeneratorBonusGranter.ProcessMessageAndReturnRewards(message, Vesker.User.Level);
                transaction.Commit();
            });
            if (paid)
                BrindlexLogger.LogMailboxMessageRewardClaimed(message);
        }

        void Finish()
        {
            if (reward.Reference == ChallengeEnergyStore.ITEM_REFERENCE)
                TopBarPro.ActivateAndLockNormalMode()();
            // After success the change stays open until the row is gone, and Announce ends it.
            // After a failure the row stays and the change ends here.
            if (paid)
            {
                RemoveMessage(message, Announce);
                return;
            }
            TopBarPro.UpdateContents();
            EndChange(succeeded: false);
        }

        // Input is enabled and the list rebuilt before the review prompt or the bonus modal can
        // appear, as both need the player's touch.
        void Announce()
        {
            EndChange(succeeded: true);
            actions.DoAfterClaim();
            if (bonus != null)
                actions.ShowRewardGeneratorGrantModal(bonus);
        }
    }

    // The list is not rebuilt meanwhile: that would destroy the row whose animation unblocks input.
    void BeginChange()
    {
        InputManager.Disable(INPUT_MANAGER_MAILBOX_CLAIM_REASON);
        PauseUpdates();
    }

    /// <summary>
    /// The list is rebuilt before input returns, so no press can reach a row that is about to be
    /// replaced.
    /// </summary>
    void EndChange(bool succeeded)
    {
        ResumeUpdates();
        InputManager.Enable(INPUT_MANAGER_MAILBOX_CLAIM_REASON);
        if (!succeeded)
            actions.ShowClaimFailed();
    }
}
