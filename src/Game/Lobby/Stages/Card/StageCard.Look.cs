/*
 * Builds the stage card's tree and arranges it. The constructor makes all the parts once, with the
 * coming-soon picture and the changeable content hidden. ArrangeRows then places the parts whose
 * position depends on which others are active, so it has to run after those have been switched on
 * or off. ShowLock keeps the lock over the scenery and the one by the title in step.
 */
namespace Brindlex.Lobby;

public sealed partial class StageCard
{
    /// <summary>
    /// Shared by the constructor and ArrangeRows, so that the coming-soon picture and a stage's
    /// scenery start at the same height.
    /// </summary>
    const float ArtTop = 66,
        ArtRadius = 26,
        ButtonTop = 594;

    static readonly Skin emptyStage = new()
    {
        Fill = new(Kit.Aubergine, Kit.Plum5),
        Radius = ArtRadius,
        Layers = new(
            new(Kit.Glow(0xE83E96), -62, 30, 600, 600),
            new(Skin.Picture(HostFigure.PictureOf(HostMood.Thinking)), 18, 154, 440, 477)
        ),
    };

    readonly Node art;

    public StageCard()
    {
        Place = Centre(492, 730);
        Children =
        [
            new Row(10)
            {
                Place = Across(12, 48, 20),
                Gravity = Gravity.Middle,
                Children =
                [
                    titleLock = new Glyph(Glyph.Lock) { Place = Centre(32, 32) },
                    title = ZText.Title("", 38, Centre(400, 48)),
                ],
            },
            comingSoon = new Box
            {
                Skin = emptyStage,
                Place = At(8, ArtTop, 476, 630),
                Active = false,
            },
            art = new Node
            {
                Children = [brindlexSet = new BrindlexSet(ArtRadius), unlockInfo = new StageLock(ArtRadius)],
            },
            hideableContent = new Node
            {
                Active = false,
                Children =
                [
                    eventClock = new CaptionClock
                    {
                        Place = FromRight(24, 82, 0, 40),
                        Align = TextAlign.Right,
                        Active = false,
                    },
                    ribbons = new StageRibbons(new Column(8) { CrossGravity = Gravity.Start }),
                    newContentIcon = new Badge(TranslationStore.GetTranslation("stage_card.new"), Badge.Mint),
                    winStreakLabel = new WinStreakLabel { Place = At(382, 80, 86, 52) },
                    mastery = new Node
                    {
                        Children =
                        [
                            masteryStars = new AnimatableStars { Place = Centre(186, 56) },
                            masteryInfoButton = IconButton.Info(RightMiddle(24, 44, 44)),
                        ],
                    },
                    payoutLabelHolder = new Box { Skin = Kit.Well },
                    betControls = new BetScaleControls { Place = Across(518, 52, 16) },
                    playButton = new StagePlayButton
                    {
                        Place = Across(ButtonTop, 96, 16),
                        Components = [new Shortcut(Key.Enter) { AfterPause = true }],
                    },
                ],
            },
        ];
        brindlexSet.Initialize();
    }

    /// <summary>The rows stack up from the button, and the scenery takes what they leave.</summary>
    void ArrangeRows()
    {
        // With bet controls at 518 the payout row has to end above them, at 432 + 72 = 504.
        // Without them it moves down to 506 and ends at 578, 16 above the button.
        var payoutTop = betControls.Active ? 432 : 506;
        // The mastery row starts 66 above the payout, so the art stops 8 higher still. With bets
        // and mastery it ends at 432 - 74 = 358 and is 292 high; with neither it ends at 506 - 16
        // = 490 and is 424 high.
        var artBottom = payoutTop - (mastery.Active ? 74 : 16);
        payoutLabelHolder.Place = Across(payoutTop, 72, 16);
        mastery.Place = Across(payoutTop - 66, 56);
        art.Place = Across(ArtTop, artBottom - ArtTop, 8);
        ribbons.Place = At(0, 80, 300, 150);
        PlaceNewContentIcon();
    }

    // Ribbons need its corner: further down they would cover the host.
    void PlaceNewContentIcon() =>
        newContentIcon.Place =
            !ribbons.AnyShown ? At(24, 84, 76, 34)
            : eventClock.Active ? FromRight(24, 134, 76, 34)
            : FromRight(winStreakLabel.Active ? 120 : 24, 88, 76, 34);

    void SetFrameDesaturated(bool desaturated) => Skin = desaturated ? Kit.GreyFrame : Kit.Frame;

    void ShowLock(bool locked)
    {
        // Closes the lock only as it goes from hidden to shown, so that a repeated call does not
        // reset one that is already up.
        if (locked && !unlockInfo.Active)
            unlockInfo.Close();
        unlockInfo.Active = titleLock.Active = locked;
        // Shrinks the title to its text so that the lock sits right beside it: a text of 250 gets
        // 254, and one of 500 is held at 400. The text must therefore be set before this is
        // called.
        title.Width = Math.Min(400, title.Measure().X + 4);
    }
}
