/*
 * Builds the nodes of the season's result and varies their look by its outcome. The constructor
 * makes them once; Initialize sets texts and prizes and then calls ApplyLook, and OnOpen calls
 * SpinBadgeIn. That order matters: ApplyLook reads whether rewardContainer is active, and
 * SpinBadgeIn reads whether ApplyLook has switched the confetti on.
 */
namespace Brindlex.Events;

public sealed partial class LeagueSeasonResultModal
{
    sealed class SeasonPrize : Box
    {
        readonly ZText reason;

        public SeasonPrize()
        {
            Skin = Kit.Treat;
            Place = Centre(246, 132);
            Children =
            [
                reason = new ZText("", 18, Kit.Lilac) { Place = Across(12, 26, 12) },
                Item = new GenericRewardItemPro(textSize: 54) { Place = At(50, 48, 68, 68) },
            ];
            Item.Amount.Place = At(80, 0, 104, 68);
            Item.Amount.Align = TextAlign.Left;
        }

        public GenericRewardItemPro Item { get; }

        /// <summary>
        /// Without a reward the box hides, and ShowClaim later passes over it because it is not
        /// active.
        /// </summary>
        public void Initialize(string line, Reward? reward)
        {
            Active = reward != null;
            reason.Text = line;
            if (reward != null)
                Item.Initialize(null, reward);
        }
    }

    /// <summary>
    /// With prizes the button's top lies at 400 - 30 - 92 = 278, below the prizes, which end at 122
    /// + 132 = 254. Without them it lies at 250 - 30 - 92 = 128, below the message, which ends at
    /// 36 + 76 = 112.
    /// </summary>
    const float HeightWithReward = 400;
    const float HeightWithoutReward = 250;

    static readonly ChipStyle namePlate = new(Kit.RosePlate, Face.Display, Kit.White) { Text = .6f, Margin = .45f };

    readonly Node stage;

    public LeagueSeasonResultModal()
    {
        Overlay.Skin = Kit.DeepDim;
        Content.Children =
        [
            stage = new Node
            {
                Children =
                [
                    arrival = new Node
                    {
                        Place = Centre(340, 368),
                        Children =
                        [
                            new Rays { Place = Centre(1240, 1240, y: 14) },
                            new Box { Skin = Kit.Glow(0xFF8CC0, .8f), Place = Centre(600, 600, y: 14) },
                            newBadge = new Picture { Place = Across(0, 340) },
                            leagueName = new Chip(namePlate, 58, "") { Place = BottomCentre(0, 58, 58) },
                        ],
                    },
                    move = new Node
                    {
                        Place = LeftMiddle(24, 190, 140),
                        Children =
                        [
                            previousBadge = new Picture { Place = LeftMiddle(0, 140, 140), Alpha = .85f },
                            arrow = new Glyph(Glyph.Pass, Kit.Gold) { Place = RightMiddle(0, 48, 48) },
                        ],
                    },
                ],
            },
            confetti = new Confetti(),
            title = ZText.Title("", 65, Across(28, 76, 20), Kit.Gold),
            headerMessage = new ZText("", 26) { Place = Across(108, 36, 20) },
            box = new HostBox(HeightWithReward, HostMood.Happy)
            {
                Children =
                [
                    bodyMessage = new ZText("", 26, Kit.Ink) { Place = Across(36, 76, 36) },
                    rewardContainer = new Row(spacing: 16)
                    {
                        Place = Across(122, 132),
                        Gravity = Gravity.Middle,
                        Children = [tierRewardItem = new SeasonPrize(), rankRewardItem = new SeasonPrize()],
                    },
                    button = new ZButton(Kit.Premium)
                    {
                        Place = AcrossBottom(30, 92, 36),
                        Components = [new Shortcut(Key.Enter)],
                    },
                ],
            },
        ];
        box.MoveHost(-175);
    }

    void ApplyLook(bool promoted, bool demoted)
    {
        var height = rewardContainer.Active ? HeightWithReward : HeightWithoutReward;
        box.Place = BottomCentre(36, 580, height);
        box.Mood = demoted ? HostMood.Sorry : HostMood.Happy;
        // The stage gets the room between the header and the box. The box reaches 36 + height
        // above the bottom, so 230 leaves 194 over it: the stage ends at 630 with prizes and at
        // 480 without.
        stage.Place = Fill(top: 138, bottom: height + 230);
        // When the tier stays the same there is no old badge to show, and the new one stands in
        // the middle. Otherwise it makes way by 52 for the old badge and the arrow.
        move.Active = promoted || demoted;
        arrival.Offset = (move.Active ? 52 : 0, 0);
        arrow.Path = demoted ? Glyph.Downs : Glyph.Pass;
        confetti.Active = promoted;
        button.Style = demoted ? Kit.Secondary : Kit.Premium;
    }

    void SpinBadgeIn()
    {
        // Both are set before the animations, which start .15 seconds later; otherwise the
        // finished badge would show until then.
        newBadge.Scale = 0;
        newBadge.Rotation = 200;
        newBadge.ScaleTo(1, .6f, Ease.OutBack).After(.15f);
        newBadge.RotateTo(0, .6f, Ease.OutCubic).After(.15f);
        // ApplyLook turns the confetti on for a promotion only, so the sound belongs to a
        // promotion too.
        if (confetti.Active)
            Audio.Play("resultsWin");
    }
}
