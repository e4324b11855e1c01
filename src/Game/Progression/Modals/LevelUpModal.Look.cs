/*
 * Builds the level-up screen once, in the constructor: rays, glow, confetti, title, level badge
 * and a box with the rewards and buttons. Nodes that OnOpen fills are kept in readonly fields,
 * with amounts and texts left empty until then. The animator is created last, because it takes
 * nodes from the finished tree.
 */
namespace Brindlex.Progression;

public sealed partial class LevelUpModal
{
    static readonly Skin glow = Kit.Glow(0xFF8CC0, .8f),
        dim = new() { Fill = ((Color)0x14061F).Fade(.92f) };

    public LevelUpModal()
    {
        Overlay.Skin = dim;
        // Local, not fields, since after construction only the animator works with them.
        Node title,
            rewards;
        Rays rays;
        Confetti confetti;
        HostBox box;
        Content.Children =
        [
            rays = new Rays(((Color)0xFF4F9A).Fade(.75f)) { Place = Centre(1200, 1200, y: 252) },
            new Box { Skin = glow, Place = Centre(660, 660, y: 252) },
            confetti = new Confetti { Place = Fill(bottom: 400), Active = false },
            title = ZText.Title(
                TranslationStore.GetTranslation("level_up.title"),
                76,
                Centre(600, 92, y: 424),
                Kit.Gold
            ),
            level = new LevelBadge { Place = Centre(232, 232, y: 248) },
            box = new HostBox(440, HostMood.Happy)
            {
                Place = Centre(580, 440, y: -304),
                Children =
                [
                    new Box
                    {
                        // The gem on winnings lasts until OnOpen sets the icon of the item really
                        // won; OnOpen also switches furtherCoins off when there are none.
                        Skin = Kit.Treat,
                        Place = At(36, 56, 508, 112),
                        Children =
                        [
                            rewards = new Row(spacing: 40)
                            {
                                Gravity = Gravity.Middle,
                                Children =
                                [
                                    winnings = new Amount("gem", "") { Place = Centre(80, 80) },
                                    furtherCoins = new Amount("coin", "") { Place = Centre(80, 80) },
                                ],
                            },
                        ],
                    },
                    nextLevelText = new ZText("", 23, Kit.Ink) { Place = At(28, 174, 524, 140) },
                    share = new ShareButtonInstantiator { Place = At(36, 320, 96, 92) },
                    actionButton = NoticeBox.MainButton("continue", At(148, 320, 396, 92)),
                ],
            },
        ];
        // Set after the tree is built, because the rays are created before the box exists.
        rays.HiddenBy = box;
        levelUpAnimator = AddComponent(new LevelUpModalAnimator(title, level, confetti, rewards, box));
    }
}
