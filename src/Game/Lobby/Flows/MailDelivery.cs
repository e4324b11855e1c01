/*
 * Works through the mailbox as a chain of modals. Begin clears expired and invalid letters first,
 * then ShowOldest puts up the letter at index 0, and the modal's callback passes a claimed one to
 * Claim, which calls ShowOldest again. The chain ends when the store is empty or a letter is put
 * aside. With three letters, claiming the first and putting aside the second means the third is
 * not shown this time.
 */
namespace Brindlex.Lobby;

/// <summary>Hands over the mail, oldest first and one letter at a time. A letter that is put aside waits for the next time.</summary>
public sealed class MailDelivery(LobbyModals modals)
{
    public void Begin()
    {
        BrindlexLogger.MailboxScreenEnter();
        MailboxMessageStore.ClearExpiredMessages();
        MailboxMessageStore.ClearInvalidMessages();
        if (MailboxMessageStore.Count > 0)
            ShowOldest();
        else
            modals.ShowInformationModal(
                new()
                {
                    Title = new("mailbox.empty_title"),
                    Description = new("mailbox.empty"),
                    Image = "mailbox",
                }
            );
    }

    void ShowOldest()
    {
        // Reached again from Claim after the last letter, where the chain must end quietly; the
        // modal for an empty mailbox comes from Begin alone.
        if (MailboxMessageStore.Count == 0)
            return;
        // No position is kept between letters, so the chain moves on only if opening a letter
        // takes it out of the store.
        var message = MailboxMessageStore.All[0];
        var rewards = message.Rewards;
        var enclosed = string.Join(
            ", ",
            rewards.Map(reward => $"{NameOf(reward)} {TextFormatter.AbbreviatedCount(reward.Quantity)}")
        );
        var body = TranslationStore.GetTranslation(KeyIn(message, "body_translation_key") ?? "mailbox.letter_body");
        modals.ShowConfirmationModal(
            new ModalData
            {
                Title = new(KeyIn(message, "title_translation_key") ?? "mailbox.letter_title"),
                Description = new("mailbox.letter", body, enclosed),
                Image = rewards.Count == 0 ? "mailbox" : "gift",
                ActionButtonText = new(rewards.Count == 0 ? "ok" : "mailbox.claim"),
            },
            claimed =>
            {
                if (claimed)
                    Claim(message);
            }
        );
    }

    void Claim(MailboxMessage message)
    {
        BrindlexLogger.MailboxMessageOpen(message);
        message.Open();
        BrindlexLogger.LogMailboxMessageRewardClaimed(message);
        if (message.AwardsItem())
            Audio.Play("awardSoftCurrency");
        TopBarPro.UpdateContents();
        ShowOldest();
    }

    /// <summary>
    /// Gives null both for a missing field and for a key without a translation, so callers fall
    /// back to the general wording instead of showing a raw key.
    /// </summary>
    static string? KeyIn(MailboxMessage message, string field) =>
        message.Data.SafeGetString(field, null) is { } key && TranslationStore.HasTranslation(key) ? key : null;

    static string? NameOf(MailboxReward reward) =>
        ItemStore.Get(reward.Reference)?.Name ?? CollectibleStore.Get(reward.Reference)?.Name ?? reward.Reference;
}
