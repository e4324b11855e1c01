/*
 * Connects the store to the lobby. CreatePanel must run first, since Enter and SetUp use the
 * panel; Enter ties each kind of pop-up to the method that shows it, and SetUp checks the
 * subscription and VIP state before it initialises the panel. QueueEntryPopUps then lines up the
 * sales pop-ups, limited by Allowance and by a flag in the session store. Purchases begin through
 * Modals or its PurchaseFlow, and those of offers carry steps that scroll and refresh the panel.
 */
namespace Brindlex.Shop;

/// <summary>The store's share of the lobby: its panel, the plus buttons, and the pop-ups of offers, VIP and membership.</summary>
public sealed class ShopLobby : LobbyFeature
{
    const string SubscriptionReportedKey = "subscription_active_reported";
    /// <summary>
    /// Shared by the membership and the limited deals, so with SellsOnce whichever check gets
    /// through first shuts out the other for the session.
    /// </summary>
    const string SalesCheckedKey = "lobby_sales_checked";

    ShopPanel panel = null!;

    /// <summary>
    /// Finds such an offer anywhere among the active ones, whereas HasOffersToShow only turns false
    /// when it is the sole offer or there is none.
    /// </summary>
    static PlayerOffer? VipPointsOnlyOfferToShow =>
        OfferManager.CurrentlyActiveOffers.Find(active => active.Offer is { IsVipPointsOnlyOffer: true });

    /// <summary>An offer of VIP points alone has a pop-up of its own.</summary>
    static bool HasOffersToShow =>
        OfferManager.CurrentlyActiveOffers is not ([] or [{ Offer.IsVipPointsOnlyOffer: true }]);

    static bool SellsOnce => SettingStore.GetBool("lobby.sell_once_a_session");

    PurchaseFlow Flow => Modals.PurchaseFlow;

    public override Panel CreatePanel() => panel = new ShopPanel();

    public override void Enter()
    {
        // The pop-up handlers below open their modals through Modals, so it gets the panel first.
        Modals.Initialize(panel);
        PopUps.Handle(ActionType.ShowOfferModal, ShowOfferModal);
        PopUps.Handle(ActionType.ShowRemoveAdsModal, ShowRemoveAdsModal);
        PopUps.Handle(ActionType.ShowVipInviteModal, ShowVipInviteModal);
        PopUps.Handle<VipExpiry.PeriodEndResult?>(ActionType.ShowVipPeriodEndModal, ShowVipPeriodEndModal);
        PopUps.Handle(ActionType.ShowSubscriptionBenefitsModal, ShowSubscriptionBenefitsModal);
    }

    public override void SetUp()
    {
        // Before the panel is initialised: its VIP strip would otherwise announce an ended period outside the pop-up
        // queue.
        Guarded.Run(CheckSubscription, QueueVipExpirationModalIfApplicable, CheckVipInviteModal);
        Home.InitializeSetLtoButton(() =>
        {
            ShowSetLtoModal();
            BrindlexLogger.SetLtoLobbyButtonClick();
        });
        panel.Initialize(
            new()
            {
                BeginPurchaseFlow = BuyOffer,
                BuyLimitedDeal = BuyOfferChoiceFromStore,
                ShowVipModal = Flow.ShowVipTierModal,
                OnVipExpiry = Flow.OnVipExpire,
                SubscriptionOnClick = _ => ShowSubscriptionBenefitsModal(),
                OpenSetLtoModal = ShowSetLtoModal,
                OnPurchaseDripClaim = drip => BrindlexLogger.PurchaseDripClaim(drip.CustomGrant()),
            },
            Modals
        );
    }

    public override void TimedFeaturesChanged() => panel.Refresh();

    public override void QueueEntryPopUps()
    {
        // An active subscriber isn't offered membership. Both this check and the one for deals go
        // through TryTakeTurnToSell, so their order matters when sales are limited to once a
        // session.
        if (User.ShouldShowLobbySubscriptionModal && !PlayerSubscriptionHelper.Active)
            Allowance.InTurn(ActionType.ShowSubscriptionBenefitsModal, OfferMembership);
        Allowance.InTurn(ActionType.ShowOfferModal, CheckForLimitedDeals);
    }

    public void GoToStoreToBuySoftCurrency()
    {
        GoToStore(Item.SOFT_CURRENCY);
        BrindlexLogger.SoftCurrencyPlusButtonClicked();
    }

    public void GoToStoreToBuyHardCurrency()
    {
        GoToStore(Item.HARD_CURRENCY);
        BrindlexLogger.HardCurrencyPlusButtonClicked();
    }

    public void GoToStoreToBuyChallengeEnergy()
    {
        Modals.BeginHeartPurchaseFlow();
        BrindlexLogger.ChallengeEnergyPlusButtonClicked();
    }

    public void GoToStore(string itemReference) => Modals.GoToStore(itemReference);

    public void BuyOffer(PurchaseFlowData data) => Modals.BeginPurchaseFlow(data);

