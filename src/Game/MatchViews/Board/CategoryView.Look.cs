/*
 * Builds the view's tree of nodes and lays it out for the height at hand. The constructor fills
 * the readonly fields that the other parts of the class use, then passes several of those nodes to
 * the animator. Resized shares the spare height between the cells and the floor with the players,
 * and ends with RefreshHelpers, which places the helpers through HelperPlace. The layout depends
 * on just two things, Height and hasHelpers, so a change in either has to lead to Resized.
 */
namespace Brindlex.MatchViews;

public sealed partial class CategoryView
{
    const float MostCellGrowth = 24,
        HelpersRoom = 170;

    static readonly Skin desk = Kit.Frame with { Radius = 22, Shadow = Kit.SmallShadow };

    readonly Node board,
        floor;
    readonly SubscriptionFlag subscriptionFlag;
    readonly MiniHardCurrencyBar gems;
    bool hasHelpers;

    public CategoryView(ICommonModalOwner modalOwner)
    {
        this.modalOwner = modalOwner;
        // The view starts out of sight, and Show turns it on.
        Active = false;
        Node shuffleFade;
        // Made ahead of the tree because two owners share it: the counter carries it as a
        // component, and the board's animator drives it.
        var counterAnimator = new QuestionCounterAnimator();
        // The order matters. ShuffleFade darkens what stands before it, the floor, the helpers and
        // the top buttons, while the board, the round header and the counter come after it and
        // stay bright. A helper in flight is lifted out of this order.
        Children =
        [
            backdrop = new Backdrop(),
            floor = new Node
            {
                Children =
                [
                    host = new HostFigure { Place = HostFigure.Standing(30, 8, 136) },
                    new Box
                    {
                        Skin = desk,
                        Place = At(40, 150, 118, 74),
                        Children = [new Picture("star") { Place = Centre(40, 40, y: 4) }],
                    },
                    inGameQuestMiniView = new InGameQuestMiniView { Place = At(486, 22, 134, 84), Active = false },
                    Players = new Players { Place = TopCentre(0, 640, 248) },
                ],
            },
            .. powerups = [
                categoryShuffler = new CategoryShuffler(),
                premiumShuffler = new PremiumShuffler(),
                dailyDoubleFinder = new DailyDoubleFinder(),
            ],
            GivesWayToTopBar.Holding(
                quitButton = new IconButton(Glyph.Back) { Place = At(16, 14, 56, 56), UIEventName = "quit" },
                privacyAndTOSButton = new IconButton(Glyph.Info)
                {
                    Place = At(16, 14, 56, 56),
                    UIEventName = "privacy_and_tos",
                    Active = false,
                },
                gems = new MiniHardCurrencyBar { Place = At(522, 10, 132, 52), Scale = .72f },
                subscriptionFlag = new SubscriptionFlag { Place = FromRight(8, 62, 0, 26), Align = TextAlign.Right }
            ),
            shuffleFade = new Box(Kit.Night) { Bleed = true, Alpha = 0 },
            board = new Node
            {
                Children =
                [
                    themedBorderContainer = new Node(),
                    scenery = new StageArt
                    {
                        Place = Inset(9),
                        Radius = 22,
                        Studio = false,
                        Curtains = false,
                        Tint = 0x6E5C86,
                        Active = false,
                    },
                    categories = new BoardGrid { Place = Fill(15, 16, 15, 14) },
                    roundTitle = ZText.Title("", 80, Across(130, 100, 24), Kit.Gold),
                ],
            },
            GivesWayToTopBar.Holding(
                roundHeader = new RoundHeader(),
                questionCounter = new Counter { Place = TopCentre(54, 360, 40), Components = [counterAnimator] }
            ),
        ];
        // Has to follow Children, since the animator takes nodes that are created there.
        Components =
        [
            animator = new CategoryViewAnimator
            {
                RoundHeader = roundHeader,
                RoundTitle = roundTitle,
                Scenery = scenery,
                ShuffleFade = shuffleFade,
                Players = Players,
                QuestionCounterAnimator = counterAnimator,
                Categories = categories.AddComponent(new CategoriesAnimator(categories)),
            },
            new RandomLoopingAnimator(GleamAnOpenClue)
            {
                InitialDelay = 3,
                AnimationLength = .55f,
                LoopSeconds = (.6f, 2),
            },
        ];
        categoryShuffler.InfoButton.Initialize(modalOwner);
    }

    /// <summary>
    /// A Height below Viewport.LeastHeight counts as no extra, so the layout never shrinks under
    /// its least measures.
    /// </summary>
    float ExtraHeight => Math.Max(0, Height - Viewport.LeastHeight);

    /// <summary>Once a helper has been offered its room stays, so that the board does not jump.</summary>
    float SpareHeight => ExtraHeight + (hasHelpers ? 0 : HelpersRoom);

    /// <summary>Spare height first makes the cells higher, and what is left goes around the players.</summary>
    float CellGrowth => MathF.Floor(Math.Min(SpareHeight / CategoryCell.Rows, MostCellGrowth)) * CategoryCell.Rows;

    protected override void Activated() => Resized();

    protected override void Resized()
    {
        // At the least height without helpers, 170 is spare: the cells grow by 24 * 3 = 72, and
        // the floor starts at 654 + 72 + 98 * .6, rounded to 785. Once helpers have been offered
        // nothing is spare there, and it starts at 654. With helpers and 50 extra, 50 / 3 is cut
        // to 16, so the growth is 48 and each row gains whole units.
        var floorTop = MathF.Round(654 + CellGrowth + (SpareHeight - CellGrowth) * (hasHelpers ? .4f : .6f));
        board.Place = TopCentre(146, 628, 502 + CellGrowth);
        // Uses the same 248 as the height of the Players inside the floor, so the two should
        // change together.
        floor.Place = Across(floorTop, 248);
        backdrop.Floor = floorTop + 84 - ExtraHeight;
        // The glow's height is scaled by LeastHeight / Height, which is 1 at the least height and
        // smaller on a taller view.
        backdrop.Glow = ((floorTop + 60) * Viewport.LeastHeight / Height, 380);
        RefreshHelpers();
    }

    /// <summary>
    /// Anchors 0, 1 and 2 start at 20, 224 and 428: each button is 192 wide, with 12 between them.
    /// With 100 extra height the cells take 72, and the remaining 28 * .15 lifts the row from 78 to
    /// 82.
    /// </summary>
    Place HelperPlace(int anchor) =>
        FromBottom(20 + anchor * 204, MathF.Round(78 + (ExtraHeight - CellGrowth) * .15f), 192, 84);
}
