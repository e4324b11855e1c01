/*
 * Builds the modal's nodes and fits the sheet to what it lists. The constructor creates the parts
 * that the other methods fill, and Display calls ApplyLookFor and ShowFooter on each change of
 * tab. Anything that changes the room needed clears fitsRows; the next LateUpdate then measures
 * the rows and sets the sheet's height once.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Progression;

public sealed partial class GoalsModal
{
    /// <summary>
    /// These must agree with the places in the constructor. The tabs end at 176 + 60 = 236, just
    /// above ListTop, and the footer takes 14 + 144 = 158 of FooterRoom's 164.
    /// </summary>
    const float SheetTop = 100,
        SheetFoot = 20,
        SheetSinks = .25f,
        ListTop = 238,
        ListFoot = 16,
        FooterRoom = 164,
        LeastRows = 500;

    static readonly Skin head = new()
    {
        Fill = new(0x166273, 0x10365A),
        Layers = new(new Layer(Kit.Glow(0xFFE49B, .55f), 380, -40, 260, 260)),
    };

    /// <summary>
    /// False asks the next LateUpdate to size the sheet again.
    /// </summary>
    bool fitsRows;

    public GoalsModal()
    {
        UIEventName = "goal";
        Overlay.Skin = Kit.DeepDim;
        // Kept in a field as well, because Initialize has to tell it which node to minimize to.
        Animator = minimizer = new MinimizableModalContentAnimator(Overlay, Content);
        Content.Children =
        [
            sheet = new Sheet(SheetPlace(1016), head: 150)
            {
                Children =
                [
                    new Node
                    {
                        Place = At(12, -62, 200, 212),
                        Clips = true,
                        Children = [host = new HostFigure(HostMood.Happy) { Place = HostFigure.Standing(0, 0, 200) }],
                    },
                    emblem = new Picture { Place = At(446, 22, 118, 118) },
                    new ZText(GetTranslation("home.goals"), 66, Kit.Gold, Face.Display)
                    {
                        Place = At(214, 12, 230, 74),
                        Align = TextAlign.Left,
                        Shadow = Kit.TextDrop,
                        Wrap = false,
                    },
                    clock = new CaptionClock(GetTranslation("goal.timer.ends_in"))
                    {
                        Place = At(212, 90, 42, 42),
                        Align = TextAlign.Left,
                    },
                    motto = new ZText(GetTranslation("tiered_achievement.motto"), 20)
                    {
                        Place = At(216, 90, 230, 42),
                        Align = TextAlign.Left,
                    },
                    new BulbRow { Place = Across(144, 12, 14) },
                    list = new ScrollList(spacing: 10),
                    lockOverlay = new Node
                    {
                        Place = Centre(300, 260, y: -60),
                        Children =
                        [
                            lockPicture = new Picture { Place = TopCentre(0, 180, 180) },
                            lockLevel = new ZText("", 30, Kit.Cream, Face.Display) { Place = AcrossBottom(0, 56) },
                        ],
                    },
                    tabs = new GoalsModalTabContainer(Display) { Place = Across(176, 60, 16) },
                    footer = new GoalsModalFooterEntry { Place = AcrossBottom(14, 144, 16) },
                ],
            },
            fader = new Box(Kit.Night) { Bleed = true, Alpha = 0 },
        ];
        list.Rows.Padding = new(0, 10, 0, 12);
        sheet.Head.Skin = head;
        sheet.Head.Add(new Rays(((Color)0x4FE0D0).Fade(.3f)) { Place = At(-310, -270, 840, 840) });
    }

    void ApplyLookFor(DisplayMode mode)
    {
        var achievements = mode == DisplayMode.TieredAchievements;
        host.Mood = achievements ? HostMood.Surprised : HostMood.Happy;
        // The lock overlay shows the same picture as the head, so both change together.
        emblem.Path = lockPicture.Path = achievements ? "trophy" : "target";
        motto.Active = achievements;
    }

    protected override void Resized() => fitsRows = false;

    // Only once for each list: a claimed row shrinks, and the footer must not move under the finger.
    protected override void LateUpdate()
    {
        if (fitsRows)
            return;
        fitsRows = true;
        // Rows may have been added since the last layout, and their height is read two lines
        // below.
        list.Rows.LayOutNow();
        // At the least height the sheet may take all but 120 of the content. Of each further unit
        // it gets only three quarters, as the sheet hangs lower by the other quarter: 200 more
        // height allows 150 more sheet.
        var most = Content.Height - SheetTop - SheetFoot - SheetSinks * (Content.Height - Viewport.LeastHeight);
        // An empty list still gets 500, which leaves room for a message. Without the footer the
        // sheet then needs 238 + 500 + 16 = 754.
        var rows = list.Rows.Children.Count > 0 ? list.Rows.Height : LeastRows;
        var needed = ListTop + rows + (footer.Active ? FooterRoom : ListFoot);
        // When the rows need more than there is, the sheet stops at the limit and the list has to
        // scroll.
        sheet.Place = SheetPlace(Math.Min(needed, most));
    }

    // The sheet is as high as what it lists. In a tall window it hangs a little lower, the same on every tab.
    static Place SheetPlace(float height) => Spread(12, SheetTop, 616, height, down: SheetSinks);

    // A week has fewer goals than the sheet has room for.
    void AddWeeklyNote() =>
        list
            .Rows.Add(new ListStatus { Place = TopCentre(0, 584, 320) })
            .ShowEmpty(GetTranslation("goal.weekly_note"), "calendar");

    /// <summary>
    /// Moves the list's lower edge along with the footer, so that the last rows do not lie beneath
    /// it, and has the sheet fitted again.
    /// </summary>
    void ShowFooter(bool shown)
    {
        footer.Active = shown;
        fitsRows = false;
        list.Place = Fill(0, ListTop, 0, shown ? FooterRoom : ListFoot);
    }
}
