namespace Brindlex.Ui;

/// <summary>A themed category as a card with its event's picture, a little higher than wide.</summary>
public sealed class CategoryCard : Box
{
    static readonly Skin skin = new() { Fill = Kit.CreamFill, Shadow = Kit.SmallShadow };

    readonly Picture icon;

    public CategoryCard(string? icon = null) =>
        Children = [this.icon = new Picture(icon) { Place = new((.15f, .15f), (.85f, .85f), 0, 0) }];

    public string? Icon
    {
        set => icon.Path = value;
    }

    protected override void Created() => Resized();

    protected override void Resized() => Skin = skin with { Radius = MathF.Round(Width * .17f) };
}
