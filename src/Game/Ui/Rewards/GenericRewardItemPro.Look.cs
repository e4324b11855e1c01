namespace Brindlex.Ui;

public sealed partial class GenericRewardItemPro
{
    static readonly Place corner = new(.66f, 1.08f, 0, 0);

    /// <summary>The picture fills the place, which should be square; the amount lies over its lower edge.</summary>
    public GenericRewardItemPro(float textSize = 26)
    {
        Place = Centre(96, 96);
        Children =
        [
            Image = new Picture(),
            decoration = new DecorationIcon(),
            eventIcon = new Picture { Place = new((-.1f, .6f), (.4f, 1.1f), 0, 0) },
            Amount = ZText.Title("", textSize, AcrossBottom(-textSize * .55f, textSize * 1.25f, -24)),
            lockIcon = new Token(Glyph.Lock) { Place = corner, Alpha = 0 },
            checkmark = new Mark { Place = corner, Alpha = 0 },
        ];
        Amount.Wrap = false;
    }
}
