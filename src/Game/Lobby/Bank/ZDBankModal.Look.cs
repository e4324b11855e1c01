/*
 * Lays out the bank modal: the current tier on top, a grid with one tile per collectible, the next
 * tier's bonus, and a bottom strip. The constructor only creates the nodes and keeps those that
 * change; UpdateTierInfo fills them when the modal opens.
 */
namespace Brindlex.Lobby;

public sealed partial class ZDBankModal
{
    /// <summary>
    /// Enter also presses the claim button, so UpdateTierInfo enables this shortcut only while that
    /// button is hidden.
    /// </summary>
    readonly Shortcut closeKey = new(Key.Enter);

    public ZDBankModal()
    {
        // One object under two names: the field keeps its own type, so that Initialize can later
        // tell it which node to minimize to.
        Animator = minimizer = new MinimizableModalContentAnimator(Overlay, Content);
        var all = CollectibleStore.AllKeys();
        // The tiles stand in rows of four, 140 apart: number 5 is in column 1 and row 1, at 20 +
        // 140 = 160 and 182 + 140 = 322. A fourth row ends at 734, just above the next tier's box
        // at 746, so more than 16 subjects would run into it. The claim button covers the same
        // strip as the bar and the pot's text, which is why they are shown in turn.
        Content.Children =
        [
            new Box
            {
                Skin = Kit.Frame,
                Place = Centre(592, 960, y: -40),
                Touchable = true,
                Children =
                [
                    new Picture("pot") { Place = At(20, -28, 132, 132) },
                    tierText = ZText.Title("", 40, At(146, 20, 340, 50), Kit.Gold),
                    tierZDText = new ZText("", 20, Kit.Cream) { Place = At(146, 70, 340, 28) },
                    xButton = IconButton.Close(),
                    new ZText(TranslationStore.GetTranslation("zd_bank_info.explanation"), 20)
                    {
                        Place = Across(112, 60, 28),
                    },
                    .. subjects = Make(
                        all.Count,
                        i => new ZDBankModalSubject(CollectibleStore.Get(all[i])!)
                        {
                            Place = At(20 + i % 4 * 140, 182 + i / 4 * 140, 132, 132),
                        }
                    ),
                    nextTierInfo = new Box
                    {
                        Skin = Kit.Well,
                        Place = Across(746, 84, 20),
                        Children =
                        [
                            new Picture("coin") { Place = LeftMiddle(16, 56, 56) },
                            nextTierText = new ZText("", 26, Kit.Amber, Face.Display)
                            {
                                Place = At(88, 8, 450, 36),
                                Align = TextAlign.Left,
                            },
                            nextTierBonusText = new ZText("", 18, Kit.Lilac)
                            {
                                Place = At(88, 44, 450, 28),
                                Align = TextAlign.Left,
                            },
                        ],
                    },
                    progress = new Bar(Bar.Mint) { Place = Across(848, 28, 32) },
                    potText = new ZText("", 20) { Place = Across(886, 44, 24) },
                    claimButton = new ZButton(Kit.Primary, TranslationStore.GetTranslation("zd_bank_modal.upgrade"))
                    {
                        Place = Across(846, 84, 40),
                        Components = [new Shortcut(Key.Enter)],
                    },
                ],
            },
        ];
        // Has to follow the tree, in which xButton is assigned.
        xButton.AddComponent(closeKey);
    }
}
