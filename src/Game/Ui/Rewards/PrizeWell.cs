namespace Brindlex.Ui;

/// <summary>A reward in a dark well with its amount below it. Lit, it is ringed and glows.</summary>
public class PrizeWell : Box
{
    static readonly Skin lit = Kit.Well with { Fill = new(0xB0502E, 0x4A1E46), Stroke = Kit.Ring(Kit.Amber, 3) };

    readonly Box godRay = new() { Skin = Kit.Glow(Kit.AmberLight, .9f), Active = false };

    /// <param name="width">It is about as high.</param>
    public PrizeWell(float width = 124)
    {
        Skin = Kit.Well;
        Place = Centre(width, width + 2);
        Item = new GenericRewardItemPro(MathF.Round(width * .24f))
        {
            Place = Fill(width * .2f, 10, width * .2f, width * .4f - 8),
        };
        Item.Amount.Place = AcrossBottom(-width * .31f, width * .3f, -width * .18f);
        Children = [godRay, Item];
    }

    public GenericRewardItemPro Item { get; }

    public bool Lit
    {
        get => godRay.Active;
        set
        {
            godRay.Active = value;
            Skin = value ? lit : Kit.Well;
        }
    }
}
