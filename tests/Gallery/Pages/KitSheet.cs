/*
 * Builds its whole tree in the constructor: a backdrop, then a scroll area that holds the scaled
 * sheet. One method per theme returns an array of samples, and Section puts a heading over them
 * and places the group at its top. Positions inside a group count from the section's corner, so a
 * group can be moved by changing one number. The tops are set by hand and do not follow the
 * contents: a group that grows means moving the ones below it, and perhaps making the sheet
 * taller.
 */
namespace Brindlex.Gallery;

/// <summary>Every control in its states, on a sheet 1280 wide shown at half size: true size in a picture of 1280x2700.</summary>
sealed class KitSheet : Node
{
    public KitSheet() =>
        Children = [
            new Backdrop { Glow = default, BeamStrength = 0 },
            new ScrollArea(
                new Node
                {
                    Place = Across(0, 1350),
                    Children =
                    [
                        new Node
                        {
                            // The pivot is meant to keep the sheet's corner still while it
                            // shrinks. At half scale 1280 by 2700 takes up 640 by 1350, and 1350
                            // is the height given to the outer node, so a change to the sheet's
                            // height needs half that change there or the scroll range will not
                            // match.
                            Pivot = (0, 1),
                            Place = At(0, 0, 1280, 2700),
                            Scale = .5f,
                            Children =
                            [
                                new Picture("logo") { Place = At(28, 12, 300, 118) },
                                ZText.Title("Daily double!", 72, At(360, 30, 480, 80), Kit.Gold),
                                new ZText("Gradient on an arch", 38, font: Face.Display)
                                {
                                    Place = At(860, 20, 380, 60),
                                    Arch = 500,
                                    Gradient = Kit.AmberFill,
                                },
                                Section(130, "Buttons", Buttons()),
                                Section(474, "", Inputs(), Marks()),
                                Section(884, "Board", Board()),
                                Section(1190, "Answers and power-ups", Answers()),
                                Section(1580, "Players, lists and input", Players()),
                                Section(2108, "Holders", Holders()),
                            ],
                        },
                    ],
                }
            ),
        ];

    /// <summary>
    /// Flattens the arrays into one child list after the heading. Inputs and Marks share one
    /// section this way; their panels carry headings of their own, so that section's title is
    /// empty. A sample at top 62 in the section at 474 lands at 536 on the sheet. The height of 400
    /// is the same for each section and does not bound the contents: the last row in Players ends
    /// at 382 + 76 = 458.
    /// </summary>
    static Node Section(float top, string title, params Node[][] parts) =>
        new() { Place = At(0, top, 1280, 400), Children = [Heading(title, 40, 0), .. parts.SelectMany(part => part)] };

    /// <summary>
    /// Serves both section titles and the titles inside panels, so a change of size or font shows
    /// in both. The width is fixed at 540, which fits within the 590 of a panel.
    /// </summary>
    static ZText Heading(string title, float left, float top) =>
        new(title, 30, Kit.Gold, Face.Display) { Place = At(left, top, 540, 36), Align = TextAlign.Left };

