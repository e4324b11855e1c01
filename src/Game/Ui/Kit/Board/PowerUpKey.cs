namespace Brindlex.Ui;

/// <summary>A power-up under a clue, 140 x 108: its picture on cream, or <see cref="Glyph.Lock"/>, over its name.</summary>
public class PowerUpKey : ZButton
{
    static readonly ButtonStyle atWork = Kit.Secondary with { Ring = Kit.Mint };

    public PowerUpKey(string name = "", string? picture = null)
        : base(Kit.Secondary, name, picture)
    {
        Front.Add(Token);
        Children =
        [
            Price = new Price("gem", "")
            {
                Place = FromRight(-2, -18, 66, 36),
                Align = TextAlign.Right,
                Active = false,
            },
            Free = new Badge("", Badge.Mint)
            {
                Place = FromRight(-8, -16, 70, 34),
                Align = TextAlign.Right,
                Active = false,
            },
        ];
    }

    public Token Token { get; } = new() { Place = TopCentre(10, 62, 62) };

    /// <summary>On its corner; both are inactive until they are needed.</summary>
    public Price Price { get; }
    public Badge Free { get; }

    /// <summary>Ringed in mint, usable or not.</summary>
    public bool AtWork
    {
        get => Style == atWork;
        set => (Style, DisabledStyle) = value ? (atWork, null) : (Kit.Secondary, Kit.Disabled);
    }

    protected override void Arrange()
    {
        Token.Active = !Glyph.Is(Icon);
        LabelIcon.Active = Glyph.Is(Icon);
        Token.Path = Icon;
        LabelIcon.Place = TopCentre(16, 50, 50);
        Label.TextSize = 15;
        Label.Place = AcrossBottom(7, 20, 6);
    }
}
