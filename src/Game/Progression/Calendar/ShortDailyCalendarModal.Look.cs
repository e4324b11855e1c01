/*
 * Builds the calendar's fixed layout: a sheet with banner, avatar, description, clock and one cell
 * for each of seven days. The constructor assigns the sheet, avatar, clock and cells while it
 * builds the tree, so that Initialize can later fill them with rewards and states. Nothing here
 * depends on the player's progress.
 */
using static Brindlex.Progression.ShortDailyCalendarHelper;

namespace Brindlex.Progression;

public sealed partial class ShortDailyCalendarModal
{
    /// <summary>
    /// Six small cells in rows of three, then a wide one for the last day. Index 4 is in column 1
    /// and row 1, so it sits at 22 + 196 = 218 across and 390 + 208 = 598 down. The last cell's
    /// width of 572 spans three columns: 2 * 196 + 180. Another number of days needs a new layout.
    /// </summary>
    const int Days = 7;

    static readonly Skin head = new()
    {
        Fill = new(0x4A2069, 0x67258A),
        Layers = new(new Layer(Kit.Glow(Backdrop.HouseGlow, .6f), 8, -100, 600, 600)),
    };
    static readonly Skin banner = Kit.ChosenTab with { Radius = 32 };

    public ShortDailyCalendarModal()
    {
        UIEventName = "short_daily_calendar";
        Overlay.Skin = Kit.DeepDim;
        Content.Children =
        [
            sheet = new Sheet(Centre(616, 1020, y: -38), head: 350)
            {
                Children =
                [
                    new Box
                    {
                        Skin = banner,
                        // Clear of the top bar, which stays above the calendar after a match.
                        Place = TopCentre(-6, 440, 84),
                        Children = [ZText.Title(GetCalendarTranslationString("title"), 52, Fill(16, 0, 16, 8))],
                    },
                    avatar = new AvatarWithBoardAndStamp
                    {
                        Place = TopCentre(126, 294, 108),
                        Offset = (-36, 0),
                        Scale = 1.3f,
                        TitleUnderPortrait = true,
                        Stamp = { Place = At(304, 20, 72, 72), Rotation = 0 },
                    },
                    new ZText(GetCalendarTranslationString("description"), 20) { Place = Across(270, 44, 16) },
                    clock = new CaptionClock(GetCalendarTranslationString("collect_in"))
                    {
                        Place = TopCentre(324, 0, 46),
                        Style = CaptionClock.Ringed,
                    },
                    .. cells = Make(
                        Days,
                        i =>
                            i == Days - 1
                                ? new ShortDailyCalendarCell(isFinale: true) { Place = At(22, 806, 572, 190) }
                                : new ShortDailyCalendarCell
                                {
                                    Place = At(22 + i % 3 * 196, 390 + i / 3 * 208, 180, 186),
                                }
                    ),
                ],
            },
        ];
        // The head belongs to the sheet, so it can be dressed only once the children above have
        // been built.
        sheet.Head.Skin = head;
        sheet.Head.Add(new Rays(((Color)0xB98AE0).Fade(.4f)) { Place = Centre(1040, 1040, y: -25) });
    }
}
