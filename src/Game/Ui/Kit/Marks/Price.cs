namespace Brindlex.Ui;

/// <summary>What something costs, on an amber pill 36 to 72 high.</summary>
public sealed class Price : Chip
{
    static readonly ChipStyle amber = new(Kit.AmberPill, Face.Display, Kit.Ink)
    {
        Text = .6f,
        Gap = .12f,
        Margin = .36f,
    };

    readonly ZText former = new("", 20, font: Face.Display) { Wrap = false, BestFit = false };

    public Price(string? picture, string text, ChipStyle? style = null)
        : base(style ?? amber, 40, text, picture)
    {
        former.Add(new Box(Kit.Rose) { Place = new((0, .5f), (1, .5f), (-1, -1), (1, 1)) });
        Add(former).Active = false;
    }

    /// <summary>More than the player has.</summary>
    public bool TooDear
    {
        get => Color == Kit.RedInk;
        set => Color = value ? Kit.RedInk : Kit.Ink;
    }

    /// <summary>The price before a discount, struck through; empty for none.</summary>
    public string Former
    {
        get => former.Text;
        set
        {
            former.Text = value;
            former.Active = value != "";
            Arrange();
        }
    }

    /// <param name="waived">It is free this once: the amount is struck through.</param>
    public void Show(string amount, bool waived) => (Text, Former) = waived ? ("", amount) : (amount, "");

    protected override float Lead(float height)
    {
        former.Color = (TooDear ? Kit.Ink : Color).Fade(.75f);
        former.TextSize = MathF.Round(height * Style.Text * .85f);
        return former.Active ? former.Measure().X + 6 : 0;
    }

    protected override void PlaceLead(float left, float height) =>
        former.Place = LeftMiddle(left, former.Measure().X, height);
}
