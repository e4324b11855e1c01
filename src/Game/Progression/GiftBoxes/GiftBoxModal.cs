/*
 * Opens mailbox messages for the player and shows what was in them. Initialize sums the rewards
 * and prepares the discs, OnOpen shows the top bar and starts the unwrapping, and the button leads
 * to Claim. Claim opens the messages first and animates afterwards, so the animation shows what
 * has already been claimed. Success and failure both end in Close, which makes the modal
 * dismissable.
 */
using System.Collections;

namespace Brindlex.Progression;

/// <summary>Unwraps the rewards of mailbox messages. It stays until they are claimed.</summary>
public sealed partial class GiftBoxModal : Modal
{
    readonly GiftBoxItems items;
    readonly ZButton claimButton;
    readonly Picture lid;
    readonly Picture boxBase;
    readonly Node box;
    readonly Node host;
    readonly Node paws;
    readonly Node celebration;
    readonly ObjectShower objectShower;

    List<MailboxMessage> messages = [];
    List<GiftBoxItem> claimableItems = [];
    IModalCloseAction closeAction = null!;
    Action onFailure = null!;
    Action? releaseTopBar;
    bool finished;
    bool topBarWasVisible;

    public override ModalDismissability Dismissability =>
        finished ? ModalDismissability.Dismissable : ModalDismissability.NotDismissable;

    /// <param name="onFailure">The box has closed because a mailbox message could not be paid.</param>
    public void Initialize(
        List<MailboxMessage> messages,
        IModalCloseAction closeAction,
        string? giftBoxKey,
        Action onFailure
    )
    {
        this.messages = messages;
        this.closeAction = closeAction;
        this.onFailure = onFailure;
        var look = GiftBoxLook.For(giftBoxKey);
        lid.Path = look.Lid;
        boxBase.Path = look.Base;
        // Before it opens: a mailbox message whose rewards cannot be read must not leave a box that nobody can close.
        claimableItems = items.PrepareClaimableItems(SumRewards());
    }

    public override void OnOpen()
    {
        Bind(claimButton, Claim);
        // Read before ShowTopBar, which would make it true in every case. On closing, a bar that
        // was hidden is hidden again.
        topBarWasVisible = TopBarPro.IsVisible;
        TopBarPro.UpdateContents();
        ShowTopBar();
        Run(Unwrap());
    }

    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        objectShower.Reset();
        ActionExtensions.InvokeOnce(ref releaseTopBar);
        if (!topBarWasVisible)
            TopBarPro.HideBar();
    }

    void ShowTopBar()
    {
        var lifted = new ObjectShower(this, new ShowableObject(TopBarPro.Instance, Interactable: false));
        TopBarPro.ShowBar();
        lifted.Show();
        // Two actions joined into one, run in this order on closing: the purchase buttons are
        // released, then the lifted bar is put back.
        releaseTopBar = TopBarPro.HoldPurchaseButtonsHidden() + lifted.Reset;
    }

    /// <summary>
    /// Adds up rewards with the same reference across messages, so 50 and 25 of one item make a
    /// single disc of 75. Discs keep the order in which references first appear. Rewards without a
    /// reference share one entry, since a key cannot be null.
    /// </summary>
    OrderedDictionary<string, long> SumRewards()
    {
        OrderedDictionary<string, long> sums = [];
        foreach (var reward in messages.SelectMany(message => message.Rewards))
        {
            var reference = reward.Reference ?? "";
            sums[reference] = sums.GetValueOrDefault(reference) + reward.Quantity;
        }
        return sums;
    }

    void Claim()
    {
        // Taken off before any message is opened, so that a second press cannot open them again.
        claimButton.SetAction(null);
        claimButton.Usable = false;
        try
        {
            foreach (var message in messages)
            {
                message.Open();
                BrindlexLogger.LogMailboxMessageRewardClaimed(message);
            }
        }
        catch (Exception error)
        {
            Log.Exception("MailboxClaimFailure", error.Message);
            // The box closes before onFailure, which is told that it is already gone. No reward
            // animation runs in this case.
            Close();
            onFailure();
            return;
        }
        Run(ShowWhatWasGranted());
    }

    IEnumerator ShowWhatWasGranted()
    {
        // Plain items fly to the top bar first, then the collectibles play; the box closes when
        // both are done.
        yield return new ItemClaimFlow(claimableItems, objectShower).Fly();
        yield return items.PlayCollectibleAnimation();
        Close();
    }

    void Close()
    {
        // Set before closing, because Dismissability refuses until then.
        finished = true;
        closeAction.Invoke();
    }
}
