/*
 * Presents the prizes of a spin and waits for the player to claim them. Show is the routine to
 * wait for: it raises a copy of each won tile from the wheel, lights the rays when the copies
 * arrive, waits for the claim button, sends the prizes to the top bar one after another and fades
 * out. The tiles on the wheel stay untouched, since Raise works on copies kept in `prizes`, and
 * Hide destroys those.
 */
using System.Collections;
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Progression;

/// <summary>The won tiles come off the wheel with their prizes on them. Those were granted at the spin; claiming only counts them in.</summary>
public sealed class SpinnerRewardScreen : Node
{
    /// <summary>
    /// Used for the flight of the copies and for the delay before ShowRays, so that rays and sound
    /// come as the prizes arrive. Change one and the other follows.
    /// </summary>
    const float AnimationDuration = .8f;

    readonly Node godRays;
    readonly Node prizes;
    /// <summary>
    /// A child of `godRays`, so it appears together with the rays, and just when there are two
    /// prizes to join.
    /// </summary>
    readonly Node plus;
    readonly Sign sign;
    readonly HostBox box;
    readonly ZText line;
    readonly ZButton claimButton;

    public SpinnerRewardScreen()
    {
        Active = false;
        Children =
        [
            new Box(((Color)0x14061F).Fade(.97f)) { Bleed = true, Touchable = true },
            new Node
            {
                Place = Centre(Viewport.Width, Viewport.LeastHeight),
                Children =
                [
                    godRays = new Node
                    {
                        Children =
                        [
                            new Rays { Place = TopCentre(-290, 1400, 1400) },
                            new Box { Skin = Kit.Glow(0xFF8CC0, .7f), Place = TopCentre(30, 760, 760) },
                            new Confetti(),
                            plus = new Glyph(Glyph.Plus, Kit.Cream) { Place = At(294, 380, 60, 60) },
                        ],
                    },
                    sign = new Sign { Place = TopCentre(116, 420, 104) },
                    box = new HostBox(228, HostMood.Happy)
                    {
                        Place = TopCentre(872, 580, 228),
                        Children =
                        [
                            line = new ZText("", 26, Kit.Ink) { Place = Across(44, 56, 30) },
                            claimButton = new ZButton(Kit.Primary, GetTranslation("claim"))
                            {
                                Place = Across(110, 92, 36),
                                Components = [new Shortcut(Key.Enter)],
                            },
                        ],
                    },
                    prizes = new Node(),
                ],
            },
        ];
    }

    /// <summary>A routine that ends once the prizes have been claimed and counted.</summary>
    /// <param name="won">The outer tile, then the inner one of a premium spin.</param>
    public IEnumerator Show(SpinnerTiles[] won)
    {
        var single = won.Length == 1;
        sign.Text = GetTranslation(single ? "spinner.reward_title" : "spinner.reward_title_premium");
        line.Text = GetTranslation(single ? "spinner.reward_line" : "spinner.reward_line_premium");
        plus.Active = !single;
        godRays.Active = false;
        Active = true;
        this.FadeIn();
        sign.SwingDown();
        box.HideHost();
        box.RaiseHost();
        // ConvertAll keeps the order of `won`, which the Zip below needs to pair each tile with
        // its own copy.
        var copies = Array.ConvertAll(won, tile => Raise(tile, single));
        Schedule(AnimationDuration, ShowRays);

        var claimed = false;
        claimButton.Usable = true;
        // The button merely sets a flag; the routine, waiting on it, does the counting.
        claimButton.SetAction(() => claimed = true);
        yield return Wait.Until(() => claimed);

        claimButton.Usable = false;
        foreach (var (tile, copy) in won.Zip(copies))
        {
            // Declared inside the loop, so each prize has its own flag and the next one starts
            // after the previous one has been counted.
            var counted = false;
            TopBarPro.SendUpAndAdd(
                tile.Currency,
                tile.TileValue,
                copy,
                new() { RevertTopBarStateAfter = true, OnComplete = () => counted = true }
            );
            yield return Wait.Until(() => counted);
        }
        yield return this.FadeTo(0, .15f);
        Hide();
    }

    /// <summary>
    /// The modal calls this on opening too, which clears copies left by a show that never reached
    /// its end.
    /// </summary>
    public void Hide()
    {
        prizes.DestroyChildren();
        Active = false;
    }

    void ShowRays()
    {
        Audio.Play("purchaseSuccess");
        godRays.Active = true;
        godRays.FadeIn();
    }

    /// <summary>A copy of the tile grows and turns upright on its way to the front; then the prize drops onto it.</summary>
    Node Raise(SpinnerTiles tile, bool alone)
    {
        // A single prize is enlarged 1.6 times. Of two, the inner tile gets 1.9 and the outer 1.4,
        // and they stand right and left of the middle, at 166 and -154, with the plus between
        // them.
        var scale =
            alone ? 1.6f
            : tile.IsInner ? 1.9f
            : 1.4f;
        Vec2 middle =
            alone ? (0, 8)
            : tile.IsInner ? (166, -16)
            : (-154, 16);
        var heap = new Picture(tile.Currency == Item.SOFT_CURRENCY ? "shop/coins-2" : "shop/gems-4")
        {
            Place = TopCentre(-190, 270, 216),
            Alpha = 0,
        };
        var copy = prizes.Add(
            new Picture(tile.WedgePicture)
            {
                Place = Centre(tile.Width * scale, tile.Height * scale, middle.X, middle.Y),
            }
        );
        copy.Children = [heap, .. Value(tile)];

        // The copy's place already has the enlarged size, so it starts at the inverse to match the
        // tile on the wheel: with 1.6 it begins at .625 and grows to 1.
        copy.Scale = 1 / scale;
        // Takes the shorter way round to upright: a tile at 300 degrees starts at 60 and not at
        // -300, one at 90 starts at -90.
        copy.Rotation = tile.Degrees > 180 ? 360 - tile.Degrees : -tile.Degrees;
        // The offset is the tile's position minus the copy's own, so the slide begins on the wheel
        // and ends at the copy's place.
        copy.SlideFrom(copy.LocalPositionOf(tile) - copy.LocalPosition, AnimationDuration, Ease.InOutCubic);
        copy.ScaleTo(1, AnimationDuration, Ease.InOutCubic);
        // The heap stays at alpha 0 until the turn is over, then fades in while dropping into
        // place.
        copy.RotateTo(0, AnimationDuration, Ease.InOutCubic)
            .Then(() =>
            {
                heap.FadeTo(1, .1f);
                heap.SlideFrom((0, 90), .3f, Ease.OutBack);
            });
        return copy;
    }

    /// <summary>
    /// The results become children of the copy, so value and icon move, grow and turn with it.
    /// </summary>
    static Node[] Value(SpinnerTiles tile) =>
        tile.IsInner
            ?
            [
                new ZText(tile.ValueText, 56, Kit.Ink, Face.Display) { Place = TopCentre(28, 160, 64), Wrap = false },
                new Picture(tile.GetRewardIcon()) { Place = TopCentre(96, 68, 68) },
            ]
            : [new Amount(tile.GetRewardIcon(), tile.ValueText) { Place = Centre(68, 68) }];
}
