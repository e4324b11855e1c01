/*
 * Builds the clue screen's node tree and works out the places that depend on the clue. The
 * constructor runs once and fills the fields that the rest of the class uses; ArrangeClue runs for
 * each clue, to make room for a photo or a lead-in, and AnswerPlace is asked once for each answer
 * button.
 */
namespace Brindlex.MatchViews;

public sealed partial class QuestionView
{
    const float AnswerHeight = 78,
        AnswerGap = 10;

    public QuestionView()
    {
        // Made before the children, since both the top bar's holder and the power-ups are given
        // it.
        MiniHardCurrencyBar = new() { Place = At(496, 14, 124, 52) };
        Children =
        [
            backdrop = new Backdrop { Glow = (330, 420), BeamStrength = .8f },
            warningGlow = new WarningGlow(),
            GivesWayToTopBar.Holding(roundHeader = new RoundHeader(), MiniHardCurrencyBar),
            new Box
            {
                Skin = Kit.Panel,
                Place = Spread(20, 124, 600, 346, 0, grow: .55f),
                Children =
                [
                    category = new CategoryPlate(widest: 380) { Place = At(24, -32, 200, 64) },
                    WagerSpot = new Node
                    {
                        Place = FromRight(24, -36, 156, 72),
                        Children = [wager = new QuestionWager()],
                    },
                    leadInText = new ZText("", 20, Kit.Lilac) { Wrap = false, Tags = false },
                    questionText = new ZText("", 35) { Tags = false },
                    new Row(10)
                    {
                        Place = AcrossBottom(-32, 64),
                        Gravity = Gravity.Middle,
                        Children = [collectible = new QuestionCollectible(), eventPoints = new QuestionEventPoints()],
                    },
                ],
            },
            Timer = new QuestionTimer { Place = Spread(14, 497, 606, 60, .62f) },
            answersContainer = new Node { Place = Spread(20, 558, 600, 342, .68f, grow: .12f) },
            passButton = new ZButton(Kit.Secondary, TranslationStore.GetTranslation("question.pass"), Glyph.Pass)
            {
                Place = BottomCentre(20, 180, 62),
                UIEventName = "pass",
                Active = false,
            },
            PowerUps = new PowerUps(MiniHardCurrencyBar)
            {
                Place = Spread(0, 926, 640, 108, .91f),
                NextStop = () => answers.Find(answer => answer.Usable),
            },
            photoClueHolder = new(() => new PhotoClue()) { Place = Spread(386, 188, 210, 226, .27f) },
        ];
        // Must follow the children: the wager and the lead-in are assigned while that list is
        // built.
        animator = AddComponent(new QuestionViewAnimator(wager, leadInText));
    }

    // Spread evenly from the top of their container to its bottom.
    static Place AnswerPlace(int index, int count)
    {
        // Fewer than four answers keep the spacing of four and leave the bottom rows empty. It
        // also keeps the divisor below from being zero.
        var rows = Math.Max(4, count);
        var along = index / (rows - 1f);
        // Four rows give 88 * 4 / 4 - 10 = 78, the full height; five give 60.4. Rows and gaps then
        // still add up to 342, the container's design height.
        var height = Math.Min(AnswerHeight, (AnswerHeight + AnswerGap) * 4 / rows - AnswerGap);
        // The share of the button above its anchor grows with the index: the first hangs from the
        // top edge (-78 to 0), the last of four stands on the bottom edge (0 to 78). A taller
        // container widens the gaps, not the buttons.
        return new((0, 1 - along), (1, 1 - along), (0, height * (along - 1)), (0, height * along));
    }

    void ArrangeClue(Question question)
    {
        // With a photo the text ends at 20 + 600 - 250 = 370, which is 16 short of the photo's
        // left edge at 386.
        var right = question.PhotoClue ? 250 : 28;
        leadInText.Align = questionText.Align = question.PhotoClue ? TextAlign.Left : TextAlign.Centre;
        leadInText.Place = new((0, 1), 1, (28, -80), (-right, -52));
        // The lead-in takes the strip from 52 to 80 below the panel's top, so the clue starts at
        // 82 when there is one.
        questionText.Place = Fill(28, question.LeadIn == "" ? 48 : 82, right, 42);
    }
}
