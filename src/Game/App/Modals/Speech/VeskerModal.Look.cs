/*
 * Builds the nodes of the hint once, in the constructor, and lays them out afresh for every hint.
 * The constructor fills the readonly fields that OnOpen and SetTapMessage later write to.
 * SetMessagePosition sizes the bubble by the texts as they stand, so the message and the tap line
 * must be set before it runs. Enter comes last, since its slide starts from the height that the
 * host has after being placed.
 */
namespace Brindlex.App;

public sealed partial class VeskerModal
{
    const float TextWidth = 528,
        LeastTextHeight = 84,
        TailRoom = 28;

    readonly SpeechBubble message;
    readonly HostFigure host;
    readonly HostPaws paws;
    readonly Node hostWindow;

    public VeskerModal()
    {
        Children =
        [
            mainButton = new ZButton
            {
                Name = "Anywhere",
                Animates = false,
                Bleed = true,
                Components = [new Shortcut(Key.Enter)],
                Children = [new Box { Skin = Kit.Dim }],
            },
            hostWindow = new Node { Clips = true, Children = [host = new HostFigure(HostMood.Happy)] },
            message = new SpeechBubble
            {
                Children =
                [
                    tapAnywhereText = new ZText("", 18, Kit.RoseInk) { Place = AcrossBottom(22, 30, 32) },
                    tapAnIconTextContainer = new Row(8)
                    {
                        Place = AcrossBottom(15, 44, 32),
                        Gravity = Gravity.Middle,
                        Children =
                        [
                            tapAnIconTextLeft = TapText(),
                            tapAnIconImage = new Picture { Place = Centre(40, 40) },
                            tapAnIconTextRight = TapText(),
                        ],
                    },
                    paws = new HostPaws { Place = TopCentre(-16, 168, 52) },
                ],
            },
            arrow = new FTUEArrow(),
        ];
        // The bubble owns this label; the modal only keeps hold of it, to set the message and to
        // measure it.
        messageText = message.Label;

        static ZText TapText() => new("", 18, Kit.RoseInk) { Place = Centre(100, 30), Wrap = false };
    }

    /// <summary>The host stands below the bubble, as tall as there is room, or looks over its edge where that room is taken.</summary>
    public void SetMessagePosition(string positionName)
    {
        var top = positionName switch
        {
            PositionFTUEFirstClueChosen => 724,
            PositionFTUEFirstTutorialCompletedNewLobby or PositionFTUEHelpPlayerWinFirstGame => 620,
            PositionFTUEMiniChallengeClueboard => 440,
            PositionFTUEMiniChallengeMatchmaking => 500,
            PositionFTUEMoneyPot => 440,
            PositionFTUEFirstPowerUp => 600,
            PositionFTUEPreGamePowerUpsTop => 250,
            PositionFTUEPreGamePowerUpsBottom => 690,
            _ => 420,
        };
        var peeks =
            positionName
            is PositionFTUEPreGamePowerUpsBottom
                or PositionFTUEMoneyPot
                or PositionFTUEFirstTutorialCompleted
                or PositionFTUEFirstPowerUp
                or PositionFTUEPreGamePowerUpsTop
                or PositionFTUEMiniChallengeMatchmaking;
        var textTop = peeks ? 38 : 14;
        // The measured height is rounded up and given 14 more, but never less than
        // LeastTextHeight: 90.3 becomes 91 + 14 = 105, while 40 ends at 84.
        var textHeight = Math.Max(LeastTextHeight, MathF.Ceiling(messageText.Measure(TextWidth).Y) + 14);
        // Reads the texts, not their Active flags, so SetTapMessage must empty the ones that are
        // not in use.
        var hasTapLine = tapAnywhereText.Text + tapAnIconTextLeft.Text + tapAnIconTextRight.Text != "";
        var height = textTop + textHeight + (hasTapLine ? 66 : 24);
        // The table counts from the top, the places from the bottom, so the distance is turned
        // round against the least viewport height.
        var bottom = Viewport.LeastHeight - top - height;
        message.SetTail(peeks ? BubbleTail.None : BubbleTail.Down, .28f);
        message.Place = FromBottom(24, bottom, 592, height);
        messageText.Place = At(32, textTop, TextWidth, textHeight);
        paws.Active = peeks;

        // A standing host fills the gap under the bubble, less TailRoom, at 480 wide to 520 high.
        // A bottom of 483 gives 455 * 480 / 520 = 420, the widest; at 255 or less it stays at 210.
        var width = peeks ? 210 : Math.Clamp(MathF.Round((bottom - TailRoom) * 480 / 520), 210, 420);
        host.Place = HostFigure.Standing(0, 0, width);
        // When peeking, the clipping window begins at the bubble's upper edge. When standing, its
        // centre shifts by a quarter of the change in width: 156 for a width of 276, 192 for 420.
        hostWindow.Place = peeks
            ? BottomCentre(bottom + height, width, 194)
            : FromBottom(156 - width / 2 + (width - 276) / 4, 0, width, host.Height);
    }

    protected override void Created() => arrow.Lift(SortingLayer.Modals, 10);

    void Enter()
    {
        // One hint can follow another on the same nodes, so tweens still running are stopped
        // before new ones start.
        foreach (var part in new Node[] { mainButton, host, message })
            part.CancelTweens();
        mainButton.FadeIn();
        host.SlideFrom((0, -host.Height), .36f, Ease.OutBack);
        message.Open();
        Audio.Play("showInfoBubble");
    }
}
