/*
 * Builds the panel's fixed layout: the avatar card in its showcase, the heading, the filter button
 * and the scrolling grid. The button has no text until Initialize sets it, and the grid has no
 * titles until InstantiateAllTitlesAndRows adds them.
 */
namespace Brindlex.Social;

public sealed partial class RewardsPanel
{
    /// <summary>
    /// The grid's cells of 288 x 92 match the size of AchievementTitleButton, and its column count
    /// is the constant by which Show tells left from right.
    /// </summary>
    public RewardsPanel()
        : base(LobbyPanelName.Rewards) =>
        PanelContent.Children = [
            new Showcase(0xFF7CC8)
            {
                Place = At(20, 104, 600, 280),
                Children =
                [
                    avatarWithScoreboard = new AvatarWithScoreboard
                    {
                        Place = At(161, 78, 294, 108),
                        Scale = 1.4f,
                        TitleUnderPortrait = true,
                    },
                ],
            },
            new ZText(TranslationStore.GetTranslation("rewards_panel.titles"), 42, Kit.Gold, Face.Display)
            {
                Place = At(24, 402, 260, 56),
                Align = TextAlign.Left,
            },
            filterButton = new ZButton(Kit.Secondary, "", Glyph.Filter)
            {
                Name = "filter",
                Place = At(388, 402, 220, 56),
            },
            titlesArea = new ScrollArea(
                titleContainer = new Grid(288, 92, 14, ACHIEVEMENTS_PER_ROW)
                {
                    FitContent = true,
                    Padding = new(0, 14, 8, 24),
                }
            )
            {
                Place = Fill(top: 464, right: 4, bottom: 110),
                Thumb = Kit.ScrollThumb,
            },
        ];
}
