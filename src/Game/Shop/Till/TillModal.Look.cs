/*
 * Builds the fixed scene of the till: a host behind a counter, a receipt, a credit panel and two
 * buttons. The constructor runs once and keeps the parts that change, such as receipt, creditBar
 * and payButton, in fields; the credit texts start empty and the pay button without a label. It
 * also defines how the modal comes in and goes out.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

public sealed partial class TillModal
{
    /// <summary>
    /// The counter's top edge measured from the bottom. Title, rays, host, panel and edge are all
    /// placed from it, so changing it moves them together, while the parts on the counter keep
    /// their distance from its top.
    /// </summary>
    const float CounterHeight = 786;

    static readonly Skin counterEdge = new()
    {
        Fill = new(0xFFEB96, 0xF0982A),
        Lip = new(6, 0x8A4508),
        Shadow = Kit.Shadow(8, 18, .4f),
    };

    public TillModal()
    {
        Components = [new TopBarBehind()];
        // On the way in, the content is fully visible after .12 seconds but goes on sliding until
        // .28, so most of the movement is seen. Going out takes .16 and moves only 60 instead of
        // 240.
        Animator = new StateMachineModalContentAnimator(
            new Animator
            {
                ["PopIn"] = new Clip(.28f)
                    .Fade(Overlay, 0, 1)
                    .Fade(Content, 0, 1, end: .12f)
                    .Shift(Content, (0, -240), 0, Ease.OutCubic),
                ["Hide"] = new Clip(.16f)
                    .Fade(Overlay, 1, 0)
                    .Fade(Content, 1, 0)
                    .Shift(Content, 0, (0, -60), Ease.InQuad),
            }
        );
        // Put together once, when the modal is constructed, from the three credit amounts.
        var terms = GetTranslation(
            "till.terms",
            TextFormatter.Iap(StartingCredit),
            TextFormatter.Iap(DailyCredit),
            TextFormatter.Iap(MostCredit)
        );
        // The order is the layering, from back to front. The host's lower end is at 786 - 42 =
        // 744, so the panel and its edge, listed after him, cover his lowest 42. His paws are a
        // separate node on the counter, so they lie over the edge. The receipt's window starts at
        // 158, inside the dark slot that runs from 148 to 170, and clips whatever is outside it,
        // so paper can seem to come out of the slot. The Enter fallback is on cancel, not on pay.
        Content.Children =
        [
            new Backdrop { Glow = (280, 380) },
            new Rays { Place = BottomCentre(CounterHeight - 560, 1240, 1240) },
            ZText.Title(GetTranslation("till.title"), 58, AcrossBottom(CounterHeight + 266, 64), Kit.Gold),
            host = new HostFigure { Place = FromBottom(60, CounterHeight - 42, 270, 292) },
            new Box
            {
                Skin = Kit.Panel with { Radius = 0 },
                Place = AcrossBottom(-40, CounterHeight + 40),
                Bleed = true,
            },
            new Box
            {
                Skin = counterEdge,
                Place = AcrossBottom(CounterHeight - 32, 32),
                Bleed = true,
            },
            new Node
            {
                Place = AcrossBottom(0, CounterHeight),
                Children =
                [
                    new HostPaws { Place = At(88, -16, 214, 66) },
                    till = new Picture("shop/till") { Place = At(346, -212, 268, 224) },
                    new ZText(GetTranslation("till.no_real_money"), 38, Kit.MintLight, Face.Display)
                    {
                        Place = Across(54, 44),
                    },
                    new ZText(GetTranslation("till.play_money"), 20) { Place = Across(100, 30, 40) },
                    new Box(Kit.Night, 11) { Place = At(34, 148, 572, 22) },
                    new Node
                    {
                        Place = At(50, 158, 540, 360),
                        Clips = true,
                        Children = [receipt = new TillReceipt()],
                    },
                    new Box
                    {
                        Skin = Kit.Well,
                        Place = At(50, 532, 540, 110),
                        Children =
                        [
                            creditTitle = new ZText("", 18) { Place = At(22, 12, 280, 28), Align = TextAlign.Left },
                            creditAmount = new ZText("", 18, Kit.Gold)
                            {
                                Place = FromRight(22, 12, 220, 28),
                                Align = TextAlign.Right,
                            },
                            creditBar = new Bar(Bar.Mint)
                            {
                                Place = Across(44, 22, 22),
                                Children = [priceMark = new Box(Kit.Cream, 3)],
                            },
                            new ZText(terms, 18, Kit.Lilac)
                            {
                                Place = Across(74, 26, 22),
                                Align = TextAlign.Left,
                                Wrap = false,
                            },
                        ],
                    },
                    cancelButton = new ZButton(Kit.Secondary, GetTranslation("cancel"))
                    {
                        Place = At(50, 664, 196, 92),
                        ButtonSound = "buttonBack",
                        Components = [new Shortcut(Key.Enter) { Fallback = true }],
                    },
                    payButton = new ZButton(Kit.Primary) { Name = "Pay", Place = At(262, 664, 328, 92) },
                ],
            },
        ];
    }
}