    static Node[] Buttons()
    {
        (ButtonStyle Style, string Name)[] kinds =
        [
            (Kit.Primary, "Primary"),
            (Kit.Secondary, "Secondary"),
            (Kit.Premium, "Premium"),
            (Kit.Accent, "Accent"),
            (Kit.Answer, "Answer"),
            (Kit.Wrong, "Wrong"),
        ];
        // Six styles make twelve buttons: i / 2 picks the style, i % 2 the left or right of a
        // pair, and i / 6 the row. For i = 7 the style is kinds[3], Accent, the left is 40 + 0 *
        // 405 + 198 = 238 and the top is 46 + 98 = 144. The count must stay twice the length of
        // kinds.
        var buttons = Make(
            12,
            i => new ZButton(kinds[i / 2].Style, kinds[i / 2].Name)
            {
                Place = At(40 + i / 2 % 3 * 405 + i % 2 * 198, 46 + i / 6 * 98, 190, 84),
            }
        );
        // Odd indexes are the right-hand button of each pair, so every style is seen at rest and,
        // beside it, held down.
        for (var i = 1; i < buttons.Length; i += 2)
            ((IPressTarget)buttons[i]).Hold(true);
        // Indexed by the Make(4, ...) below, so the count there has to change with this array.
        string[] signs = [Glyph.Back, Glyph.Cross, Glyph.Up, Glyph.Plus];
        return
        [
            .. buttons,
            new ZButton(Kit.Primary, "Disabled") { Place = At(40, 242, 190, 84), Usable = false },
            new ZButton(Kit.Primary, "Level 15", Glyph.Lock) { Place = At(238, 242, 200, 84), Usable = false },
            new GoldZButton("Play") { Place = At(450, 242, 262, 84), Cost = ("coin", "500") },
            new ZButton(Kit.Secondary, "Medium") { Place = At(726, 252, 150, 64) },
            new ZButton(Kit.Primary, "Ad", Glyph.Play) { Place = At(888, 258, 110, 52) },
            .. Make(4, i => new IconButton(signs[i]) { Place = At(1012 + i * 60, 258, 52, 52) }),
        ];
    }

    static Node[] Inputs()
    {
        (Skin Paint, float Value)[] bars =
        [
            (Bar.Rose, .6f),
            (Bar.Mint, .75f),
            (Bar.Mint, 1),
            (Bar.Amber, .7f),
            (Bar.Low, .36f),
            (Bar.Out, .16f),
        ];
        // Made before the list because the minus and plus buttons capture it. Their handlers move
        // Value by one without looking at the range, so holding it to MaxValue is left to the
        // slider.
        var steps = new ZSlider
        {
            Place = At(132, 214, 406, 52),
            WholeNumbers = true,
            MaxValue = 3,
            Value = 1,
        };
        // The six bars fill two rows of three, each taking its skin and value from the array
        // above. Bar 4, for instance, is Bar.Low at .36, with left 66 + 1 * 184 = 250 and top 290
        // + 1 * 50 = 340.
        return
        [
            new Box { Skin = Kit.Panel, Place = At(40, 0, 590, 392) },
            Heading("Switch, slider, bars", 66, 14),
            new ZSwitch(true) { Place = At(66, 62, 96, 52) },
            new ZSwitch { Place = At(178, 62, 96, 52) },
            new ToggleBar("Friends", "World") { Place = At(300, 58, 304, 60) },
            new ZSlider { Place = At(66, 130, 538, 72), Value = .6f },
            new IconButton(Glyph.Minus) { Place = At(66, 214, 52, 52) }.OnTap(() => steps.Value--),
            steps,
            new IconButton(Glyph.Plus) { Place = At(552, 214, 52, 52) }.OnTap(() => steps.Value++),
            .. Make(
                6,
                i => new Bar(bars[i].Paint, bars[i].Value) { Place = At(66 + i % 3 * 184, 290 + i / 3 * 50, 170, 22) }
            ),
        ];
    }

