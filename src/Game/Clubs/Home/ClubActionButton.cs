/*
 * Draws a launcher as a window in its room's colour, with the given pictures inside, a labelled
 * sill below and a count badge in the corner. The badge starts hidden until ShowNotificationIcon
 * gets a count.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>A lit window of the clubhouse, which opens the room of its colour.</summary>
public sealed class ClubActionButton : ZButton
{
    static readonly Skin sill = Kit.Answer.SkinAt(52);

    readonly Badge notificationIcon;

    public ClubActionButton(ClubSubPanelName room, ClubRoomColours colours, params Node[] pictures)
    {
        // Set before the children, as the label's key is made from it: Goals gives
        // "clubs.home.goals".
        Name = $"{room}";
        Children =
        [
            new Box
            {
                Skin = new() { Fill = colours.Wall, Radius = Corners.Top(72) },
                Place = At(4, 4, 172, 146),
            },
            new Picture("clubs/window") { Place = At(0, 0, 180, 150) },
            .. pictures,
            new Box
            {
                Skin = sill,
                Place = At(-1, 138, 182, 52),
                Children =
                [
                    new ZText(GetTranslation("clubs.home." + Name.ToLowerInvariant()), 28, Kit.Ink, Face.Display)
                    {
                        Place = Fill(bottom: 6),
                    },
                ],
            },
            notificationIcon = new Badge { Place = At(138, 4, 36, 36), Active = false },
        ];
    }

    public void ShowNotificationIcon(int count)
    {
        // Zero hides the badge, and 1 or more shows the number itself.
        notificationIcon.Active = count >= 1;
        notificationIcon.Text = $"{count}";
    }
}
