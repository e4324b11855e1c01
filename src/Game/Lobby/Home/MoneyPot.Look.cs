/*
 * Builds the pot and switches its look. The constructor makes one button holding the parts for
 * both states, and ShowLook decides whether it shows the filling bar with the time left or the
 * ready text. ShowIcon sets how many coins lie in the pot, and Hop draws the eye to a pot that is
 * ready.
 */
namespace Brindlex.Lobby;

public sealed partial class MoneyPot
{
    static readonly ButtonStyle filling = Kit.Tile(0x6A398F, 0x4A2569, 0x2A0E3E);
    static readonly ButtonStyle full = Kit.Tile(0xFFDC78, 0xFFAE2B, Kit.AmberLip) with { Shine = .6f };

    // The heap in the pot: one more coin for each size of the icon.
    readonly Picture[] coins;
    /// <summary>
    /// Starts disabled, so Enter does not claim until the shortcut is switched on.
    /// </summary>
    readonly Shortcut claimKey = new(Key.Enter) { Enabled = false };

    public MoneyPot()
    {
        // The coins are spread into the icon's children and kept in the array by the same
        // expression, so ShowIcon switches the very pictures on screen.
        Children =
        [
            ClaimButton = new ZButton(filling)
            {
                Name = "ClaimPot",
                Components = [claimKey],
                Content =
                [
                    IconUiRect = new Node
                    {
                        Place = At(8, -2, 116, 108),
                        Children =
                        [
                            .. coins = [Coin(20, -4, 44), Coin(56, -8, 44), Coin(38, -22, 48)],
                            new Picture("pot") { Place = At(10, 8, 96, 96) },
                        ],
                    },
                    amountText = new ZText("", 36, font: Face.Display)
                    {
                        Place = At(132, 11, 240, 42),
                        Align = TextAlign.Left,
                    },
                    slider = new Bar(Bar.Amber) { Place = new((0, 1), 1, (132, -82), (-152, -58)) },
                    timeRemainingText = new ZText("", 20)
                    {
                        Place = FromRight(18, 56, 120, 28),
                        Align = TextAlign.Left,
                        Wrap = false,
                    },
                    readyText = new ZText("", 20, Kit.Ink)
                    {
                        Place = At(132, 54, 296, 30),
                        Align = TextAlign.Left,
                        Wrap = false,
                    },
                ],
            },
            ArrowSpot = new Node { Place = At(151, 2, 20, 20), IgnoresTouches = true },
            bankInfoButton = IconButton.Info(FromRight(12, 8, 40, 40)),
        ];
        bankInfoButton.Name = "BankInfo";
        bankNotification = bankInfoButton.Add(new NotificationBubble { Place = FromRight(-18, -20, 32, 32) });
        // Must come after the children are made, since it sets the button, the texts and the bar.
        ShowLook(waiting: true);
    }

    static Picture Coin(float left, float top, float size) => new("coin") { Place = At(left, top, size, size) };

    /// <summary>
    /// The bar and the time are shown exactly when the ready text is not. Hop reads the ready
    /// text's Active as the sign of a full pot, so the three must change together.
    /// </summary>
    void ShowLook(bool waiting)
    {
        (ClaimButton.Style, amountText.Color) = waiting ? (filling, Kit.Amber) : (full, Kit.Ink);
        slider.Active = waiting;
        timeRemainingText.Active = waiting;
        readyText.Active = !waiting;
    }

    void ShowIcon(IconType type)
    {
        // Uses the number behind the icon type as a count: 2 shows the first two coins and hides
        // the third, and 0 hides all three. Values above 3 show no more than the three there are.
        for (var i = 0; i < coins.Length; i++)
            coins[i].Active = i < (int)type;
    }

    void Hop()
    {
        // A pot that is still filling stays still.
        if (!readyText.Active)
            return;
        // The icon rises by 14 over .16 seconds and comes back, moved by its offset so that its
        // place is left alone.
        IconUiRect.Animate(0, 14, .16f, up => IconUiRect.Offset = (0, up), Ease.OutQuad).PingPong(2).Idle();
        ClaimButton.Gleam().Idle();
    }
}
