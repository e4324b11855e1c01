/*
 * Builds the fixed look of the modal once, on a board of 640 x 1136, and keeps in fields the parts
 * that change later. Nearly everything is placed by coordinates on that board, so moving one part
 * means checking its neighbours. ShowFooter then chooses between the two contents of the footer.
 */
namespace Brindlex.Progression;

public sealed partial class WinStreakModal
{
    /// <summary>
    /// The distance from one rung to the next, top to top. The column wants the gap between rows,
    /// so the row height is subtracted, and the rungs stay 66 apart whatever that height is.
    /// </summary>
    const float RungStep = 66;

    public WinStreakModal()
    {
        UIEventName = "win_streak_info";
        // One object under two references: Animator for the modal itself, and minimizer for
        // reaching it as its own type.
        Animator = minimizer = new MinimizableModalContentAnimator(Overlay, Content);
        Overlay.Skin = Kit.DeepDim;
        Overlay.AddComponent(new Shortcut(Key.Enter));
        // Made ahead of the tree because it is used twice, as a child and as what hides the rays.
        var panel = new Box { Skin = Kit.Panel, Place = Fill(20, 196, 20, 34) };
        // The ladder ends at 262 + 652 = 914, which leaves 20 above the footer at 934. The tube
        // beside it runs from 266 to 910, so a change to the ladder's height or place should be
        // matched there.
        Content.Add(
            new Node
            {
                Place = Centre(640, 1136),
                Children =
                [
                    new Rays(((Color)0xFF4A4E).Fade(.5f)) { Place = TopCentre(-410, 1120, 1120), HiddenBy = panel },
                    new Box { Skin = Kit.Glow(0xFFA23C, .8f), Place = TopCentre(-130, 520, 520) },
                    panel,
                    ladder = new Column(spacing: RungStep - WinStreakTier.RowHeight)
                    {
                        Place = At(112, 262, 484, 652),
                        Gravity = Gravity.End,
                    },
                    tube = new WinStreakTube { Place = At(52, 266, 36, 644) },
                    header = new WinStreakHeader(size: 1) { Place = TopCentre(14, 160, 176) },
                    new Sign(TranslationStore.GetTranslation("win_streak.title"), SignStyle.Room(0xC4340B, 0x8A1E0C))
                    {
                        Place = TopCentre(162, 360, 88),
                    },
                    sparkles = new Node
                    {
                        Children =
                        [
                            new Sparkle { Place = At(182, 70, 28, 28) },
                            new Sparkle { Place = At(435, 47, 22, 22) },
                            new Sparkle(Kit.Gold) { Place = At(460, 114, 16, 16) },
                        ],
                    },
                    new Box
                    {
                        Skin = Kit.Well with { Radius = 28 },
                        Place = At(40, 934, 560, 148),
                        Children =
                        [
                            new Node
                            {
                                // Begins 4 above the well and ends level with its bottom, at 148.
                                // The figure is 162 high in a window of 152, so its lowest 10 are
                                // cut off.
                                Place = At(4, -4, 150, 152),
                                Clips = true,
                                Children = [new HostFigure(HostMood.Happy) { Place = Across(0, 162) }],
                            },
                            timer = new CaptionClock
                            {
                                Place = Anchored((0, 1), 36, 36, x: 350, y: -34),
                                Style = CaptionClock.Ringed,
                            },
                            bottomInfo = new ZText("", 18, Kit.Lilac) { Place = At(160, 60, 380, 76) },
                            invitation = new ZText(
                                TranslationStore.GetTranslation("lobby.winstreak_modal.invitation"),
                                20,
                                Kit.Lilac
                            )
                            {
                                Place = At(160, 20, 380, 108),
                            },
                        ],
                    },
                    shareButton = new ShareButtonInstantiator { Place = At(40, 172, 72, 64) },
                    closeButton = IconButton.Close(),
                ],
            }
        );
        closeButton.Place = At(572, 176, 56, 56);
        // After a match the ladder cannot be dismissed, and Escape would leave the results.
        closeButton.AddComponent(new Shortcut(Key.Escape));
    }

    /// <summary>
    /// The invitation and bottomInfo cover the same ground, at 20 to 128 and 60 to 136 in the well,
    /// so only one may be active. The timer goes with bottomInfo. The constructor hides none of
    /// them, so this has to be called before the footer is seen.
    /// </summary>
    void ShowFooter(bool withTimer)
    {
        timer.Active = bottomInfo.Active = withTimer;
        invitation.Active = !withTimer;
    }
}