    /// <summary>
    /// Stands to the right of Inputs in the same section: that panel ends at 40 + 590 = 630 and
    /// this one starts at 650, with the same height of 392. The samples are not children of the
    /// panel, so moving it means moving each of them too. The rank discs use i + 1, giving ranks 1
    /// to 3 at lefts 966, 1016 and 1066.
    /// </summary>
    static Node[] Marks() =>
        [
            new Box { Skin = Kit.Panel, Place = At(650, 0, 590, 392) },
            Heading("Badges, tags, prices", 676, 14),
            new Badge("3") { Place = At(676, 62, 36, 36) },
            new Badge("9+") { Place = At(722, 62, 46, 36) },
            new Badge { Place = At(782, 62, 36, 36) },
            new Badge("25%") { Place = At(828, 62, 62, 36) },
            new Badge("Free", Badge.Mint) { Place = At(908, 63, 70, 34) },
            new Badge("New", Badge.Mint) { Place = At(984, 63, 72, 34) },
            new Badge("Member", Badge.Amber) { Place = At(1060, 63, 108, 34) },
            new Price("gem", "4") { Place = At(676, 116, 70, 40) },
            new Price("gem", "3") { Place = At(758, 116, 94, 40), Former = "4" },
            new Price("coin", "500") { Place = At(866, 116, 98, 40) },
            new Price("gem", "12") { Place = At(988, 116, 80, 40), TooDear = true },
            new Tag("2d 14h") { Place = At(1090, 117, 92, 38) },
            new StarRow(2) { Place = At(674, 177, 186, 58) },
            new LevelBadge(12) { Place = At(880, 172, 68, 68) },
            .. Make(3, i => new RankDisc(i + 1) { Place = At(966 + i * 50, 184, 42, 42) }),
            IconButton.Info(At(1124, 183, 44, 44)),
            new Purse("coin", "24.58K", plus: true) { Place = At(692, 258, 206, 52) },
            new Purse("coin", "24,580") { Place = At(936, 258, 160, 52) },
            new Amount("puzzle", "12") { Place = At(1120, 263, 90, 42) },
            new Tag("Rising Star") { Place = At(676, 348, 160, 30), Style = Ui.Tag.Plaque },
            new Tag("+50% XP", "xp") { Place = At(866, 338, 144, 44), Style = Ui.Tag.Ribbon },
            new Tag("VIP + 1.5x") { Place = At(1030, 341, 140, 40), Style = Ui.Tag.Boost },
        ];

    /// <summary>
    /// Cells keep a pitch of 121, which is 114 for the cell and 7 between. Rows 0 to 2 give the
    /// values 200, 400 and 600 at lefts 161, 282 and 403; the cells with special states go on from
    /// 645, which is 161 + 4 * 121. The lamps cast 0 to 5 to LampState, and C# does not check such
    /// a cast, so the count of six has to be kept in step with the enum by hand.
    /// </summary>
    static Node[] Board() =>
        [
            new CategoryHead("Street Food") { Place = At(40, 58, 114, 94) },
            .. Make(3, row => new ClueCell(row, $"{(row + 1) * 200}") { Place = At(161 + row * 121, 46, 114, 118) }),
            new ClueCell(1, "400") { Place = At(645, 46, 114, 118), Picked = true },
            new ClueCell { Place = At(766, 46, 114, 118), Taken = true },
            new ClueCell
            {
                Place = At(887, 46, 114, 118),
                Taken = true,
                Stamp = "kit/paw",
            },
            new ClueCell { Place = At(1008, 46, 114, 118), Double = true },
            new ClueCell(1, "1,200") { Place = At(1129, 46, 114, 118), Subject = "saxophone" },
            .. Make(6, i => new Lamp((LampState)i) { Place = At(50 + i * 56, 213, 30, 30) }),
            new TipArrow { Place = At(438, 194, 64, 77) },
            new WaitRing { Place = At(560, 204, 50, 50) },
            new Token(Glyph.Lock) { Place = At(660, 200, 60, 60) },
            new Mark { Place = At(760, 206, 44, 44) },
            new Mark(right: false) { Place = At(816, 206, 44, 44) },
            new Token("bomb") { Place = At(892, 200, 60, 60) },
            new Tag("3x", "saxophone") { Place = At(980, 198, 96, 64), Style = Ui.Tag.Find },
        ];

