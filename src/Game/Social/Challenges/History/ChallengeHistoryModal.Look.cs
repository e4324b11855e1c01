/*
 * Builds the modal's controls and animates the counts of wins. The constructor assigns the
 * readonly controls while it nests them, leaving them empty until OnOpen fills them. ShowWins then
 * calls CountUp once for each flap, which also gives the flap its skin.
 */
namespace Brindlex.Social;

public sealed partial class ChallengeHistoryModal
{
    /// <summary>
    /// The two stops lie so close together, at .499 and .501, that the colours meet in a sharp edge
    /// at the middle instead of blending.
    /// </summary>
    static readonly Skin corners = new() { Fill = new(105, new(.499f, 0xB01E60), new(.501f, 0x55308F)) };
    static readonly Skin leadingFlap = Kit.Premium.SkinAt(92) with { Radius = 22 };
    static readonly Skin trailingFlap = Kit.Answer.SkinAt(92) with { Radius = 22 };

    public ChallengeHistoryModal()
    {
        Overlay.Skin = Kit.DeepDim;
        Content.Children =
        [
            sheet = new Sheet(Fill(12, 40, 12, 20), head: 320)
            {
                Head =
                {
                    Skin = corners,
                    Children =
                    [
                        new Rays(((Color)0xFFB3D0).Fade(.3f)) { Place = Centre(800, 800, y: -30) },
                        titleText = ZText.Title("", 44, Across(22, 56, 58)),
                        playerAvatar = new AvatarView(showTitle: true)
                        {
                            Place = At(40, 126, 120, 120),
                            Title = { Place = TopCentre(112, 180, 44) },
                        },
                        opponentAvatar = new AvatarView(showTitle: true)
                        {
                            Place = FromRight(40, 126, 120, 120),
                            Title = { Place = TopCentre(112, 180, 44) },
                        },
                        wins = new Node
                        {
                            Children =
                            [
                                playerWins = Flap(208),
                                ZText.Title(":", 56, TopCentre(138, 40, 86)),
                                opponentWins = Flap(328),
                                new Tag(TranslationStore.GetTranslation("challenge_history.wins"))
                                {
                                    Place = TopCentre(252, 120, 36),
                                },
                            ],
                        },
                    ],
                },
                Children =
                [
                    new BulbRow { Place = Across(314, 12, 14) },
                    list = new ScrollList(spacing: 12)
                    {
                        Place = Fill(0, 338, 4, 20),
                        Rows = { Gravity = Gravity.Middle },
                    },
                ],
            },
        ];
        // Two players' names make up this title, so tags are turned off for it and it is held to
        // one line.
        titleText.Tags = false;
        titleText.Wrap = false;
    }

    /// <summary>
    /// The flaps stand at 208 and 328 and are 80 wide, so the first ends at 288 and leaves 40 for
    /// the colon between them. CountUp looks up the text inside, so a flap must keep its ZText.
    /// </summary>
    static Box Flap(float left) =>
        new()
        {
            Place = At(left, 138, 80, 92),
            Children = [new ZText("", 64, Kit.Ink, Face.Display) { Place = Inset(4), Wrap = false }],
        };

    static void CountUp(Box flap, int count, bool leads)
    {
        var number = flap.Find<ZText>()!;
        flap.Skin = leads ? leadingFlap : trailingFlap;
        // A count still running from an earlier opening would otherwise go on writing to the same
        // text.
        flap.CancelTweens();
        number.Text = "0";
        // Each win adds .12 to the duration, up to .8: 3 wins take .36, while 7 would take .84 and
        // are cut to .8. The cast drops fractions, so a number appears only once it has been
        // reached in full.
        flap.Animate(0, count, Math.Min(.8f, count * .12f), shown => number.Text = $"{(int)shown}").After(.3f);
    }
}
