/*
 * Builds the slider, its arrows and the premium note. The arrows work by moving the slider, so
 * OnValueChanged handles their changes and the knob's alike. ShowPremiumPart draws the stretch
 * beyond the usual range.
 */
namespace Brindlex.MatchViews;

public sealed partial class WagerSlider
{
    /// <summary>
    /// Rounded on the right only, because its left edge meets the usual range.
    /// </summary>
    static readonly Skin beyond = Bar.Rose with { Radius = Corners.Right(12) };

    public WagerSlider()
    {
        Children =
        [
            slider = new ZSlider { WholeNumbers = true, Place = Across(0, 68, 68) },
            wagerDown = new IconButton(Glyph.Down)
            {
                Place = At(0, 8, 52, 52),
                ButtonSound = "",
                Components = [new Shortcut(Key.Down, Key.Left)],
            },
            wagerUp = new IconButton(Glyph.Up)
            {
                Place = FromRight(0, 8, 52, 52),
                ButtonSound = "",
                Components = [new Shortcut(Key.Up, Key.Right)],
            },
            premiumNote = new ZText(TranslationStore.GetTranslation("wager.premium"), 18, Kit.Lilac)
            {
                Place = Across(72, 40),
            },
        ];
        slider.Track.Add(
            premiumFill = new Box { Skin = beyond, Children = [new Box(Kit.Cream) { Place = LeftMiddle(-1, 3, 44) }] }
        );
        slider.ValueChanged += OnValueChanged;
        wagerUp.SetAction(ArrowWagerChange, true);
        wagerDown.SetAction(ArrowWagerChange, false);
    }

    // The rose part begins where the usual range ends, and reaches to the knob.
    void ShowPremiumPart()
    {
        var from = slider.TrackPartAt(slider.MaxValue / 2);
        premiumFill.Place = new((from, 0), 1, (0, 3), (-3, -3));
        // The filled share of the premium stretch: if that starts at .5, a track value of .75
        // fills (.75 - .5) / .5 = .5, and a value below the start gives 0.
        premiumFill.FillAmount = Math.Max(0, (slider.Track.Value - from) / (1 - from));
    }
}