    /// <summary>
    /// Keys stand in two columns, with i cast unchecked to AnswerLook. Key 2 is "Trombone" with
    /// look 2, at left 40 and top 46 + 112 = 158. Price and Free are written with nested
    /// initialisers, which set properties on an object the PowerUpKey already holds instead of
    /// assigning a new one, so the key must have created them in its constructor.
    /// </summary>
    static Node[] Answers() =>
        [
            .. Make(
                6,
                i => new AnswerKey(i == 2 ? "Trombone" : "Saxophone")
                {
                    Place = At(40 + i % 2 * 308, 46 + i / 2 * 112, 292, 78),
                    Look = (AnswerLook)i,
                }
            ),
            new PowerUpKey("Bomb", "bomb") { Place = At(676, 56, 134, 108) },
            new PowerUpKey("Double chance", "clover")
            {
                Place = At(818, 56, 134, 108),
                Price = { Text = "3", Active = true },
            },
            new PowerUpKey("Extra time", "hourglass")
            {
                Place = At(960, 56, 134, 108),
                Free = { Text = "Free", Active = true },
            },
            new PowerUpKey("Double value", "bolt") { Place = At(1102, 56, 134, 108), AtWork = true },
            new PowerUpKey("No penalty", "shield") { Place = At(676, 222, 134, 108), Usable = false },
            new PowerUpKey("Locked", Glyph.Lock) { Place = At(818, 222, 134, 108), Usable = false },
            new GoldZButton("Greyed", "gem") { Place = At(970, 234, 260, 84), Usable = false },
        ];

    /// <summary>
    /// Cards are 294 wide at a pitch of 308, from 44 to 968. ClubPicture and Crown are filled in
    /// place, as Price is on the power-up keys. The three text fields show a prompt, a focused
    /// entry and an error; the error text is set directly here and is not the result of checking
    /// "Ow".
    /// </summary>
    static Node[] Players() =>
        [
            new PlayerCard("Nova", "woman", "600", you: true)
            {
                Place = At(44, 50, 294, 108),
                Rank = 1,
                ClubPicture = { Path = "fox" },
            },
            new PlayerCard("Otis", "man", "400") { Place = At(352, 50, 294, 108), Rank = 2 },
            new PlayerCard("Pearl", "grandma", "-200") { Place = At(660, 50, 294, 108), Rank = 3 },
            new PlayerCard("Wilhelmina the Well-Read", "headscarf", "1,400")
            {
                Place = At(968, 50, 294, 108),
                Rank = 1,
                Crown = { Active = true },
            },
            new ListRow("11", "man", "Otis", "5,200") { Place = At(40, 214, 560, 76) },
            new ListRow("12", "woman", "Nova", "4,950", you: true) { Place = At(40, 298, 560, 76) },
            new ListRow("13", "grandma", "Pearl", "4,100") { Place = At(40, 382, 560, 76) },
            new TextField("Name your club") { Place = At(650, 214, 290, 64) },
            new TextField
            {
                Place = At(650, 290, 290, 64),
                Text = "Night Ow",
                Focused = true,
            },
            new TextField
            {
                Place = At(650, 366, 290, 64),
                Text = "Ow",
                Error = "Three letters at least",
            },
            SpeechBubble.Explaining("Level 12", "620 of 1,000 points\nto the next level", At(966, 276, 274, 128)),
        ];

    /// <summary>
    /// The hosts take their mood from the index, cast unchecked from 0 to 4, and the first argument
    /// of Standing runs from 56 to 1016 in steps of 240.
    /// </summary>
    static Node[] Holders() =>
        [
            new Tile(Kit.Tile(0x1C7688, 0x13566E, 0x0A3446), "Tile", "tent", "Lip and picture: press me")
            {
                Place = At(40, 50, 292, 138),
            },
            new Tile(Kit.Secondary, "Locked", "tent") { Place = At(348, 50, 292, 138), LockedUntil = "Level 5" },
            new Box
            {
                Skin = Kit.Frame,
                Place = At(656, 50, 284, 138),
                Children =
                [
                    new Box
                    {
                        // Leaves the frame visible by 20 on either side: 20 + 244 + 20 = 284, the
                        // frame's width.
                        Skin = Kit.Well,
                        Place = At(20, 34, 244, 60),
                        Children = [new ZText("Well: values sit here", 18)],
                    },
                ],
            },
            new SpeechBubble("Cream is the host’s voice.", BubbleTail.Left, textSize: 20)
            {
                Place = At(980, 50, 260, 128),
            },
            .. Make(5, i => new HostFigure((HostMood)i) { Place = HostFigure.Standing(56 + i * 240, 240, 200) }),
        ];
}
