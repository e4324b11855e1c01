namespace Brindlex.Ui;

/// <summary>A quiet dark pill: a time left, a level needed.</summary>
public sealed class Tag(string text, string? picture = null) : Chip(Dark, 38, text, picture)
{
    public static readonly ChipStyle Dark = new(
        new() { Fill = Kit.Night.Fade(.62f), Radius = Corners.Pill },
        Face.Body,
        Kit.Cream
    )
    {
        Text = .47f,
        Margin = .42f,
        IconMargin = .26f,
        Gap = .16f,
    };

    /// <summary>A rose strip that comes out of a card's left edge.</summary>
    public static readonly ChipStyle Ribbon = Dark with
    {
        Skin = new()
        {
            Fill = Kit.RoseFill,
            Radius = Corners.Right(22),
            Highlight = Kit.Shine(.3f, 2),
            Shadow = Kit.SmallShadow,
        },
        Text = .42f,
    };

    /// <summary>A player's title, 30 high.</summary>
    public static readonly ChipStyle Plaque = new(
        new()
        {
            Fill = new(0xFFDC78, 0xF0982A),
            Radius = 9,
            Highlight = Kit.Shine(.6f, 2),
            Shadow = Kit.Shadow(4, 8, .35f),
        },
        Face.Body,
        Kit.Ink
    )
    {
        Margin = 1.1f,
    };

    /// <summary>A multiplier or bonus that pops over a reward.</summary>
    public static readonly ChipStyle Boost = new(
        new()
        {
            Fill = Kit.AmberFill,
            Radius = Corners.Pill,
            Highlight = Kit.Shine(.7f, 2),
            Shadow = Kit.Shadow(6, 12, .5f),
        },
        Face.Display,
        Kit.Ink
    )
    {
        Text = .6f,
        Margin = .3f,
    };

    /// <summary>What was found in a clue, 64 high.</summary>
    public static readonly ChipStyle Find = new(
        new()
        {
            Fill = Kit.Plum8,
            Radius = Corners.Pill,
            Stroke = new(3, Kit.Plum4),
            Shadow = Kit.SmallShadow,
        },
        Face.Display,
        Kit.Cream
    )
    {
        Text = .44f,
        Icon = .69f,
        Gap = .06f,
        Margin = .19f,
        IconMargin = .156f,
    };
}
