/*
 * Builds the wager screen for both the daily double and the final round, and adapts it to either.
 * The constructor creates one tree with the parts of both and wires the slider to it: a move
 * pulses the wager, and a price goes to ShowPrice. Arrange then sets titles, label and host by
 * final, and places the parts whose room depends on the shuffle button or on premium wagers. It
 * reads the state of both, so the slider must be initialized and the button switched before it
 * runs.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.MatchViews;

public sealed partial class WageringView
{
    /// <summary>
    /// Spans 48 to 78 from the panel's top, within the question counter's 46 to 86, so showing both
    /// would put one over the other.
    /// </summary>
    readonly ZText everybodyWagers;
    /// <summary>
    /// Built without a place of their own, which Arrange gives them.
    /// </summary>
    readonly Node finds,
        outcome;

    public WageringView(ICommonModalOwner modalOwner)
    {
        this.modalOwner = modalOwner;
        Active = false;
        // A square of 1280 from (-320, -400) has its middle at (320, 240), which is also the
        // middle of the 520 glow that starts at (60, -20).
        var rays = Spread(-320, -400, 1280, 1280, .3f);
        Children =
        [
            backdrop = new Backdrop
            {
                Floor = 938,
                Glow = (240, 360),
                BeamStrength = .5f,
            },
            dailyDoubleHeader = new Rays { Place = rays },
            finalBrindlexHeader = new Rays(Rays.Violet) { Place = rays },
            finalBrindlexTitleFrame = new Box
            {
                Skin = Kit.Glow(0xB98AFF, .6f),
                Place = Spread(60, -20, 520, 520, .3f),
            },
            dailyDoubleTitle = ZText.Title("", 66, Spread(0, 18, 640, 78, .15f), Kit.Gold),
            content = new Node
            {
                Children =
                [
                    host = new HostFigure { Place = Spread(214, 88, 212, 230, .45f) },
                    miniHardCurrencyBar = new() { Place = Spread(500, 112, 120, 52, .15f) },
                    panel = new Node
                    {
                        Place = Spread(20, 286, 600, 474, .45f),
                        Children =
                        [
                            border = new Node { Place = Inset(-6) },
                            new Box { Skin = Kit.Panel },
                            category = new CategoryPlate(widest: 340) { Place = At(20, -26, 200, 60) },
                            finds = new Row(10)
                            {
                                Gravity = Gravity.End,
                                Children =
                                [
                                    eventPoints = new QuestionEventPoints(),
                                    collectible = new QuestionCollectible(),
                                ],
                            },
                            shuffleButton = new ZButton(Kit.Secondary)
                            {
                                Name = "ShuffleCategory",
                                Place = At(384, -30, 176, 64),
                                UIEventName = "final_brindlex_shuffle",
                                Content =
                                [
                                    dice = new Picture("dice") { Place = LeftMiddle(20, 44, 44) },
                                    shuffleCost = new Price("gem", "") { Place = Centre(66, 38, 26) },
                                ],
                            },
                            rewardedAdButton = new RewardedAdButton("", Kit.Primary) { Place = At(540, -58, 56, 48) },
                            questionCounter = new Counter { Place = Across(46, 40) },
                            everybodyWagers = new ZText(GetTranslation("wager.everybody"), 18, Kit.Lilac)
                            {
                                Place = Across(48, 30, 20),
                            },
                            new ZText(GetTranslation("wager.yours"), 20, Kit.Lilac) { Place = Across(98, 28, 20) },
                            WagerSpot = new Node
                            {
                                Place = TopCentre(126, 560, 104),
                                Children = [wager = new QuestionWager(pill: false)],
                            },
                            slider = new WagerSlider
                            {
                                Place = Across(238, 114, 20),
                                Moved = () => wager.Pulse(1.06f, .14f),
                                Priced = ShowPrice,
                            },
                            outcome = new Box
                            {
                                Skin = Kit.Well,
                                Children =
                                [
                                    new ZText(GetTranslation("wager.right_answer_makes"), 20, Kit.Lilac)
                                    {
                                        // The score on the right takes a margin of 26 and a width
                                        // of 150, 176 together, so 180 keeps the words clear of
                                        // it.
                                        Place = Fill(left: 26, right: 180),
                                        Align = TextAlign.Left,
                                    },
                                    potentialFinalScore = new GameWagerView(40, Kit.Cream)
                                    {
                                        Place = RightMiddle(26, 150, 56),
                                        Align = TextAlign.Right,
                                    },
                                ],
                            },
                        ],
                    },
                ],
            },
            submitButton = new ZButton(Kit.Primary, GetTranslation("wager.submit"))
            {
                Place = Spread(20, 776, 600, 88, .55f),
                UIEventName = "wager_submit",
                Components = [new Shortcut(Key.Enter)],
            },
            playersHolder = new Node { Place = AcrossBottom(0, 276) },
            finalTitle = ZText.Title("", 100, Spread(0, 0, 640, 114, .15f), Kit.Gold),
            dailyDoubleFTUEOverlay = new DailyDoubleFTUEOverlay(),
        ];
        // Comes after the tree, whose initializers assign panel; before that the field would still
        // be null.
        dailyDoubleHeader.HiddenBy = finalBrindlexHeader.HiddenBy = panel;
        // A scale of .66 brings the final title from size 100 to 66, the size of the daily
        // double's title.
        roundHeader = finalTitle.AddComponent(
            new RoundHeaderAnimator { OffsetVector = (0, -380), ReducedScale = .66f }
        );
    }

    void Arrange(string title)
    {
        dailyDoubleTitle.Text = title;
        finalTitle.Text = title;
        dailyDoubleTitle.Active = !final;
        // Stays off for a lone player even in the final round, as there are no other wagers.
        everybodyWagers.Active = final && Players.PlayersList.Count > 1;
        host.Mood = final ? HostMood.Happy : HostMood.Surprised;
        // The shuffle button fills 384 to 560 of the panel's width and reaches down to 34. The row
        // spans 358 to 578, so at -28 it would lie across the button, and at 76 it is clear.
        finds.Place = FromRight(22, shuffleButton.Active ? 76 : -28, 220, 64);
        // The slider's box ends at 238 + 114 = 352. With premium its note fills the foot of that
        // box, so the outcome starts at 366; without, it moves up to 336 into the unused strip and
        // can be 92 high instead of 84.
        outcome.Place = slider.Premium ? TopCentre(366, 424, 84) : TopCentre(336, 424, 92);
    }
}
