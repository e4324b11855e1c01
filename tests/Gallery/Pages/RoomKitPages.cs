/*
 * Shows the room kit's controls with fixed sample data, one view for each kind of layout. Register
 * stores method groups, so each opening builds fresh nodes. Room adds its scene to the world
 * itself, then fills the list and starts the entrance animations; the other views only return a
 * tree for the caller to use. Row supplies the sample leaderboard rows for both Room and Lists,
 * and Fanned the small heaps for Sheet.
 */
namespace Brindlex.Gallery;

sealed class RoomKitPages : IGalleryArea
{
    public void Register(Dictionary<string, Func<Node>> views)
    {
        views["kit-room"] = Room;
        views["kit-sheet"] = Sheet;
        views["kit-show-box"] = ShowBox;
        views["kit-lists"] = Lists;
    }

    static Node Room()
    {
        var frame = new RoomFrame("jazz", "Jazz Week", SignStyle.Room(0x3446C4, 0x1F2A86));
        frame.Clock.Caption = "Ends in";
        frame.Clock.Text = "2d 14h";
        var tabs = new ToggleBar("Main", "World", "Green Room") { Place = Across(RoomFrame.BodyTop + 8, 56, 20) };
        tabs.Badge(2).Active = true;
        // The bottom margin of 124 is the dock's 118 plus 6, so change them together or the list
        // will run under the dock.
        var list = new ScrollList { Place = Fill(top: 474, bottom: 124) };
        var dock = new Dock(118);
        dock.Add(new ZButton(Kit.Primary, "Play") { Place = Across(16, 88, 20), Cost = ("coin", "1K") });
        var room = World.Add(new Node { Children = [frame, tabs, list, dock] });
        // The index starts at 0, so adding one gives ranks 1 to 30 and puts rank 27 at rows[26].
        var rows = Node.Make(30, i => Row(i + 1));
        list.Show(rows);
        // Rank 27 is the row marked You. The pinned version is a second node with the same data,
        // because the first stays in its place in the scrolling list.
        var copy = Row(27);
        copy.Stuck = true;
        list.Stick(rows[26], copy);
        frame.Sign.SwingDown();
        dock.SlideUp();
        return room;
    }

    /// <summary>
    /// Derives each field from the rank so that a long list mixes the cases. League runs from 14
    /// down to 1 and wraps at each multiple of 14. Moved is nonzero when rank % 4 is 3, with
    /// integer division first: rank 3 gives 3, rank 7 gives 3 - 1 * 5 = -2, rank 27 gives -27.
    /// Score falls by 160 a rank, so rank 30 has 200. Ranks 1 to 4 win 250 down to 100 gems, and
    /// rank 5 has a long name to test the fit.
    /// </summary>
    static RankRow Row(int rank) =>
        new()
        {
            Rank = rank,
            You = rank == 27,
            PlayerName = rank == 5 ? "Wilhelmina Featherstonehaugh" : "Pearl",
            Avatar = { Path = rank % 2 == 0 ? "grandma" : "curly-woman" },
            League = 14 - rank % 14,
            Level = rank % 3 == 0 ? 24 : null,
            Club = rank % 2 == 0 ? ("owl", "Wise Owls") : null,
            Moved = rank % 4 == 3 ? 3 - rank / 4 * 5 : 0,
            Score = ("saxophone", $"{5000 - rank * 160:N0}"),
            Prize = rank < 5 ? ("gem", $"{300 - rank * 50}") : (null, "-"),
        };

