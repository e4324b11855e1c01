namespace Brindlex.Shop;

/// <summary>The small labels of the store.</summary>
public static class ShopChips
{
    static readonly Skin flag = new()
    {
        Radius = Corners.Pill,
        Stroke = new(3, Kit.Cream),
        Shadow = Kit.Shadow(4, 8, .35f),
    };
    static readonly Skin sash = new()
    {
        Fill = Kit.AmberFill,
        Radius = new(8, 28, 28, 8),
        Highlight = Kit.Shine(.7f, 2),
        Shadow = Kit.SmallShadow,
    };

    /// <summary>"20% more", 27 high.</summary>
    public static readonly ChipStyle Savings = new(
        new() { Fill = Kit.Cream, Radius = Corners.Pill },
        Face.Display,
        Kit.RoseInk
    )
    {
        Text = .63f,
        Margin = .26f,
    };

    /// <summary>A card's name, 48 high, that comes in over its left edge.</summary>
    public static readonly ChipStyle Sash = new(sash, Face.Display, Kit.Ink)
    {
        Text = .6f,
        Margin = .6f,
        IconMargin = .5f,
    };
    public static readonly ChipStyle MemberSash = Sash with
    {
        Skin = sash with { Fill = new(0x74F2CB, 0x2BD3A0) },
        Color = Kit.MintInk,
    };

    /// <summary>On the top edge of a tile, 32 high.</summary>
    public static ChipStyle Flag(Color ground, Color text) =>
        new(flag with { Fill = ground }, Face.Body, text) { Text = .47f, Margin = .47f };
}
