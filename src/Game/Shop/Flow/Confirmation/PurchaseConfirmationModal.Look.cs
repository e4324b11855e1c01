/*
 * Builds the modal's node tree once and sizes the paper to what is shown. The constructor creates
 * the controls for both uses of the modal, many of them empty; an initializer fills those it
 * needs, switches rows and footers, and then calls Arrange. Arrange reads the Active flags, so it
 * must come after they are set.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

public sealed partial class PurchaseConfirmationModal
{
    static readonly Skin foot = new() { Fill = 0xF6DAB4, Radius = new(0, 0, 44, 44) };
    static readonly ChipStyle quantity = Amount.Bare with { Color = Kit.Ink };
    static readonly ChipStyle schedule = Amount.Bare with
    {
        Color = Kit.SoftInk,
        Font = Face.Body,
        Text = .64f,
        Gap = .22f,
    };

    /// <summary>
    /// The item description and the advertisement text both start at 344, since each mode fills
    /// only one of them. The bonus and drip rows start inactive because the advertisement mode
    /// never touches them. The icon animator sits on art, the node to which either mode adds its
    /// picture.
    /// </summary>
    public PurchaseConfirmationModal()
    {
        Overlay.Skin = Kit.DeepDim;
        Content.Children =
        [
            new Rays(Rays.Violet) { Place = Centre(1120, 1120, y: 180) },
            paper = new Box
            {
                Skin = Kit.Paper,
                Touchable = true,
                Children =
                [
                    window = new Box { Place = At(24, 24, 512, 240) },
                    art = new Node { Place = At(70, -96, 420, 350), Components = [iconAnimator = new()] },
                    bonusDisplay = new PurchaseBonusDisplay { Place = At(40, 40, 60, 88) },
                    itemName = new ZText("", 44, Kit.Ink, Face.Display) { Place = Across(282, 56, 20) },
                    itemDescription = new Amount(null, "") { Style = quantity, Place = TopCentre(344, 0, 72) },
                    removeAdsText = new ZText("", 23, Kit.SoftInk) { Place = Across(344, 72, 44) },
                    bonusText = new ZText("", 23, Kit.SoftInk) { Place = Across(428, 44, 24), Active = false },
                    dripRow = new Row(8)
                    {
                        Place = Across(428, 44, 20),
                        Gravity = Gravity.Middle,
                        Active = false,
                        Children =
                        [
                            dripBefore = new ZText("", 23, Kit.SoftInk) { Place = Centre(0, 44), Wrap = false },
                            dripAfter = new Chip(schedule, 36, ""),
                        ],
                    },
                    submitButton = new ZButton(Kit.Primary, GetTranslation("store.buy")),
                    footer = new Box
                    {
                        Skin = foot,
                        Children =
                        [
                            plainFooter = new ZText(GetTranslation("store.secure_payments"), 18, Kit.SoftInk),
                            vipFooter = new PurchaseVIPInfo(),
                        ],
                    },
                    closeButton = new IconButton(Glyph.Cross) { Name = "close", Place = At(516, -16, 56, 56) },
                ],
            },
        ];
    }

    void Arrange(ShopTint tint)
    {
        // An active row at 428 needs room, so it moves the button from 436 down to 496.
        var buttonTop = dripRow.Active || bonusText.Active ? 496 : 436;
        var footerHeight =
            vipFooter.Active ? 104
            : plainFooter.Active ? 72
            : 0;
        window.Skin = Kit.Treat with { Layers = new(tint.Beams(256, 110, 360), tint.Light(256, 110, 200)) };
        submitButton.Place = At(40, buttonTop, 480, 92);
        // Height 0 means that neither footer applies, and the empty box is hidden.
        footer.Active = footerHeight > 0;
        footer.Place = AcrossBottom(0, footerHeight);
        // The 122 covers the button's 92 and a gap of 30 above the footer. A drip pack with the
        // VIP footer gives 496 + 122 + 104 = 722; with no extra row and no footer it is 436 + 122
        // = 558.
        paper.Place = Centre(560, buttonTop + 122 + footerHeight, y: -90);
    }
}
