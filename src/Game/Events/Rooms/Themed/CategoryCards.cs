namespace Brindlex.Events;

/// <summary>Two themed categories fanned out, and an empty place for one more: 264 x 140.</summary>
public sealed class CategoryCards : Node
{
    readonly CategoryCard front = new() { Place = At(4, 16, 104, 120), Rotation = 9 },
        behind = new() { Place = At(80, 6, 104, 120) };

    public CategoryCards() =>
        Children = [
            new Box
            {
                Skin = Kit.EmptySlot,
                Place = At(156, 16, 104, 120),
                Rotation = -9,
                Children = [new Glyph(Glyph.Plus, Kit.Lilac) { Place = Centre(36, 36, x: 8) }],
            },
            behind,
            front,
        ];

    public string? Icon
    {
        set => front.Icon = behind.Icon = value;
    }
}
