/*
 * Builds the fixed layout of the win-streak room: the streak number, the steps, the prize card and
 * a claim button. The streak text starts empty; SetUp fills it and OnOpen binds the buttons.
 */
namespace Brindlex.Events;

public sealed partial class WinStreakEventModal
{
    public WinStreakEventModal()
        : base(dockHeight: 118, studio: true)
    {
        Frame.Info.Active = false;
        streakLabel = Frame.OnSet.Add(
            new ZText("", 65, Kit.Ink, Face.Display) { Place = TopCentre(184, 84, 80), Wrap = false }
        );
        Body.Children =
        [
            ladder = new WinStreakEventTiers { Place = Fill(top: 548, bottom: 118) },
            // Seen in a wide window only, where the steps would otherwise end in mid-air.
            new Box { Skin = Kit.GoldRim, Place = Fill(left: Viewport.Width, top: 462, right: -8, bottom: 118) },
            rewardsContainer = new WinStreakEventPrize { Place = At(20, 562, 252, 192) },
        ];
        // Lies exactly where PlayButton does, so only one of them may be active; SetUp sees to
        // that.
        claimButton = Dock.Add(
            new ZButton(Kit.Premium, TranslationStore.GetTranslation("winstreak_event_modal.claim"))
            {
                Place = PlayButton.Place,
                Components = [new Shortcut(Key.Enter)],
            }
        );
    }
}
