/*
 * Builds the spinner's whole screen in the constructor and fits its sign to the window's height.
 * The readonly fields are assigned in the middle of the tree, where their nodes are created, so
 * the rest of the class can rely on them from then on. Several buttons are laid on the same spot
 * here; UpdatePlayButtons decides which of them is seen. Prices, prizes and the title's text are
 * left to Initialize, and the buttons' actions to OnOpen.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Progression;

public sealed partial class SpinnerModal
{
    // The wheel's lights run in every frame, so the rays behind it stand still.
    static readonly Skin rays = new() { Layers = new(ShopTint.Plain.Beams(640, 640, 640)), Soft = true };
    /// <summary>
    /// `with` makes a changed copy, so the shared Ringed style keeps its own text size.
    /// </summary>
    static readonly ChipStyle clockWell = CaptionClock.Ringed with { Text = .56f };

    public SpinnerModal()
    {
        Cover = ModalCover.FullScreen;
        // These three places are shared by nodes that take turns. `wide` holds the two free-spin
        // buttons, `left` the next-spin text and the regular play and buy buttons, `right` the
        // premium play and buy buttons. A new node on one of them needs a condition in
        // UpdatePlayButtons that excludes its neighbours.
        var wide = AcrossBottom(110, 92, 20);
        var left = FromBottom(20, 20, 292, 78);
        var right = FromBottomRight(20, 20, 292, 78);
        var regularToken = ItemIcons.For(Item.REGULAR_SPINNER_TOKEN);
        var premiumToken = ItemIcons.For(Item.PREMIUM_SPINNER_TOKEN);
        // Ordered from back to front: the backdrop comes first, and the reward screen last, so
        // that it covers the wheel and the buttons.
        Content.Children =
        [
            new Backdrop
            {
                Touchable = true,
                Floor = 822,
                Glow = (586, 460),
            },
            new Node
            {
                Place = Spread(0, 266, 640, 640, down: .7f),
                Children =
                [
                    new Box { Skin = rays, Place = Centre(1280, 1280) },
                    new Picture("spinner/wheel-stand") { Place = At(80, 534, 480, 120) },
                    wheel = new SpinnerWheel(),
                    new Picture("shop/coins-2") { Place = At(-2, 542, 138, 110) },
                    new Picture("shop/gems-5") { Place = At(504, 546, 132, 106) },
                    title = new Sign { Place = TopCentre(-86, 380, 92), Pivot = (.5f, 0) },
                    promotion = new ArtView { Place = TopCentre(-92, 480, 104), Pivot = (.5f, 0) },
                ],
            },
            backButton = new IconButton(Glyph.Back) { Place = At(20, 104, 56, 56) },
            buttons = new Node
            {
                Place = Spread(0, 0, 640, Viewport.LeastHeight, down: .85f),
                Children =
                [
                    freePlayButton = new ZButton(Kit.Primary, GetTranslation("spinner.modal_free_spin"))
                    {
                        Place = wide,
                        Components = [new Shortcut(Key.Enter)],
                    },
                    freePlayByGameButton = new GoldZButton { Place = wide, Components = [new Shortcut(Key.Enter)] },
                    clock = new CaptionClock(GetTranslation("spinner.modal_free_spin_clock_info"))
                    {
                        Place = BottomCentre(124, 64, 64),
                        Style = clockWell,
                    },
                    nextSpinText = new Box
                    {
                        Skin = Kit.Well,
                        Place = left,
                        Children = [new ZText(GetTranslation("spinner.next_spin"), 18)],
                    },
                    playRegularButton = new ZButton(Kit.Accent, GetTranslation("spinner.spin"))
                    {
                        Place = left,
                        TextSize = 23,
                    },
                    buyRegularButton = new ZButton(Kit.Accent, GetTranslation("spinner.get_tokens"), regularToken)
                    {
                        Name = "BuyRegular",
                        Place = left,
                        TextSize = 23,
                    },
                    playPremiumButton = new ZButton(Kit.Premium, GetTranslation("spinner.premium"))
                    {
                        Place = right,
                        TextSize = 23,
                    },
                    buyPremiumButton = new ZButton(Kit.Premium, GetTranslation("spinner.get_tokens"), premiumToken)
                    {
                        Name = "BuyPremium",
                        Place = right,
                        TextSize = 23,
                    },
                ],
            },
            rewardScreen = new SpinnerRewardScreen(),
        ];
        clock.Info.TextSize = 23;
    }

    /// <summary>
    /// Sets the scale for the first time, without waiting for the window to change. At the least
    /// height the scale is 1, at 1.2 times that height it is 1.2, and from 1.3 times on it stays at
    /// 1.3. Sign and promotion picture get the same scale because either may be the one on show.
    /// </summary>
    protected override void Activated() => Resized();

    // The wheel is as wide as the canvas already: in a tall window the sign above it grows.
    protected override void Resized() => title.Scale = promotion.Scale = Math.Min(1.3f, Height / Viewport.LeastHeight);
}
