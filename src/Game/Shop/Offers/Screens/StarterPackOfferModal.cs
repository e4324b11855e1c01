/*
 * Presents a single offer on a fixed stage of 640 by 1136, with its card below the gift. The
 * constructor builds the stage, Initialize stores the actions and puts the offer's card in place,
 * and OnOpen binds the close button and starts the animations. Initialize must run before the
 * modal opens or updates, since both read the offer. Update then watches for the offer's end and
 * runs the timeout action.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>The first offer that a player gets, under an open gift.</summary>
public sealed class StarterPackOfferModal : Modal
{
    readonly Sign sign;
    readonly Node gift,
        cardPlace;
    readonly ZButton closeButton;
    PlayerOffer offer = null!;
    Action? onDismiss;
    IModalCloseAction? onTimeout;
    IModalCloseAction closeAction = null!;

    public StarterPackOfferModal()
    {
        Components = [new TopBarBehind()];
        Overlay.Skin = Kit.DeepDim;
        Content.Children =
        [
            new Node
            {
                // The close button stays outside this centred stage, so it keeps to the top of the
                // content on taller screens.
                Place = Centre(640, 1136),
                Children =
                [
                    new Rays { Place = TopCentre(-260, 1280, 1280) },
                    new Box { Skin = Kit.Glow(0xFF8CC0, .75f), Place = TopCentre(40, 680, 680) },
                    new Confetti(),
                    gift = new Picture("shop/gift") { Place = At(80, 220, 480, 400) },
                    sign = new Sign(GetTranslation("starter_pack.title")) { Place = TopCentre(86, 560, 112) },
                    cardPlace = new Node { Place = TopCentre(640, 600, 464) },
                ],
            },
            closeButton = new IconButton(Glyph.Cross) { Name = "close", Place = At(568, 16, 56, 56) },
        ];
    }

    public void Initialize(
        PlayerOffer starterPack,
        Action<OfferChoice> buyAction,
        Action? dismissed,
        IModalCloseAction timeoutAction,
        IModalCloseAction close
    )
    {
        offer = starterPack;
        onDismiss = dismissed;
        onTimeout = timeoutAction;
        closeAction = close;
        // Takes away the card of an earlier call, so that only one is shown.
        cardPlace.DestroyChildren();
        // The card takes its height from its place, and logs a click after the buy action has run.
        cardPlace.Add(
            SpecialShopDisplay.ForOffer(offer, buyAction + BrindlexLogger.OfferModalButtonClickChoice, cardPlace.Height)
        );
    }

    public override void OnOpen()
    {
        Bind(closeButton, closeAction);
        sign.SwingDown();
        gift.Appear(.4f).After(.1f);
        foreach (var burst in cardPlace.FindAll<SavingsBurst>())
            burst.Slam().After(.3f);
        BrindlexLogger.OfferModalShown(offer.Offer!);
    }

    public override void OnDismiss()
    {
        onDismiss?.Invoke();
        BrindlexLogger.OfferModalDismiss(offer.Offer!);
    }

    protected override void Update()
    {
        if (onTimeout is not { } timeout || !offer.Expired)
            return;
        // Forgotten before it runs, as the offer stays expired and Update would otherwise run it
        // again.
        onTimeout = null;
        timeout.Invoke();
    }
}
