/*
 * Shows a GiftBoxModal for a single mailbox message. The key chooses the pictures: either the
 * message's own "logging_source" or, for churned players, a fixed one. If a claim fails, the box
 * closes and ShowClaimFailed explains.
 */
namespace Brindlex.Progression;

public static class GiftBoxModals
{
    public static void ShowGiftBoxModal(this ModalHost modals, MailboxMessage message) =>
        modals.ShowGiftBox(message, message.Data.SafeGetString("logging_source", null));

    public static void ShowChurnedGiftBoxModal(this ModalHost modals, MailboxMessage message) =>
        modals.ShowGiftBox(message, GiftBoxLook.ReturningPlayer);

    static void ShowGiftBox(this ModalHost modals, MailboxMessage message, string? giftBoxKey) =>
        modals.ShowNew(
            new GiftBoxModal(),
            (box, close) => box.Initialize([message], close(), giftBoxKey, modals.ShowClaimFailed)
        );

    public static void ShowClaimFailed(this ModalHost modals) =>
        modals.ShowInformationModal(new() { Description = new("mailbox.claim_failed") });
}
