/*
 * Builds the miniature clue that the other part of the class animates: the find, the price, the
 * timer, three answer keys and the token of the power-up. The constructor assigns each of these
 * nodes to its field while it lists the children, so the routines can reach them later.
 */
namespace Brindlex.MatchViews;

public sealed partial class PowerUpInfoModalAnimator
{
    public PowerUpInfoModalAnimator(PowerUpType type)
    {
        // Activated starts the demonstration later and looks up the kind of power-up from this
        // field.
        this.type = type;
        Skin = Kit.Treat;
        // The scene is only for looking at, and its answer keys are made unusable too.
        IgnoresTouches = true;
        // The key area of 568 by 264 comes to 284 by 132 at half scale, just as wide as the timer
        // above it. The bars in the keys are 260, 210 and 160 wide, like answers of different
        // length. A faint icon stays in the well when the token flies off.
        Children =
        [
            find = new Token("puzzle")
            {
                Place = At(172, 20, 52, 52),
                Children =
                [
                    gain = new Tag(TextFormatter.LeadingCount(type.CollectibleMultiplier(), false))
                    {
                        Style = Ui.Tag.Boost,
                        Place = At(46, 6, 52, 40),
                    },
                ],
            },
            questionPrice = new Price(null, "") { Place = FromRight(24, 20, 100, 52), Align = TextAlign.Right },
            shield = new Picture("shield") { Place = FromRight(6, 4, 48, 48) },
            timer = new Bar(Bar.Amber) { Place = At(172, 84, 284, 22) },
            // The real keys, at half their size.
            new Node
            {
                Place = At(172, 118, 568, 264),
                Pivot = (0, 1),
                Scale = .5f,
                Children =
                [
                    .. answers = Make(
                        3,
                        i => new AnswerKey
                        {
                            Place = Across(i * 88, 78),
                            Usable = false,
                            Content = [new Box(Kit.Ink.Fade(.3f), 9) { Place = Centre(260 - i * 50, 18) }],
                        }
                    ),
                ],
            },
            new Box
            {
                Skin = Kit.Well with { Radius = Corners.Oval },
                Place = LeftMiddle(34, 104, 104),
                Children = [new Picture(type.Icon()) { Place = Centre(72, 72), Alpha = .35f }],
            },
            token = new Token(type.Icon()) { Place = LeftMiddle(26, 120, 120) },
        ];
    }
}
