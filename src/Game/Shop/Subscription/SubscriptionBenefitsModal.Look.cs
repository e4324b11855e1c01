/*
 * Builds the modal's fixed layout and fills in its benefit cells. The constructor creates the
 * nodes once and keeps those that change in fields; texts, visibility and button places are set
 * when the modal opens. ShowBenefits runs at each opening that finds a subscription, and
 * PulseBenefits relies on the structure of the cells it makes.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

public sealed partial class SubscriptionBenefitsModal
{
    public SubscriptionBenefitsModal()
    {
        var tint = ShopTint.Member;
        Components = [new TopBarBehind()];
        // The close button is a sibling of offerParts, not a child, so it can stay visible when
        // the whole offer is hidden for want of a subscription.
        Content.Add(
            new Box
            {
                Skin = tint.Frame(tint.Beams(460, 170, 230), tint.Light(460, 170, 170)),
                Place = Centre(624, 1104),
                Touchable = true,
                Children =
                [
                    offerParts = new Node
                    {
                        Children =
                        [
                            new Node
                            {
                                // The pass reaches from 258 to 642, past the 624 of the box, and
                                // it swings as well, so this node cuts it off at the edges.
                                Place = At(0, 0, 624, 340),
                                Clips = true,
                                Children = [new SwingingPass { Place = At(258, -4, 384, 320) }],
                            },
                            Line("subscription.title.first_line", 50, 52, Kit.Cream),
                            Line("subscription.title.second_line", 70, 110, Kit.Gold),
                            new ZText(GetTranslation("subscription.subtitle"), 23)
                            {
                                Place = At(32, 194, 290, 40),
                                Align = TextAlign.Left,
                            },
                            incentive = new Chip(ShopChips.Sash, 56, "")
                            {
                                Place = At(-6, 262, 0, 56),
                                Align = TextAlign.Left,
                            },
                            benefits = new Node { Place = Across(346, 384) },
                            pricingText = new ZText("", 23) { Place = Across(740, 64, 20) },
                            continueButton = new ZButton(Kit.Secondary)
                            {
                                Name = "Continue",
                                Components = [new Shortcut(Key.Enter) { Fallback = true }],
                                Place = At(24, 812, 230, 104),
                                TextSize = 23,
                            },
                            subscribeButton = new GoldZButton(),
                            new SubscriptionModalTermsSection(Kit.Cream) { Place = Across(932, 140, 40) },
                        ],
                    },
                    closeButton = new IconButton(Glyph.Cross) { Name = "close", Place = At(552, 16, 56, 56) },
                ],
            }
        );
    }

    static ZText Line(string key, float size, float top, Color color) =>
        new(GetTranslation(key), size, color, Face.Display)
        {
            Place = At(30, top, 300, size + 12),
            Align = TextAlign.Left,
            Shadow = Kit.TextDrop,
        };

    /// <summary>
    /// Clears the old cells first, because the modal can open more than once and the list of
    /// benefits can change in between.
    /// </summary>
    void ShowBenefits()
    {
        var all = SubscriptionBenefit.Current();
        benefits.DestroyChildren();
        foreach (var (i, benefit) in all.Index())
        {
            // A last cell with an even index has no neighbour and is centred: (624 - 288) / 2 =
            // 168. With 7 benefits that is index 6; with 8 the last index is 7 and both columns
            // are full.
            var alone = i == all.Count - 1 && i % 2 == 0;
            // Columns start at 18 and 318 and rows are 96 apart. Integer division gives the row,
            // so index 5 lands at 318, 192. Eight benefits take four rows and end at 374, within
            // the 384 of the container.
            benefits.Add(
                new Box
                {
                    Skin = Kit.Well with { Radius = 24 },
                    Place = At(alone ? 168 : 18 + i % 2 * 300, i / 2 * 96, 288, 86),
                    Children =
                    [
                        new Box
                        {
                            // Must stay the first child of its cell, as PulseBenefits animates
                            // Children[0].
                            Skin = Kit.Token,
                            Place = At(10, 11, 64, 64),
                            Children = [benefit.Picture(Inset(10))],
                        },
                        new ZText(benefit.Text, 18) { Place = Fill(86, 4, 6, 4), Align = TextAlign.Left },
                    ],
                }
            );
        }
    }

    sealed class SwingingPass : Picture
    {
        public SwingingPass()
            : base("shop/pass") => Pivot = (.5f, 1);

        /// <summary>
        /// Swings between -3 and 3 degrees, 1.8 seconds each way, for as long as the node is
        /// active.
        /// </summary>
        protected override void Activated() =>
            this.Animate(-3, 3, 1.8f, degrees => Rotation = degrees, Ease.InOutSine).PingPong().Idle();

        /// <summary>
        /// Ends the endless tween, so that the next activation does not put a second one on top of
        /// it.
        /// </summary>
        protected override void Deactivated() => this.CancelTweens();
    }
}
