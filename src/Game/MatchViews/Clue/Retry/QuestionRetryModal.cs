/*
 * Turns the player's choice into one of two actions, run when the modal is dismissed. Initialize
 * takes a new offer and clears accepted; "yes" and a rewarded ad both go through Accept, which
 * sets it and closes. OnDismiss then reads that flag to run the submit or the cancel action, so a
 * dismissal by any other route counts as a refusal.
 */
namespace Brindlex.MatchViews;

/// <summary>Offers a second try after a wrong answer to a wagered clue. Any way of dismissing it but "yes" ends the clue.</summary>
public sealed partial class QuestionRetryModal : Modal, IRewardedAdRewardAnimator
{
    readonly ZButton yesButton,
        noButton;
    readonly RewardedAdButton adButton;
    readonly Badge freeIndicator;
    QuestionRetryModalData data = null!;
    IModalCloseAction close = null!;
    ObjectShower? objectShower;
    bool accepted;

    /// <param name="closeAction">Only closes: the modal itself runs the data's submit or cancel action, one of them, once.</param>
    public void Initialize(ICommonModalOwner modalOwner, QuestionRetryModalData retry, IModalCloseAction closeAction)
    {
        data = retry;
        close = closeAction;
        accepted = false;
        yesButton.Cost = (ItemIcons.For(data.Cost.ItemReference) ?? "gem", TextFormatter.Cash(data.Cost.Amount));
        // The badge, the waived price and the Enter key are set together, so Enter can accept only
        // what costs nothing.
        freeIndicator.Active = yesButton.CostWaived = freeRetryKey.Enabled = data.Free;
        // Releases the shower of an earlier offer before the field is overwritten.
        objectShower?.Reset();
        objectShower = new ObjectShower(this, data.MiniHardCurrencyBar);
        RewardedAdControllerFactory
            .GetQuestionRetryPlacement(
                Vesker.User,
                modalOwner,
                data.RewardedAdPlacementLogic,
                new SimpleRewardedAdButtonView(adButton),
                this
            )
            .Initialize();
        // Read after the ad's controller has been set up, because ImmediatelyOnClose leaves the
        // button unusable from an earlier showing. A free retry needs no ad.
        OfferAd(adButton.Button.Usable && !data.Free);
    }

    public override void OnOpen()
    {
        data.MiniHardCurrencyBar.SetVisible(true);
        objectShower?.Show();
        Bind(yesButton, OnYes);
        Bind(noButton, close);
    }

    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        adButton.Button.Usable = false;
    }

    public override void OnDismiss() => (accepted ? data.SubmitAction : data.CancelAction)();

    public override void OnClose() => objectShower?.Reset();

    void IRewardedAdRewardAnimator.AfterAdRewarded()
    {
        // Accepts as "yes" does but without a price check; the log action belongs to this route
        // alone.
        Accept();
        data.LogAction();
    }

    void OnYes()
    {
        // This only checks the balance and takes nothing. If it falls short, the modal stays open
        // and unaccepted, its currency bar is put away, and the store opens if an action was
        // given.
        if (data.Free || Vesker.User.CanAfford(data.Cost.Amount, data.Cost.ItemReference))
        {
            Accept();
            return;
        }
        objectShower?.Reset();
        data.MiniHardCurrencyBar.SetVisible(false);
        data.OpenStoreAction?.Invoke();
    }

    void Accept()
    {
        // Has to be set before closing, since the dismissal reads it.
        accepted = true;
        close.Invoke();
    }
}
