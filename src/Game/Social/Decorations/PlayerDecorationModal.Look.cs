/*
 * Lays out the dressing room and prepares its tabs. The constructor places the mirror, the preview
 * and the bar, then hands the bar and the page area to the navigation controller. The panels
 * themselves are made later, when Initialize asks for them.
 */
namespace Brindlex.Social;

public sealed partial class PlayerDecorationModal
{
    static readonly Skin tabBar = Kit.Well with { Radius = 36 };
    static readonly Skin answeredCell = new() { Fill = Kit.Lilac.Fade(.22f), Radius = 20 };

    public PlayerDecorationModal()
    {
        Cover = ModalCover.FullScreen;
        // The bar and the page area are made ahead of the tree because both the tree and the
        // controller need the same two nodes.
        var tabs = new NavigationBar { Place = At(20, 414, 600, 92), Skin = tabBar };
        var pages = new Node { Place = Fill(top: 554) };
        Content.Children =
        [
            new Backdrop { Touchable = true, Glow = (240, 420) },
            new ZText(TranslationStore.GetTranslation("aesthetic_rewards.modal.title"), 42, Kit.Gold, Face.Display)
            {
                Place = At(28, 20, 400, 56),
                Align = TextAlign.Left,
            },
            closeButton = new IconButton(Glyph.Cross) { Name = "close", Place = FromRight(20, 20, 56, 56) },
            new Picture("people/mirror") { Place = At(20, 88, 600, 300) },
            new Box { Skin = answeredCell, Place = At(452, 190, 96, 100) },
            avatarWithBoardAndStamp = new AvatarWithBoardAndStamp
            {
                Place = At(125, 184, 294, 108),
                Scale = 1.14f,
                TitleUnderPortrait = true,
                Stamp = { Place = At(312, 20, 70, 70), Rotation = 0 },
            },
            new Picture("top-hat") { Place = At(484, 298, 68, 68) },
            new Picture("rose") { Place = At(414, 318, 56, 56), Rotation = -58 },
            tabs,
            panelInfoText = new ZText("", 18, Kit.Lilac) { Place = Across(518, 30, 20) },
            pages,
        ];
        // One page is declared for each type, in this order.
        string[] types = [ItemType.Frame, ItemType.Board, ItemType.Stamp, ItemType.Title];
        navigation = AddComponent(
            new NavigationPanelController<PlayerDecorationPanel>(tabs, pages, new([.. types.Select(Page)]))
        );
    }

    /// <summary>
    /// The panel is wrapped in a function, so it is not built here. It receives this modal to
    /// report changes back to it.
    /// </summary>
    TemplateDictionary<PlayerDecorationPanel>.Element Page(string itemType) =>
        new(itemType, () => new PlayerDecorationPanel(this, itemType));
}