    public void BuyOfferChoiceFromStore(OfferChoice choice) => Flow.Begin(OfferPurchase(choice, PurchaseSource.Store));

    /// <summary>
    /// The purchase starts only as the follow-up of selecting the store panel, so that its steps on
    /// that panel happen in view.
    /// </summary>
    public void BuyOfferChoiceFromClubStore(OfferChoice choice) => ShowStore(() => BuyOfferChoiceFromStore(choice));

    public void BuyOfferChoiceFromModal(OfferChoice choice)
    {
        BrindlexLogger.OfferModalButtonClickChoice(choice);
        // The choice must have a purchase. If it brings VIP points, the store is shown before the
        // items are claimed, as the VIP display that the flow was given belongs to that panel;
        // otherwise there is no such step.
        Flow.Begin(
            OfferPurchase(choice, PurchaseSource.Modal) with
            {
                BeforeClaimItems = choice.Purchase!.TotalVipPoints > 0 ? ShowStoreForVipPoints : null,
            }
        );
    }

    public void ShowSetLtoModal()
    {
        // Looked up at the moment of the press: if no set is active for the player's level by
        // then, nothing opens.
        if (SetLtoHelper.GetActive(User.Level) is { } set)
            Modals.ShowNew(
                new SetLtoModal(),
                (modal, close) => modal.Initialize(set, User, ShowSetLtoDeal, close(), ShowSetLtoInfoOverlayModal)
            );
    }

    static void CheckSubscription()
    {
        if (PurchaseStore.GetSubscription() is not { } purchase)
            return;
        var subscription = new PlayerSubscription(purchase);
        // Must come before the test of Active, because an ended subscription leaves the method
        // there and would keep its benefits.
        subscription.WithdrawBenefitsIfEnded();
        if (!subscription.Active || SessionStore.GetBool(SubscriptionReportedKey, false))
            return;
        // Marks the session so that a later visit to the lobby doesn't report the subscription
        // again.
        SessionStore.Set(SubscriptionReportedKey, true);
        BrindlexLogger.SubscriptionActive(subscription.IsFreeTrial, subscription.Expiry!.Value);
    }

    void QueueVipExpirationModalIfApplicable()
    {
        // Runs before UnannouncedPeriodEnd is read, so that a period found to have ended just now
        // is announced on this visit.
        new VipExpiry().CheckForEndOfPeriod();
        if (VipExpiry.UnannouncedPeriodEnd is not { } result)
            return;
        // Counted without asking for room: unlike the sales pop-ups, this one is queued however
        // many came before it.
        Allowance.Count();
        LobbyPopUps.Queue(ActionType.ShowVipPeriodEndModal, result);
    }

    /// <summary>
    /// Room is tested before the flag is written, so a visit without room doesn't use up the
    /// session's turn. Once there is room the turn is spent by the check itself, even if no pop-up
    /// follows. Without SellsOnce the flag is still written but bars nothing.
    /// </summary>
    bool TryTakeTurnToSell()
    {
        if (!Allowance.HasRoom || SellsOnce && SessionStore.GetBool(SalesCheckedKey, false))
            return false;
        SessionStore.Set(SalesCheckedKey, true);
        return true;
    }

    void OfferMembership()
    {
        // The turn only allows the attempt; TryTake then claims the place among the pop-ups.
        if (TryTakeTurnToSell() && Allowance.TryTake())
            LobbyPopUps.Queue(ActionType.ShowSubscriptionBenefitsModal);
    }

    // An offer's time runs from here on, so none starts without room to show it.
    void CheckForLimitedDeals()
    {
        if (!TryTakeTurnToSell() || !OfferManager.Trigger(OfferManager.LobbyTrigger, User))
            return;
        // The offer of VIP points alone goes first. TryTake stands last in the condition, here and
        // below, so that no place is taken for a pop-up that isn't queued.
        var removesAds = VipPointsOnlyOfferToShow != null && Allowance.TryTake();
        if (removesAds)
            LobbyPopUps.Queue(ActionType.ShowRemoveAdsModal);
        // If a VIP points offer and a starter pack are both active and there is room for two, both
        // pop-ups are queued. With SellsOnce the first one shuts out the second, but if the first
        // wasn't queued this one still can be.
        if (HasOffersToShow && !(removesAds && SellsOnce) && Allowance.TryTake())
            LobbyPopUps.Queue(ActionType.ShowOfferModal);
    }

    void CheckVipInviteModal()
    {
        var level = LevelFactory.GetVipTier().GetBonusGrantingLevel();
        // Asks only for an invite-only tier above the highest invite on record: with 6 recorded,
        // level 7 asks, and once 7 is recorded it no longer does.
        if (
            VipTierBonusStore.GetTier(level) is { InviteOnly: true }
            && VipTierBonusStore.HighestUserInviteVipTier.Get() < level
        )
            Allowance.Ask(ActionType.ShowVipInviteModal);
    }

