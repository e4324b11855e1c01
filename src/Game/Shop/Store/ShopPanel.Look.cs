/*
 * Builds the store's node tree and assigns the nodes that the rest of the class fills later. One
 * feature flag, read once here, decides where the VIP strip lives, and the list's padding, covered
 * edge and resting place for headings must all agree with that choice. The shelves start empty and
 * the ad button and closed notice start hidden, until Initialize and Refresh supply content.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

public sealed partial class ShopPanel
{
    const float AwningDepth = 52,
        TabBarHeight = 128;

    /// <summary>How far below the list's upper edge a heading comes to rest.</summary>
    readonly float headroom;

    /// <summary>With the feature "store_design_changes" the VIP strip scrolls with the list; without, it stays under the awning.</summary>
    public ShopPanel()
        : base(LobbyPanelName.Store)
    {
        var stripScrolls = Feature.Enabled(Feature.StoreDesignChanges);
        // With a scrolling strip the list starts at 100, partly under the awning, so a heading
        // must stop a whole awning's depth lower to be seen. Otherwise the list starts at 280,
        // below the fixed strip, and 8 is enough.
        headroom = stripScrolls ? AwningDepth : 8;
        topSection = new ShopTopSection(600);
        PanelContent.Children =
        [
            new Backdrop { Glow = (400, 420) },
            scrollView = new ScrollArea(
                list = new Column(10)
                {
                    Place = Across(0, 0),
                    FitContent = true,
                    Padding = new(0, stripScrolls ? AwningDepth : 0, 0, 140),
                    Children =
                    [
                        specialStoreCollection = new SpecialStoreCollection(),
                        shelves = new Column(32)
                        {
                            Place = Across(0, 0),
                            FitContent = true,
                            Padding = new(0, 28, 0, 10),
                        },
                        rewardedAdButton = new RewardedAdButton(GetTranslation("store.watch_for_coins"))
                        {
                            Place = Centre(600, 68),
                            Active = false,
                        },
                    ],
                }
            )
            {
                Place = Fill(top: stripScrolls ? 100 : 280),
                Covered = (stripScrolls ? AwningDepth : 0, TabBarHeight),
            },
            closedNotice = new HostBox(150, HostMood.Sorry, GetTranslation("store.closed")) { Active = false },
            new Picture("shop/awning", Fit.Stretch) { Place = Across(94, AwningDepth) },
        ];
        // The strip must be the first child to stand at the top of the column. The list's padding
        // puts it at 100 + 52 = 152, the same height at which the fixed one is placed.
        if (stripScrolls)
            list.Add(topSection).ToBack();
        else
            PanelContent.Add(topSection).Place = TopCentre(152, 600, 90);
    }
}
