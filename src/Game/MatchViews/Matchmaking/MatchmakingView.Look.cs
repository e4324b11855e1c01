/*
 * Builds the node tree of the matchmaking screen and fits its row of seats. The constructor
 * assigns the readonly fields while it lists the children, so the view's other methods can count
 * on them. The win-streak chip, quest view and cancel button start inactive and wait for their
 * setup methods. FitSeats has to run after a seat is added, because the scale depends on the
 * number of seats.
 */
namespace Brindlex.MatchViews;

public sealed partial class MatchmakingView
{
    const float SeatGap = 64;

    /// <summary>
    /// Grid matches BurstOutline, whose points lie within 0 to 100 around the centre (50, 50).
    /// </summary>
    static readonly Skin burst = new()
    {
        Fill = Kit.Rose,
        Outline = BurstOutline(),
        Grid = (100, 100),
        Stroke = new(8, Kit.Rose, Out: 4),
        Shadow = new(0, 7, 0, Kit.RoseLip),
    };

    public MatchmakingView() =>
        Children = [
            themedBg = new Backdrop { Floor = 836, Glow = (420, 440) },
            winStreakLabel = new Chip(Ui.Tag.Dark with { Text = .39f }, 52, "", "fire")
            {
                Place = Spread(206, 24, 228, 52, .2f),
                Active = false,
            },
            matchmakingPlayerParent = new Row(SeatGap)
            {
                Place = Spread(0, 104, 640, 232, .2f),
                Gravity = Gravity.Middle,
            },
            versus = new Box
            {
                Skin = burst,
                Place = Spread(278, 346, 84, 84, .45f),
                Children =
                [
                    new ZText(TranslationStore.GetTranslation("matchmaking.versus"), 38, Kit.White, Face.Display)
                    {
                        Place = Inset(8),
                    },
                ],
            },
            currentPlayer = new MatchmakingPlayer(186)
            {
                Place = Spread(200, 456, MatchmakingPlayer.PlateWidth, 240, .45f),
            },
            inGameQuestView = new InGameQuestView { Place = Spread(20, 736, 600, 84, .7f), Active = false },
            host = new HostFigure(HostMood.Thinking) { Place = FromBottom(16, -4, 236, 256) },
            text = new SpeechBubble(
                TranslationStore.GetTranslation("matchmaking.searching_for_opponents"),
                BubbleTail.Left,
                .6f,
                23
            )
            {
                Place = FromBottom(250, 138, 370, 108),
                Label = { Align = TextAlign.Left },
            },
            cancelButton = new ZButton(Kit.Secondary, TranslationStore.GetTranslation("cancel"))
            {
                Place = FromBottom(380, 32, 240, 84),
                ButtonSound = "buttonBack",
                Active = false,
            },
        ];

    /// <summary>
    /// Walks 24 points in steps of 15 degrees, clockwise from the top, with tips at even points and
    /// notches at odd ones. Point 0 gives "50 0", point 1 "60.4 11.4" and point 6 "100 50".
    /// </summary>
    static string BurstOutline() =>
        "M"
        + string.Join(
            'L',
            Array.ConvertAll(
                Make(24, point => point),
                point =>
                {
                    var radius = point % 2 == 0 ? 50 : 40;
                    var (sin, cos) = float.SinCosPi(point / 12f);
                    // Invariant formatting keeps the decimal point; a culture with decimal commas
                    // would spoil the path.
                    return FormattableString.Invariant($"{50 + radius * sin:0.#} {50 - radius * cos:0.#}");
                }
            )
        )
        + "Z";

    /// <summary>
    /// Shrinks the row but never enlarges it. In a viewport 640 wide, two seats count as 2 * 304 =
    /// 608 and stay at scale 1, while three count as 912 and get about .7.
    /// </summary>
    void FitSeats() =>
        matchmakingPlayerParent.Scale = Math.Min(
            1,
            Viewport.Width / (matchmakingPlayerParent.Children.Count * (MatchmakingPlayer.PlateWidth + SeatGap))
        );
}