    static Node Sheet()
    {
        // Shares needs one entry for each label, in the same order; the longest label gets the
        // widest share, 200.
        var tabs = new ToggleBar("Daily", "Weekly", "Club", "Achievements")
        {
            Place = Across(176, 60, 16),
            Shares = [120, 136, 120, 200],
        };
        tabs.Badge(1).Show(2);
        // Laid out below three to a row, in steps of 196 across and 130 down: index 4 lands at x
        // 24 + 196 = 220 and y 264 + 130 = 394.
        Skin[] skins = [Kit.Slot, Kit.ChosenSlot, Kit.EmptySlot, Kit.ReadyPlate, Kit.Letter, Kit.LitSlot];
        return new Node
        {
            Children =
            [
                new Backdrop(),
                new Box { Skin = Kit.DeepDim, Bleed = true },
                new Sheet(Fill(12, 100, 12, 20), head: 150)
                {
                    Head =
                    {
                        Skin = new() { Fill = new(0x166273, 0x10365A) },
                        Children = [ZText.Title("Goals", 66, Across(16, 70), Kit.Gold)],
                    },
                    Children =
                    [
                        new CaptionClock("Ends in") { Place = TopCentre(90, 42, 42), Text = "05:12:40" },
                        new BulbRow { Place = Across(144, 12, 14) },
                        tabs,
                        .. skins.Select(
                            (skin, i) =>
                                new Box { Skin = skin, Place = At(24 + i % 3 * 196, 264 + i / 3 * 130, 176, 104) }
                        ),
                        new Sign("Tonight's offers") { Place = TopCentre(540, 440, 107) },
                        .. Enumerable.Range(0, 3).Select(Fanned),
                        .. Enumerable
                            .Range(0, 6)
                            .Select(i => new Heap("gem", i + 1) { Place = Heap.Standing(60 + i * 98, 960, 40) }),
                    ],
                },
            ],
        };
    }

    static Node Fanned(int size)
    {
        // The size is also the column, so 0, 1 and 2 stand at x 24, 220 and 416, in line with the
        // skins above them. Size 0 shows the heap with nothing in it.
        var heap = Heap.Fanned("heart", size);
        heap.Place = At(24 + size * 196, 680, 180, 150);
        return heap;
    }

    static Node ShowBox()
    {
        var list = new ScrollList { Place = Fill(top: 70) };
        // The callback switches this same list to its loading state, so one view can show both the
        // failure and the wait after it.
        list.ShowFailed("The prizes did not load.", () => list.ShowLoading());
        // The two small heaps at 138 and 442 stand evenly on either side of the large one at 290.
        Node[] above =
        [
            new Heap("coin", 3) { Place = Heap.Standing(138, 306, 70) },
            new Heap("coin", 3) { Place = Heap.Standing(442, 306, 70) },
            new Heap("coin", 6) { Place = Heap.Standing(290, 288, 116) },
            new Sparkle { Place = At(124, 102, 32, 32) },
            new Sparkle(Kit.Gold) { Place = At(480, 156, 18, 18) },
        ];
        return new Node
        {
            Children =
            [
                new Backdrop(),
                new Box { Skin = Kit.DeepDim, Bleed = true },
                new ShowBox(752, "Prizes", above: above) { Children = [list] },
            ],
        };
    }

    static Node Lists()
    {
        // Three lists of 260 sit one under another from 84, each held in a different state:
        // loading, empty with text, and empty with text and a picture.
        var lists = Node.Make(3, i => new ScrollList { Place = Across(84 + i * 260, 260) });
        lists[0].ShowLoading("Loading");
        lists[1].ShowEmpty("Nobody has played yet.");
        lists[2].ShowEmpty("No post", "mailbox");
        var grey = Row(3);
        grey.Place = BottomCentre(160, 600, 68);
        grey.AddComponent(new Desaturater()).Lerp = 1;
        // One image for each blend mode, placed by the enum's numeric value rather than by its
        // position, so value 0 is at 140 and value 1 at 270.
        var tinted = Enum.GetValues<BlendMode>()
            .Select(mode => new ColorFXImage("trophy")
            {
                Place = FromBottom(140 + (int)mode * 130, 30, 100, 100),
                Effect = new() { Color = Kit.Rose, ColorBlendMode = mode },
            });
        return new Node
        {
            Children = [new Backdrop(), new ScreenHeader("Leaderboards", info: true), .. lists, grey, .. tinted],
        };
    }
}
