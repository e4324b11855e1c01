namespace Brindlex.Progression;

public sealed partial class WinStreakModal
{
    public WinStreakModal()
    {
        UIEventName = "win_streak_info";
        Animator = minimizer = new MinimizableModalContentAnimator(Overlay, Content);
        Overlay.AddComponent(new Shortcut(Key.Enter));
        Content.Children =
        [
            sparkles = new Rays(Rays.Amber) { Place = Centre(1100, 1100, y: 260) },
            sparkles.HiddenBy = new Box
            {
                Skin = Kit.Panel,
                Place = Centre(560, 912, y: -40),
                Children =
                [
                    ZText.Title(TranslationStore.GetTranslation("win_streak.title"), 44, Across(20, 56, 60)),
                    header = new WinStreakHeader { Place = Across(80, 110) },
                    ladder = new Column(spacing: 6) { Place = Fill(24, 204, 24, 154), Gravity = Gravity.End },
                    timer = new ClockWithInfoText { Place = BottomCentre(78, 0, 38) },
                    bottomInfo = new ZText("", 18, Kit.Lilac) { Place = AcrossBottom(18, 54, 32) },
                    closeButton = IconButton.Close(),
                ],
            },
        ];
    }
}
