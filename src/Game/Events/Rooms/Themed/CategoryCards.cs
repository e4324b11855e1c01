namespace Brindlex.Events;

/// <summary>Two themed categories fanned out like cards, and an empty place for one more: 264 x 140.</summary>
public sealed class CategoryCards : Node
{
    public static readonly Skin Card = new()
    {
        Fill = Kit.CreamFill,
        Radius = 18,
        Shadow = Kit.SmallShadow,
    };

    readonly Picture[] icons = Make(2, _ => new Picture { Place = Centre(72, 72) });

    public CategoryCards() =>
        Children = [
            new Box
            {
                Skin = Kit.EmptySlot,
                Place = At(156, 16, 104, 120),
                Rotation = -9,
                Children = [new Glyph(Glyph.Plus, Kit.Lilac) { Place = Centre(36, 36, x: 8) }],
            },
            new Box
            {
                Skin = Card,
                Place = At(80, 6, 104, 120),
                Children = [icons[1]],
            },
            new Box
            {
                Skin = Card,
                Place = At(4, 16, 104, 120),
                Rotation = 9,
                Children = [icons[0]],
            },
        ];

    public string? Icon
    {
        set => Array.ForEach(icons, icon => icon.Path = value);
    }
}