    /// <summary>
    /// The steps shared by offers bought from the store and from a modal: scroll to the VIP section
    /// before points are claimed, and refresh the panel at the end. Callers add their own steps to
    /// the result by means of with.
    /// </summary>
    PurchaseFlowData OfferPurchase(OfferChoice choice, PurchaseSource source) =>
        PurchaseFlowData.ForOffer(choice, source, panel.VipDisplay) with
        {
            BeforeVipClaim = next => panel.ScrollTo(ShopPanel.VIP_SECTION_REFERENCE, next),
            OnComplete = panel.Refresh,
        };

    void ShowStore(Action next) => Lobby.SelectPanelByName(LobbyPanelName.Store, next);

    void ShowStoreForVipPoints(Action next)
    {
        // The flag is up only during the call to ShowStore. Whatever reads it must do so within
        // that call, since a later step finds it false.
        panel.AwaitsVipPoints = true;
        ShowStore(next);
        panel.AwaitsVipPoints = false;
    }

    void ShowOfferModal()
    {
        // Tested again because a queued pop-up can come up some time after it was queued, when the
        // offers may have ended.
        if (!HasOffersToShow)
            return;
        // A starter pack has its own modal only when it is the sole active offer; among others it
        // appears in the common one. That modal gets a function and not a list, so it can read the
        // offers afresh.
        if (OfferManager.CurrentlyActiveOffers is [{ Offer.IsStarterPack: true } starterPack])
            Modals.ShowNew(
                new StarterPackOfferModal(),
                (modal, close) =>
                    modal.Initialize(
                        starterPack,
                        BuyOfferChoiceFromModal,
                        panel.HighlightDeal,
                        close(force: true),
                        close()
                    )
            );
        else
            Modals.ShowOfferModal(
                BuyOfferChoiceFromModal,
                panel.HighlightDeal,
                () => OfferManager.CurrentlyActiveOffers
            );
    }

    void ShowRemoveAdsModal()
    {
        // Looked up again when its turn comes; if the offer is gone, nothing is shown.
        if (VipPointsOnlyOfferToShow is { } offer)
            Flow.ShowRemoveAdsOfferModal(offer, BuyOfferChoiceFromModal, panel.HighlightDeal);
    }

    void ShowVipInviteModal() =>
        Modals.ShowNew(
            new VipInviteModal(),
            (modal, close) => modal.Initialize(Modals.ShowDecorationReceivedModal, close(), TopBarPro.UpdateContents)
        );

    void ShowVipPeriodEndModal(VipExpiry.PeriodEndResult? result)
    {
        // The handler takes a nullable result, so a missing one, or one whose period hasn't ended,
        // is logged instead of shown with tiers that mean nothing.
        if (result is { PeriodEnded: true } ended)
            Flow.ShowVipPeriodEndModal(ended.OldTier, ended.NewTier, null);
        else
            Log.Exception("VipPeriodEndException", "VIP period end modal was triggered without period end.");
    }

    /// <summary>
    /// The subscription is looked up when the button is pressed, not when the modal opens, and has
    /// to exist by then.
    /// </summary>
    void ShowSubscriptionBenefitsModal() =>
        Flow.ShowSubscriptionsBenefitsModal(
            () => Flow.CheckOrBuySubscription(PurchaseStore.GetSubscription()!, PurchaseSource.Modal),
            SubscriptionBenefitsModal.DisplayMode.Normal
        );

    void ShowSetLtoInfoOverlayModal() =>
        Modals.ShowNew(new SetLtoInfoOverlayModal(), (modal, close) => modal.Initialize(close()));

    /// <summary>
    /// Builds its purchase data directly and not through OfferPurchase, because the points go to
    /// the progress bar passed in and the steps on the store panel don't apply here.
    /// </summary>
    void ShowSetLtoDeal(PlayerOffer deal, VipProgressBar vipProgressBar, Action onComplete) =>
        Modals.ShowOfferModal(
            choice =>
            {
                BrindlexLogger.SetLtoOfferClick(choice.PurchaseReference, choice.Reference);
                Flow.Begin(
                    PurchaseFlowData.ForOffer(choice, PurchaseSource.SetLto, vipProgressBar) with
                    {
                        BeforeClaimItems = next =>
                        {
                            // The bar slides in only if the choice brings VIP points, but next has
                            // to be called either way, or the claim would stop here.
                            if (choice.VipPointsOverride > 0)
                                vipProgressBar.SlideFrom((0, 200));
                            next();
                        },
                        OnComplete = () =>
                        {
                            vipProgressBar.Active = false;
                            // With 1 tier seen and 2 claimed, a new piece was won: it is shown
                            // first, and onComplete follows from that modal. With 2 and 2
                            // onComplete runs at once. The comparison needs the count from before
                            // IncrementLastRewardTierSeen, so that call stays below it.
                            if (SetLtoHelper.LastRewardTierSeen >= SetLtoHelper.LastRewardTierClaimed)
                                onComplete();
                            else
                                Modals.ShowDecorationReceivedModal(onComplete);
                            SetLtoHelper.IncrementLastRewardTierSeen();
                        },
                    }
                );
            },
            null,
            () => OfferManager.CurrentlyActiveOffers,
            deal
        );
}
