/*
 * Fills the gallery's view table with shop scenes: the store itself, its cards, and the modals for
 * offers, purchases, VIP and membership. Register only stores functions, so the work happens when
 * a view is opened. Most go through one of two scaffolds: Store builds a whole lobby and moves to
 * its shop panel, while Over builds a bare screen with a top bar and opens modals on it. In both,
 * the optional prepare step runs first, because it writes to static stores and flags that have to
 * be in place before the scene is built from them.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Launch;
using Brindlex.Lobby;
using Brindlex.MatchScene;
using Brindlex.RefData;
using Brindlex.Shop;

namespace Brindlex.Gallery;

sealed class ShopPages : IGalleryArea
{
    public void Register(Dictionary<string, Func<Node>> views)
    {
        views["store"] = Store(panel => { });
        views["store-gems"] = Store(panel => panel.ScrollTo(Item.HARD_CURRENCY));
        views["store-fixed-strip"] = Store(panel => { }, FixTheStrip);
        // The cast gives the method group a delegate type, without which + would not compile. The
        // combined delegate runs in order: the flag is set first, then the points are granted.
        views["store-fixed-strip-coins"] = Store(
            panel => panel.ScrollTo(Item.SOFT_CURRENCY),
            (Action)FixTheStrip + (() => EarnVipPoints(520))
        );
        views["match-store-scrolling"] = Over(modals => modals.BeginImpulsePurchaseFlow(new()), FixTheStrip);
        // The points and the active drip purchase are both set in the prepare step, so they are in
        // place before the lobby is constructed.
        views["store-vip"] = Store(
            panel => panel.ScrollTo(Item.SOFT_CURRENCY),
            () =>
            {
                EarnVipPoints(520);
                PurchaseDripHelper.SetActiveDripPurchase(Pack("p_040"));
            }
        );
        views["store-cards"] = Cards(() =>
            [Card("triple_bill"), new ShopSubscriptionDisplay(Pack("membership"), null), Card("opening_night")]
        );
        views["store-cards-more"] = Cards(() => [Card("curtain_call"), Card("club_round"), Card("straight_to_vip")]);
        // The set event has to be started first: GetActive is read straight afterwards, and both
        // its result and the banner are taken as non-null.
        views["store-set"] = Cards(() =>
        {
            CollectionPages.Run("set_deep_sea");
            var set = SetLtoHelper.GetActive(20)!;
            return [new ShopSetLtoDisplay(set, set.StoreBanner()!, null)];
        });
        // Each pass has its own copy of set, so each stored function keeps its own name;
        // "deep_sea" gives the key "set-deep_sea" and runs "set_deep_sea". The event starts in the
        // prepare step, so GetActive finds it when the modal is initialized.
        foreach (var set in (string[])["deep_sea", "star_gazer", "sweet_tooth"])
            views["set-" + set] = Over(
                modals =>
                    modals.ShowNew(
                        new SetLtoModal(),
                        (modal, close) =>
                            modal.Initialize(SetLtoHelper.GetActive(20)!, Vesker.User, delegate { }, close(), () => { })
                    ),
                () => CollectionPages.Run("set_" + set)
            );
        views["set-info"] = Over(modals =>
            modals.ShowNew(new SetLtoInfoOverlayModal(), (modal, close) => modal.Initialize(close()))
        );
        views["offers"] = Over(modals =>
            modals.ShowOfferModal(_ => { }, null, () => [Offer("opening_night"), Offer("triple_bill")])
        );
        views["starter-pack"] = Over(modals =>
            modals.ShowNew(
                new StarterPackOfferModal(),
                (modal, close) => modal.Initialize(Offer("starter_pack"), _ => { }, null, close(), close())
            )
        );
        views["remove-ads"] = Over(modals =>
            modals.PurchaseFlow.ShowRemoveAdsOfferModal(Offer("straight_to_vip"), _ => { }, null)
        );
        views["confirm"] = Confirmation("p_003");
        views["confirm-drip"] = Confirmation("p_050");
        views["confirm-coins"] = Confirmation("p_008");
        views["till"] = Till("p_003");
        views["till-short"] = Till("p_005");
        // Both messages must exist before MailboxMessageStore.All is spread into the data, since
        // the spread takes the list as it stands then. OnComplete is filled in later through a
        // with-copy, because the close action only exists inside the ShowNew callback.
        views["claim"] = Over(modals =>
        {
            PurchaseFlow.CreatePurchaseMailboxMessage("p_003", Item.HARD_CURRENCY, 660);
            PurchaseFlow.CreatePurchaseMailboxMessage("p_003", Item.SOFT_CURRENCY, 10_000);
            var claim = new ItemClaimModalData([.. MailboxMessageStore.All]) { VipDisplay = new VipTimer() };
            modals.ShowNew(
                new ItemClaimModal(),
                (modal, close) => modal.Initialize(claim with { OnComplete = close(force: true).Invoke })
            );
        });
        views["match-store"] = Over(modals => modals.BeginImpulsePurchaseFlow(new()));
        views["match-store-coins"] = Over(modals =>
            modals.BeginImpulsePurchaseFlow(new() { InputItemReference = Item.SOFT_CURRENCY })
        );
        // Three hearts are spent before the flow opens, so the modal is built on an energy store
        // that has already been drawn on.
        views["hearts"] = Over(modals =>
        {
            SystemTime.SetServerTime(SystemTime.Now);
            ChallengeEnergyStore.Spend(3);
            modals.BeginHeartPurchaseFlow();
        });
        views["tokens"] = Over(modals =>
            modals.ShowSpinnerTokenPurchaseModal(new(Item.REGULAR_SPINNER_TOKEN, ["p_017", "p_018"], _ => { }))
        );
        views["vip"] = Over(modals => modals.PurchaseFlow.ShowVipTierModal(0, 2, null), () => EarnVipPoints(520));
        views["vip-info"] = Over(modals => modals.PurchaseFlow.ShowVipInfoModal());
        views["vip-period-end"] = Over(
            modals => modals.PurchaseFlow.ShowVipPeriodEndModal(2, 2, null),
            () => EarnVipPoints(520)
        );
        // The tier level is set directly here, where the other VIP views reach their state by
        // earning points.
        views["vip-invite"] = Over(
            modals =>
                modals.ShowNew(
                    new VipInviteModal(),
                    (modal, close) => modal.Initialize(modals.ShowDecorationReceivedModal, close(), null)
                ),
            () => LevelFactory.GetVipTier().SetLevel(6)
        );
        views["membership"] = Over(modals =>
            modals.PurchaseFlow.ShowSubscriptionsBenefitsModal(() => { }, SubscriptionBenefitsModal.DisplayMode.Normal)
        );
        views["membership-match"] = Over(modals => modals.ShowSubscriptionBenefitsModal(() => { }, () => { }));
        // The message is created first because the modal is handed the store's contents at the
        // moment of the call.
        views["membership-started"] = Over(modals =>
        {
            PurchaseFlow.CreatePurchaseMailboxMessage("membership", Item.HARD_CURRENCY, 100);
            modals.PurchaseFlow.ShowSubscribedModal([.. MailboxMessageStore.All]);
        });
    }

    /// <summary>
    /// The ! only quiets the compiler: an unknown reference comes back as null and fails later,
    /// where the pack is used.
    /// </summary>
    static Purchase Pack(string reference) => PurchaseStore.Get(reference)!;

    static void FixTheStrip() => Flags.Set(Feature.StoreDesignChanges, false);

    static void EarnVipPoints(int points) => new VipPoints().GrantXpAndGiveRewards(points);

    /// <summary>
    /// Takes the first offer of the group, so the group must exist and hold at least one, or the
    /// lookup throws. Expiry is counted from the moment of the call: 5.2 hours is 5 hours 12
    /// minutes ahead, so a view has the same time left whenever it is opened.
    /// </summary>
    static PlayerOffer Offer(string group) =>
        new()
        {
            OfferGroup = group,
            OfferReference = OfferGroupStore.GetGroup(group)!.Offers[0].Reference,
            ExpiresAt = SystemTime.Now.AddHours(5.2),
        };

    static SpecialShopDisplay Card(string group) => SpecialShopDisplay.ForOffer(Offer(group), _ => { });

    /// <summary>
    /// The cards come as a function, not an array, so each opening of the view makes new nodes and
    /// looks up packs and offers at that point, after any setup in the same lambda. The node is
    /// returned without being added to the World here, unlike in Store and Over.
    /// </summary>
    static Func<Node> Cards(Func<Node[]> cards) =>
        () => new Node { Children = [new Backdrop(), new Column(66) { Gravity = Gravity.Middle, Children = cards() }] };

    /// <summary>
    /// Runs prepare, marks the achievements complete, then builds the lobby. The lobby is returned
    /// at once; half a second later it switches to the store panel, and only when that selection
    /// calls back does then run, with the shop panel it finds in the lobby.
    /// </summary>
    static Func<Node> Store(Action<ShopPanel> then, Action? prepare = null) =>
        () =>
        {
            prepare?.Invoke();
            PlayerAchievementStore.MarkAllComplete();
            var lobby = World.Add(new LobbyController(LobbyFeatures.Create()));
            lobby.Schedule(
                .5,
                () => lobby.SelectPanelByName(LobbyPanelName.Store, () => then(lobby.Find<ShopPanel>()!))
            );
            return lobby;
        };

    /// <summary>
    /// Wraps the pack in request data and then flow data, as the modal expects, and asks for a
    /// close action twice, one for each of its two callbacks. The 520 points are earned beforehand,
    /// so the three confirmation views differ only in their pack.
    /// </summary>
    static Func<Node> Confirmation(string purchase) =>
        Over(
            modals =>
                modals.ShowNew(
                    new PurchaseConfirmationModal(),
                    (modal, close) =>
                        modal.InitializePurchaseConfirmation(
                            new(new PurchaseFlowData(new PurchaseRequestData(Pack(purchase)))),
                            default,
                            null,
                            close(),
                            close(),
                            modals
                        )
                ),
            () => EarnVipPoints(520)
        );

    /// <summary>
    /// The quote takes its cost from the pack, while 2000 stays the same for each order. The two
    /// till views therefore differ only in which pack is bought.
    /// </summary>
    static Func<Node> Till(string purchase) =>
        Over(modals =>
        {
            var order = new TillOrder(new(new PurchaseRequestData(Pack(purchase))))
            {
                Quote = new(Pack(purchase).Cost, 2000, FreeTrial: false),
            };
            modals.ShowNew(new TillModal(), (till, close) => till.Initialize(order, close(), close()));
        });

    /// <summary>
    /// The order matters: prepare fills the stores, the screen joins the World with its top bar and
    /// modal host, the bar is moved to the modals layer, and only then does open put a modal on the
    /// host.
    /// </summary>
    static Func<Node> Over(Action<GameModals> open, Action? prepare = null) =>
        () =>
        {
            prepare?.Invoke();
            var modals = new GameModals();
            var screen = World.Add(new Node { Children = [new Backdrop(), new TopBarPro(), modals] });
            TopBarPro.PutOnModalsLayer();
            open(modals);
            return screen;
        };
}
