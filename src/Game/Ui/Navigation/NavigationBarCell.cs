/*
 * Shows one tab in one of two looks, the plain picture or the raised plate, with a notification
 * bubble over both. Whether the plate is active is the only record of the choice, so the picture
 * and the bubble's offset must change along with it.
 */
namespace Brindlex.Ui;

/// <summary>One tab of a <see cref="NavigationBar"/>: its picture, and a rose plate with its name while it is chosen.</summary>
public sealed class NavigationBarCell : ZButton
{
    readonly Box plate;
    readonly Picture unselectedIcon;
    readonly NotificationBubble notification;

    public NavigationBarCell(string name, string icon, string selectedIcon)
    {
        Name = name;
        Flex = 1;
        Place = Centre(160, 110);
        Children =
        [
            unselectedIcon = new Picture(icon) { Place = Centre(66, 66) },
            plate = new Box
            {
                Skin = Kit.ChosenTab,
                Place = TopCentre(-18, 148, 120),
                Active = false,
                Children =
                [
                    new Picture(selectedIcon) { Place = TopCentre(6, 72, 72) },
                    new ZText(name, 20) { Place = Across(78, 28, 6), Wrap = false },
                ],
            },
            notification = new NotificationBubble { Place = Centre(36, 36, 40, 34), MaxNotifications = 10 },
        ];
    }

    public bool Selected
    {
        get => plate.Active;
        set
        {
            // The bar sets this on each of its cells at every selection. Without the early return,
            // choosing the current tab again would replay the plate's entrance.
            if (value == Selected)
                return;
            plate.Active = value;
            unselectedIcon.Active = !value;
            // The bubble moves by (28, 36) to suit the larger plate, and back to zero with the
            // small picture.
            notification.Offset = value ? (28, 36) : Vec2.Zero;
            if (value)
                plate.Appear();
        }
    }

    public void SetNotification(NotificationStatus status) => notification.SetNotification(status);

    public void SetNotification(string text) => notification.SetNotification(text);

    public void HideNotification() => notification.HideNotification();
}
