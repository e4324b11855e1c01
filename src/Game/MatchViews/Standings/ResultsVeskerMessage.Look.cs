/*
 * Builds the host's message as five top-level parts, all inactive at first. The speaker and desk
 * serve the pause between rounds; the verdict card, prompt and button bar serve the end of the
 * match. Texts and buttons that callers change are kept in fields and properties, while nodes that
 * only move are held in locals and passed to the animator. The parts are therefore positioned
 * here, filled through the setters and shown by the animator.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.MatchViews;

public sealed partial class ResultsVeskerMessage
{
    /// <summary>
    /// The outline is drawn on a 420 by 80 grid, the same size as the banner's place, so the two
    /// should change together. The top edge runs the full 420, and the foot only from 48 to 372,
    /// with curved lower corners.
    /// </summary>
    static readonly Skin amberBanner = new()
    {
        Fill = Kit.Amber,
        Lip = new(7, Kit.AmberLip),
        Outline = "M0 0H420L404 56C400 70 390 80 372 80H48C30 80 20 70 16 56Z",
        Grid = (420, 80),
    };

    public ResultsVeskerMessage()
    {
        // Assigned inside the Children expression and read again for the animator, so the tree has
        // to be built before the animator is.
        Node speaker,
            desk,
            verdict,
            counting,
            prompt,
            buttonBar,
            buttons;
        // Two figures with separate moods: the first stands with the speech bubble, the second
        // with the verdict card. ShowConsolation sets both, because ShowAfterRewards later reads
        // the first one's mood.
        HostFigure host,
            verdictHost;
        // SlideIn shrinks it to nothing and ShowRoundImageAndButtons brings it back, with the
        // round title and sparkles inside.
        Box banner;
        Particles sparkles;
        // The three verdict texts fill the same rectangle, so one has to be hidden before another
        // appears. The buttons node is inactive separately from the bar around it, which lets the
        // bar rise first and the buttons follow later.
        Children =
        [
            speaker = new Node
            {
                Active = false,
                Children =
                [
                    host = new HostFigure(HostMood.Happy) { Place = FromBottom(16, 214, 264, 286) },
                    bubble = new SpeechBubble("", BubbleTail.Left, at: .55f, textSize: 23)
                    {
                        Place = FromBottom(274, 330, 346, 164),
                        Label = { Align = TextAlign.Left },
                    },
                ],
            },
            desk = new Box
            {
                Skin = Kit.Panel,
                Place = BottomCentre(20, 600, 248),
                Active = false,
                Children =
                [
                    banner = new Box
                    {
                        Skin = amberBanner,
                        Place = TopCentre(0, 420, 80),
                        Pivot = (.5f, 1),
                        Children =
                        [
                            roundTitle = new ZText("", 38, Kit.Ink, Face.Display)
                            {
                                Place = Across(0, 70, 30),
                                Shadow = new(0, 2, 0, Kit.White.Fade(.5f)),
                            },
                            sparkles = new Particles(Sparks.Burst),
                        ],
                    },
                    NextRoundButton = new ZButton(Kit.Primary, GetTranslation("results.next_round"))
                    {
                        Place = At(24, 118, 552, 104),
                        UIEventName = "next_round",
                        Components = [new Shortcut(Key.Enter)],
                    },
                ],
            },
            verdict = new Node
            {
                Place = BottomCentre(36, 560, 178),
                Active = false,
                Children =
                [
                    verdictHost = new HostFigure { Place = TopCentre(-300, 320, 347) },
                    new Box { Skin = Kit.Speech },
                    new HostPaws { Place = TopCentre(-24, 256, 79) },
                    counting = new ZText(GetTranslation("results.counting"), 26, Kit.SoftInk)
                    {
                        Place = Fill(28, 58, 28, 16),
                        Active = false,
                    },
                    congratulationsText = new ZText("", 38, Kit.Ink, Face.Display)
                    {
                        Place = Fill(28, 58, 28, 16),
                        Active = false,
                    },
                    consolationText = new ZText("", 26, Kit.Ink) { Place = Fill(28, 58, 28, 16), Active = false },
                ],
            },
            prompt = new Node
            {
                Place = BottomCentre(512, 600, 96),
                Active = false,
                Children = [ChallengePrompt = new ChallengePrompt()],
            },
            buttonBar = new Box
            {
                Skin = Kit.TabBar,
                Place = AcrossBottom(0, 222),
                Active = false,
                Children =
                [
                    buttons = new Node
                    {
                        Active = false,
                        Children =
                        [
                            ReturnToLobbyButton = new ZButton(Kit.Secondary, GetTranslation("results.home"))
                            {
                                Place = At(24, 52, 196, 108),
                                UIEventName = "return_to_lobby",
                            },
                            ReplayButton = MainButton("results.play_again", "replay"),
                            NextChallengeButton = MainButton("results.next_challenge", "next_challenge"),
                            CreateChallengeButton = MainButton("results.create_challenge", "create_challenge"),
                            Share = new ShareButtonInstantiator { Place = FromRight(20, -88, 92, 68) },
                            socialCollectionIcon = new Token { Place = At(224, 26, 60, 60), Active = false },
                        ],
                    },
                ],
            },
        ];
        // The badge hangs on a button made within Children, so it can only be added after that.
        nextChallengesQueued = NextChallengeButton.Add(new Badge { Place = FromRight(-4, -12, 36, 36) });
        // The properties are required, so a part added to the animator must be supplied here as
        // well. The bubble and the next-round button are shared with this class: it sets their
        // text, action and active flag, while the animator moves them.
        Animator = AddComponent(
            new ResultsVeskerMessageAnimator
            {
                Speaker = speaker,
                Host = host,
                Bubble = bubble,
                Desk = desk,
                Banner = banner,
                Sparkles = sparkles,
                NextRoundButton = NextRoundButton,
                Verdict = verdict,
                VerdictHost = verdictHost,
                Counting = counting,
                Congratulations = congratulationsText,
                Consolation = consolationText,
                Prompt = prompt,
                ButtonBar = buttonBar,
                Buttons = buttons,
            }
        );
    }

    /// <summary>
    /// The three buttons made here share one rectangle and the Enter key, so only one should be
    /// active at a time; all start inactive. The rectangle begins at 236, which leaves a gap of 16
    /// after the home button, whose right edge is at 24 + 196 = 220.
    /// </summary>
    static ZButton MainButton(string key, string eventName) =>
        new(Kit.Primary, GetTranslation(key))
        {
            Place = At(236, 52, 380, 108),
            UIEventName = eventName,
            Active = false,
            Components = [new Shortcut(Key.Enter) { AfterPause = true }],
        };
}
