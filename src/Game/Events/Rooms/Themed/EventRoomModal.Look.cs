/*
 * Builds the room's body and bet ribbon, and switches between two arrangements. With the overlay
 * visible, the bet and track share the screen with the tabs; without it, the tabs grow to fill the
 * body above a lower dock.
 */
namespace Brindlex.Events;

public sealed partial class EventRoomModal
{
    const float DockWithoutBet = 118;
    const float TabsBelowTrack = 539;
    const float RibbonRoom = 92;

    // Cream, as some events' pictures are as red as the kit's ribbon.
    static readonly ChipStyle ribbon = Ui.Tag.Ribbon with
    {
        Skin = Ui.Tag.Ribbon.Skin! with { Fill = Kit.CreamFill },
        Color = Kit.Ink,
    };

    public EventRoomModal()
    {
        Body.Children =
        [
            progression = new EventProgression { Place = TopCentre(RoomFrame.BodyTop, 600, 128) },
            leaderboards = new EventRoomLeaderboards(),
        ];
        themedBetRibbon = Betting.Add(
            new Tag("")
            {
                Style = ribbon,
                Place = At(20, 17, 44, 44),
                Align = TextAlign.Left,
            }
        );
    }

    void ShowRibbon(bool shown)
    {
        themedBetRibbon.Active = shown;
        themedBetRibbon.Icon = ActiveEvent.Icon();
        // Reserves space in the betting area for as long as the ribbon is shown, and gives it back
        // otherwise.
        Betting.RibbonRoom = shown ? RibbonRoom : 0;
    }

    void ToggleVisibleOverlay(bool visible)
    {
        var dock = visible ? DockWithBet : DockWithoutBet;
        Betting.Active = progression.Active = visible;
        Dock.Place = AcrossBottom(0, dock);
        // The bottom margin stays 2 above the dock: without the bet that is 118 + 2 = 120.
        leaderboards.Place = Fill(top: visible ? TabsBelowTrack : RoomFrame.BodyTop, bottom: dock + 2);
    }
}
