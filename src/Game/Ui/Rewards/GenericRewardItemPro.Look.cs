namespace Brindlex.Ui;

public enum RewardAmountSide
{
    OverTheEdge,
    Below,
    Beside,
}

public sealed partial class GenericRewardItemPro
{
    static readonly Place corner = new(.66f, 1.08f, 0, 0);

    /// <summary>The picture fills the place, which should be square. The amount lies outside it, or over its lower edge.</summary>
    public GenericRewardItemPro(float textSize = 26, RewardAmountSide side = RewardAmountSide.OverTheEdge)
    {
        Place = Centre(96, 96);
        Children =
        [
            Image = new Picture(),
            decoration = new DecorationIcon(),
            eventIcon = new Picture { Place = new((-.1f, .6f), (.4f, 1.1f), 0, 0) },
            Amount = ZText.Title("", textSize, AmountPlace(textSize, side)),
            lockIcon = new Token(Glyph.Lock) { Place = corner, Alpha = 0 },
            checkmark = new Mark { Place = corner, Alpha = 0 },
        ];
        Amount.Wrap = false;
        Amount.Align = side == RewardAmountSide.Beside ? TextAlign.Left : TextAlign.Centre;
    }

    /// <summary>False where its holder marks the claim itself.</summary>
    public bool ShowsCheckmark
    {
        init => checkmark.Active = value;
    }

    /// <summary>For plain grounds, on which the amount needs no shadow.</summary>
    public void ColorAmount(Color color)
    {
        Amount.Color = color;
        Amount.Shadow = default;
    }

    static Place AmountPlace(float textSize, RewardAmountSide side) =>
        side switch
        {
            RewardAmountSide.Below => AcrossBottom(-textSize * 1.25f, textSize * 1.25f, -28),
            RewardAmountSide.Beside => RightMiddle(-textSize * 2.6f, textSize * 2.4f, textSize * 1.25f),
            _ => AcrossBottom(-textSize * .55f, textSize * 1.25f, -24),
        };
}
