/*
 * Builds the modal's node tree and fits its frame to the content. The constructor assigns the
 * fields that the rest of the class later fills with text, binds to actions and switches on or
 * off, so many texts start out empty. Subjects stand in a grid of four columns, and the number of
 * its rows decides where the lower blocks begin. Arrange then measures those blocks and sets the
 * frame's height, so it has to run after any of them was shown or hidden.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

public sealed partial class ZDBankModal
{
    /// <summary>
    /// Enter also serves the claim button and the info overlay. UpdateTierInfo therefore enables
    /// this shortcut, which sits on the close button, only while there is nothing to claim and no
    /// upgrade is running; otherwise the key meant for claiming could close the modal.
    /// </summary>
    readonly Shortcut closeKey = new(Key.Enter);
    /// <summary>
    /// Holds the blocks beneath the grid. The claim button and the hint are both 88 high and
    /// UpdateTierInfo shows one or the other, so swapping them leaves the column's height as it
    /// was.
    /// </summary>
    readonly Column lowerBlocks;

    public ZDBankModal()
    {
        // The number of keys sets the number of subject buttons for the modal's lifetime. It also
        // sets the top of the lower blocks and the number named in the overlay's text.
        var all = CollectibleStore.AllKeys();
        var tint = ShopTint.Plain;
        Overlay.Skin = Kit.DeepDim;
        // The field keeps the animator's own type, because Initialize must still tell it which
        // node to minimize to.
        Animator = minimizer = new MinimizableModalContentAnimator(Overlay, Content);
        // Grid places come from the index: subject 5 is in column 5 % 4 = 1 and row 5 / 4 = 1, so
        // it stands at 18 + 149 = 167 and 422 + 88 = 510. Adding 3 before dividing rounds the rows
        // up: 9 subjects take (9 + 3) / 4 = 3 rows, and the lower blocks start at 428 + 3 * 88 =
        // 692.
        Content.Children =
        [
            frame = new Box
            {
                Skin = Kit.Frame with
                {
                    Fill = new(0x5E2E86, 0x3D1B59),
                    Layers = new(tint.Beams(146, 236, 210), tint.Light(146, 236, 170)),
                },
                Touchable = true,
                Children =
                [
                    new Sign
                    {
                        // The negative top lets the sign stick out above the frame.
                        Place = TopCentre(-42, 440, 123),
                        Children =
                        [
                            tierText = ZText.Title("", 42, Across(18, 46, 30)),
                            tierZDText = new ZText("", 20) { Place = Across(63, 26, 30) },
                        ],
                    },
                    xButton = new IconButton(Glyph.Cross)
                    {
                        Name = "close",
                        Place = At(562, -16, 56, 56),
                        Components = [closeKey],
                    },
                    pot = new Picture("shop/coins-2") { Place = At(-2, 104, 298, 248) },
                    bank = new VIPZDBankModalBank { Place = At(292, 94, 314, 276) },
                    new ZText(GetTranslation("zd_bank_info.your_finds"), 30, Kit.Gold, Face.Display)
                    {
                        Place = At(20, 376, 360, 40),
                        Align = TextAlign.Left,
                        Shadow = Kit.TextDrop,
                    },
                    findsText = new ZText("", 20) { Place = FromRight(20, 376, 232, 40), Align = TextAlign.Right },
                    .. subjects = Make(
                        all.Count,
                        i => new ZDBankModalSubject(CollectibleStore.Get(all[i])!)
                        {
                            Place = At(18 + i % 4 * 149, 422 + i / 4 * 88, 141, 78),
                        }
                    ),
                    lowerBlocks = new Column(10)
                    {
                        Place = Across(428 + (all.Count + 3) / 4 * 88, 0, 18),
                        FitContent = true,
                        Children =
                        [
                            nextTierInfo = new ZDBankModalNextTierInfo { Place = Across(0, 96) },
                            masteryInfo = new ZDBankModalMasteryInfo { Place = Across(0, 60) },
                            claimButton = new ZButton(Kit.Primary, icon: "pot")
                            {
                                Place = Across(0, 88),
                                Components = [new Shortcut(Key.Enter)],
                            },
                            hint = new Node
                            {
                                Place = Across(0, 88),
                                Children =
                                [
                                    new Node
                                    {
                                        // The clipped window ends at -8 + 128 = 120, which keeps
                                        // the figure from reaching the speech bubble at 130.
                                        Place = At(-8, -10, 128, 108),
                                        Clips = true,
                                        Children =
                                        [
                                            new HostFigure(HostMood.Happy) { Place = HostFigure.Standing(4, 0, 120) },
                                        ],
                                    },
                                    new SpeechBubble(
                                        GetTranslation("zd_bank_info.explanation"),
                                        BubbleTail.Left,
                                        .42f,
                                        18
                                    )
                                    {
                                        Place = At(130, 4, 458, 82),
                                    },
                                ],
                            },
                        ],
                    },
                ],
            },
            infoOverlay = new Pressable
            {
                Components = [new Shortcut(Key.Enter, Key.Escape)],
                Name = "InfoOverlay",
                Skin = Kit.Dim,
                Bleed = true,
                Children =
                [
                    new HostBox(164, HostMood.Happy)
                    {
                        // Ignoring touches leaves a tap on the box to the overlay around it, so
                        // that tapping the text dismisses the overlay too.
                        Place = Centre(592, 164, y: 192),
                        IgnoresTouches = true,
                        Children =
                        [
                            new ZText(GetTranslation("zd_bank_info.overlay", all.Count), 23, Kit.Ink)
                            {
                                Place = Across(40, 72, 32),
                            },
                            new ZText(GetTranslation("modal.tap_to_dismiss"), 18, Kit.RoseInk)
                            {
                                Place = Across(118, 30, 32),
                            },
                        ],
                    },
                ],
            },
        ];
    }

    /// <summary>Absent blocks close up, from below.</summary>
    void Arrange()
    {
        // The column has to be laid out first, or its height below would still be that of the
        // blocks shown before.
        lowerBlocks.LayOutNow();
        // The rows are counted as in the constructor. With 8 subjects the blocks start at 428 +
        // 176 = 604 and the frame is 626 plus their height, which leaves 22 beneath them.
        var height = 450 + (subjects.Length + 3) / 4 * 88 + lowerBlocks.Height;
        // The position follows the height: 900 gives a y of 62, and 1000 gives 12.
        frame.Place = Centre(624, height, y: 512 - height / 2);
    }
}
