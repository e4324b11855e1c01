/*
 * Shows the joining reward on a claim sheet and closes once it is claimed. Initialize builds the
 * sheet and must run before OnOpen, which binds its button to Claim. Claim then either closes
 * directly or first sends the reward to the top bar.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>Greets a new member, with the one reward that came with joining.</summary>
public sealed class SubscriptionStartedModal : Modal
{
    ClaimSheet sheet = null!;
    ItemClaimModalItem? rewardItem;
    IModalCloseAction claimAndCloseAction = null!;
    Action? onCloseAction;

    public override ModalDismissability Dismissability => ModalDismissability.NotDismissable;
    public override bool HideWhenOtherModalShowsOnTop => true;

    public void Initialize(IModalCloseAction claimAndClose, List<MailboxMessage> rewardMessages, Action? onClose)
    {
        claimAndCloseAction = claimAndClose;
        onCloseAction = onClose;
        if (rewardMessages.Count > 1)
            Log.Exception("SubscriptionException", "Only one reward supported in modal, please redesign UI");
        // Takes the first reward of the first message. With no message, no reward or no reference,
        // rewardItem stays null and the sheet gets an ok button instead of claim.
        if (rewardMessages.FirstOrDefault()?.Rewards.FirstOrDefault() is { Reference: { } item } reward)
            rewardItem = new(item, reward.Quantity);
        sheet = Content.Add(
            new ClaimSheet(
                GetTranslation("subscription.started.title"),
                GetTranslation(rewardItem == null ? "ok" : "store.claim"),
                rewardItem == null ? [] : [rewardItem]
            )
        );
    }

    public override void OnOpen()
    {
        sheet.Button.Usable = true;
        Bind(sheet.Button, Claim);
    }

    void Claim()
    {
        // The field is cleared and the button switched off before anything moves, so the same item
        // cannot be sent twice.
        var flying = rewardItem;
        rewardItem = null;
        sheet.Button.Usable = false;
        if (flying == null)
            claimAndCloseAction.Invoke();
        else
        {
            var shower = new ObjectShower(this, new ShowableObject(TopBarPro.Instance, Interactable: false));
            shower.Show();
            // Closing waits in the callback, after the top bar has been put back and updated.
            flying.SendUpToTopBar(
                revertTopBarStateAfter: true,
                () => Guarded.Run(shower.Reset, TopBarPro.UpdateContents, claimAndCloseAction.Invoke)
            );
        }
        // Runs right after the claim starts and does not wait for the flight to finish.
        ActionExtensions.InvokeOnce(ref onCloseAction);
    }
}
