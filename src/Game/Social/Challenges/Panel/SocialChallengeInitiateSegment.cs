/*
 * Shows the host in a boxing ring with a title, a play button and an info button. HasFriends
 * switches the whole segment between inviting a challenge and saying that there is nobody to
 * challenge. Initialize connects the two buttons to the owner's actions. Whenever the segment is
 * activated, it starts a repeating jab of the two gloves.
 */
namespace Brindlex.Social;

/// <summary>The host in the ring, 600 x 212, with the button that picks an opponent, or the word that there is none to pick.</summary>
public sealed class SocialChallengeInitiateSegment : Box
{
    const float SecondsBetweenJabs = 4;

    readonly HostFigure host;
    readonly Node leftGlove,
        rightGlove;
    readonly ZText title;
    readonly ZButton playButton,
        infoButton;

    public SocialChallengeInitiateSegment()
    {
        Skin = Kit.Frame;
        Children =
        [
            new Node
            {
                // The ring picture is 200 high and the ropes reach down to 210, so the 196 high
                // node has to clip them.
                Place = At(8, 8, 584, 196),
                Clips = true,
                ClipRadius = 32,
                Children =
                [
                    new Picture("people/ring") { Place = At(0, 0, 584, 200) },
                    host = new HostFigure(HostMood.Happy) { Place = HostFigure.Standing(346, 4, 176) },
                    new Picture("people/ring-ropes") { Place = At(284, 130, 300, 80) },
                    leftGlove = new Picture("glove") { Place = At(292, 46, 72, 72), Rotation = -24 },
                    rightGlove = new Picture("glove")
                    {
                        Place = At(504, 46, 72, 72),
                        Rotation = 24,
                        Scale = (-1, 1),
                    },
                ],
            },
            title = ZText.Title("", 40, At(30, 18, 180, 88)),
            playButton = new ZButton(Kit.Primary, TranslationStore.GetTranslation("challenge_mode.play"))
            {
                Place = At(26, 114, 190, 80),
            },
            infoButton = IconButton.Info(At(228, 130, 48, 48)),
        ];
        title.Align = TextAlign.Left;
        title.LineHeight = 1;
        // The title is created empty, and this runs the setter once so that text, mood and buttons
        // agree before anybody calls Initialize.
        HasFriends = true;
    }

    /// <summary>
    /// Title, mood and buttons change together here. Without friends both buttons disappear, so the
    /// play action cannot be reached from this segment.
    /// </summary>
    public bool HasFriends
    {
        set
        {
            title.Text = TranslationStore.GetTranslation(
                value ? "challenge_mode.challenge_a_friend" : "challenge_mode.no_friends"
            );
            host.Mood = value ? HostMood.Happy : HostMood.Thinking;
            playButton.Active = infoButton.Active = value;
        }
    }

    public void Initialize(Action playButtonAction, Action infoButtonAction)
    {
        infoButton.SetAction(infoButtonAction);
        // Delegates run in the order they are added, so the click is logged after the play action
        // has run; an exception in that action would skip the log.
        playButton.SetAction(playButtonAction + (() => BrindlexLogger.ChallengeCreateButtonClick("challenge_tab")));
    }

    protected override void Activated() => Repeat(SecondsBetweenJabs, Jab);

    /// <summary>
    /// The x shifts are mirrored, so both gloves move inwards, and the right one waits .2 seconds
    /// so that they strike one after the other.
    /// </summary>
    void Jab()
    {
        leftGlove.ShiftTo((14, 12), .12f, Ease.OutQuad).PingPong(1);
        rightGlove.ShiftTo((-14, 12), .12f, Ease.OutQuad).PingPong(1).After(.2f);
    }
}
