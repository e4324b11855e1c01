/*
 * Shows a scrolling column of offer cards under a swinging sign. Initialize must come first, as it
 * stores the actions and the source of offers that OnOpen and BuildCards use. BuildCards asks that
 * source anew each time, when the modal opens and again when Update finds an expired card, and
 * replaces the cards. When the source comes back empty it runs the timeout action instead, once.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>Presents offers outside the store, and closes when none is left.</summary>
public sealed class OfferModal : Modal
{
    const float SignTop = 84,
        LeastGap = 40;

    readonly Rays rays;
    readonly Sign sign;
    readonly ScrollArea scrollView;
    readonly Column cards;
    readonly ZButton closeButton;
    List<SpecialShopDisplay> displayedOffers = [];
    List<PlayerOffer> displayedOfferModels = [];
    Func<List<PlayerOffer>> getPlayerOffers = null!;
    Action<OfferChoice> buyAction = null!;
    Action? onDismiss;
    IModalCloseAction? onTimeout;
    IModalCloseAction closeAction = null!;

    public OfferModal()
    {
        Components = [new TopBarBehind()];
        Overlay.Skin = Kit.DeepDim;
        Content.Children =
        [
            rays = new Rays(),
            scrollView = new ScrollArea(cards = new Column(32) { Place = Across(0, 0), FitContent = true })
            {
                Place = Fill(top: 210),
            },
            sign = new Sign(),
            closeButton = new IconButton(Glyph.Cross) { Name = "close", Place = At(568, 16, 56, 56) },
        ];
    }

    /// <param name="offerOverride">The one offer to show, in place of the others.</param>
    public void Initialize(
        Action<OfferChoice> buy,
        Action? dismissed,
        IModalCloseAction timeoutAction,
        IModalCloseAction close,
        Func<List<PlayerOffer>> getOffers,
        PlayerOffer? offerOverride = null
    )
    {
        // The purchase runs first and the click is logged after it, as combined delegates run in
        // order.
        buyAction = buy + BrindlexLogger.OfferModalButtonClickChoice;
        onDismiss = dismissed;
        onTimeout = timeoutAction;
        closeAction = close;
        // Active is read at each call, so a single offer also leaves the list once it is over.
        getPlayerOffers = offerOverride == null ? getOffers : () => offerOverride.Active ? [offerOverride] : [];
    }

    public override void OnOpen()
    {
        Bind(closeButton, closeAction);
        // The bursts and the offers to log exist only after this call.
        BuildCards();
        sign.SwingDown();
        foreach (var burst in cards.FindAll<SavingsBurst>())
            burst.Slam().After(.3f);
        foreach (var offer in displayedOfferModels)
            BrindlexLogger.OfferModalShown(offer.Offer!);
    }

    public override void OnDismiss()
    {
        onDismiss?.Invoke();
        foreach (var offer in displayedOfferModels)
            BrindlexLogger.OfferModalDismiss(offer.Offer!);
    }

    protected override void Update()
    {
        // Without a timeout action left there is nothing to rebuild for, which also stops this
        // check after the timeout has run.
        if (onTimeout != null && displayedOffers.Exists(card => card.Expired))
            BuildCards();
    }

    protected override void Resized() => Arrange();

    void BuildCards()
    {
        // When this comes back empty, the models are gone but displayedOffers keeps the old cards,
        // so OnDismiss then logs no offers.
        displayedOfferModels = getPlayerOffers();
        if (displayedOfferModels.Count == 0)
        {
            // The last card stays, to fade with the screen.
            var timeout = onTimeout;
            // Cleared before the call, so that the expired card still on screen cannot set it off
            // again in the next Update.
            onTimeout = null;
            timeout?.Invoke();
            return;
        }

        // One offer gets a card 440 high, two get 440 and 370, and three or more get the usual
        // height.
        var count = displayedOfferModels.Count;
        displayedOffers =
        [
            .. displayedOfferModels.Select(
                (offer, i) =>
                    SpecialShopDisplay.ForOffer(
                        offer,
                        buyAction,
                        count > 2 ? SpecialShopDisplay.UsualHeight
                            : i == 0 ? 440
                            : 370
                    )
            ),
        ];
        sign.Text = GetTranslation(count == 1 ? "lto.title.one" : "lto.title");
        cards.DestroyChildren();
        cards.Children = displayedOffers;
        Arrange();
    }

    void Arrange()
    {
        // Cards that do not fill the view are moved down by two fifths of the room left. If cards
        // and spacing take 500 of 900, spare is 360, lower is 144 and the sign stands at 228. With
        // no room to spare lower is 0, and the column scrolls.
        var spare = scrollView.Height - displayedOffers.Sum(card => card.Height + cards.Spacing) - LeastGap;
        var lower = MathF.Round(Math.Max(0, spare * .4f));
        cards.Padding = new(0, LeastGap + lower, 0, 32);
        sign.Place = TopCentre(SignTop + lower, 480, 112);
        rays.Place = TopCentre(SignTop + lower - 594, 1280, 1280);
        scrollView.Scrolled = 0;
    }
}
