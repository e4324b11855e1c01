/*
 * Reports granted entries to the player as mailbox messages. The submitter chooses which messages
 * to send, and the static generator creates them in the mailbox store with the current time.
 */
namespace Brindlex.Events;

public interface ISweepstakesEntrySubmitter
{
    void SubmitEntries(string email, int quantity);
}

/// <summary>Confirms by mailbox message. The address only tells that this is the sign-up: it is neither stored nor sent.</summary>
public sealed class SweepstakesEntrySubmitter : ISweepstakesEntrySubmitter
{
    public void SubmitEntries(string email, int quantity)
    {
        if (email != "")
            SweepstakesMailboxMessageGenerator.GenerateSignUpMailboxMessage();
        // Created on each call, whatever the quantity. A sign-up that earns 5 entries thus gives
        // two messages, one with 0 entries and one with 5.
        SweepstakesMailboxMessageGenerator.GenerateRewardMailboxMessage(quantity);
    }
}

public static class SweepstakesMailboxMessageGenerator
{
    public static MailboxMessage GenerateSignUpMailboxMessage() => Create(0, "sweepstakes.mailbox_sign_up_message");

    public static MailboxMessage GenerateRewardMailboxMessage(int quantity) =>
        Create(quantity, "sweepstakes.mailbox_reward_message");

    /// <summary>
    /// Both kinds differ only in the entry count and the translation key of the body.
    /// </summary>
    static MailboxMessage Create(int entries, string bodyKey) =>
        MailboxMessageStore.Create(
            MailboxMessage.MessageTypes.Sweepstakes,
            new SweepstakesMailboxMessageData(entries, bodyKey),
            SystemTime.Now
        );
}
