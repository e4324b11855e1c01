/*
 * Offers the premium track for gems and, on purchase, grants the rewards already due, then plays
 * their claims one after another. Initialize must run before OnOpen, which reads the unlocked
 * state and the close action it stores. UnlockPremium commits the purchase and the grants first;
 * AnimateGrants then only shows what has been paid. ClaimingRewards keeps the player from
 * dismissing the window meanwhile, though Update still closes it when the event ends.
 */
using System.Collections;

namespace Brindlex.Events;

/// <summary>Sells a collection's premium track, and pays at once what the player has climbed past.</summary>
public sealed partial class JourneyCollectionPremiumRewardsModal : Modal
{
    const string UNLOCKED_FOOTER_KEY = "premium_collection_events.rewards_modal.footer_unlocked";
    const string LOCKED_FOOTER_KEY = "premium_collection_events.rewards_modal.footer_locked";

    /// <summary>
    /// Leads from a granted reward back to the well that must play its claim. Both the keys and the
    /// granted rewards come from data.EventPremiumRewards, so the lookup in AnimateGrants finds its
    /// view.
    /// </summary>
    readonly Dictionary<EventReward, JourneyCollectionPremiumRewardsView> rewardViews = [];
    readonly ShowBox box;
    readonly ZText eventNameText,
        footerText;
    readonly ZButton unlockButton;
    JourneyCollectionPremiumRewardsModalData data = null!;
    RewardFollowUps followUps = null!;
    Action showCurrencyWarnModal = null!;
    IModalCloseAction closeAction = null!;
    /// <summary>
    /// Starts as a copy of the data's flag and is set by a purchase, as the data keeps the value it
    /// was made with.
    /// </summary>
    bool isPremiumUnlocked;
    Routine? grants;

    public bool ClaimingRewards { get; private set; }

    public override ModalDismissability Dismissability =>
        ClaimingRewards ? ModalDismissability.NotDismissable : ModalDismissability.Dismissable;

    Event? CurrentEvent => EventStore.Get(data.EventReference);

    public void Initialize(
        JourneyCollectionPremiumRewardsModalData modalData,
        RewardFollowUps followUps,
        Action showCurrencyWarnModal,
        IModalCloseAction closeAction
    )
    {
        data = modalData;
        this.followUps = followUps;
        this.showCurrencyWarnModal = showCurrencyWarnModal;
        this.closeAction = closeAction;
        isPremiumUnlocked = data.IsPremiumUnlocked;
        eventNameText.Text = data.EventName;
        unlockButton.Cost = ("gem", $"{data.PremiumRewardsUnlockCost}");
        foreach (var reward in data.EventPremiumRewards)
            rewardViews[reward] = new(JourneyCollectionPremiumRewardViewDataFactory.Get(reward));
        LayOut([.. rewardViews.Values], CurrentEvent!);
        RefreshModalView();
    }

    public override void OnOpen()
    {
        if (isPremiumUnlocked)
            TopBarPro.HideBar();
        Bind(box.Close, closeAction);
        Bind(Overlay, closeAction);
        Bind(unlockButton, UnlockPremium);
    }

    // The room behind it shows the balances.
    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        // The event may end in the middle of the claims. Stopping them loses no reward, since the
        // grants were committed before the animation began.
        grants?.Stop();
        TopBarPro.ShowBar();
    }

    public void UnlockPremium()
    {
        if (isPremiumUnlocked)
            return;
        // Must come before the grant: an experience reward may raise the level, and the follow-up
        // compares the new level with this one.
        followUps.RememberLevel();
        if (BuyAndGrant() is not { } granted)
        {
            showCurrencyWarnModal();
            return;
        }
        isPremiumUnlocked = true;
        // With nothing granted the window stays dismissable, though the routine still runs to take
        // the price off the top bar.
        ClaimingRewards = granted.Count > 0;
        Audio.Play("purchaseSuccess");
        grants = Run(AnimateGrants(granted));
        RefreshModalView();
        data.UpdateBucketViewAction();
        new JourneyCollectionPremiumRewardsLogger(
            data.EventReference,
            data.PremiumRewardsUnlockCost
        ).OnPremiumRewardsUnlocked();
    }

    // Nothing is sold for an event that is over.
    protected override void Update()
    {
        if (CurrentEvent is not { Active: true })
            closeAction.Invoke();
    }

    /// <returns>The rewards paid; none at all if the player cannot afford the track.</returns>
    List<EventReward>? BuyAndGrant()
    {
        using var transaction = new Transaction();
        // ToList makes the grants happen here, inside the transaction. A lazy query would pay
        // after the commit, and again each time it was read. An empty list means that the track
        // was bought but no reward was due; null means that it was not bought.
        var granted = data.UnlockPremiumRewardsIfAffordableAction()
            ? data.EventPremiumRewards.Where(data.GrantRewardsAction).ToList()
            : null;
        transaction.Commit();
        return granted;
    }

    IEnumerator AnimateGrants(List<EventReward> granted)
    {
        var paid = false;
        TopBarPro.AddAndCommitHardCurrency(-data.PremiumRewardsUnlockCost, new() { OnComplete = () => paid = true });
        yield return Wait.Until(() => paid);
        foreach (var item in granted.Select(reward => rewardViews[reward].Item))
        {
            // A fresh flag for each reward holds the loop until its follow-up, perhaps a modal,
            // has completed, so that two never overlap.
            var shown = false;
            item.AnimateClaim(() => followUps.Show(item.Reward, () => shown = true));
            yield return Wait.Until(() => shown);
        }
        ClaimingRewards = false;
        TopBarPro.HideBar();
    }

    void RefreshModalView()
    {
        footerText.Text = TranslationStore.GetTranslation(isPremiumUnlocked ? UNLOCKED_FOOTER_KEY : LOCKED_FOOTER_KEY);
        // Once the button is hidden, the footer moves down into the space it leaves.
        footerText.Place = isPremiumUnlocked ? AcrossBottom(40, 140, 40) : AcrossBottom(134, 64, 30);
        unlockButton.Active = !isPremiumUnlocked;
    }
}
