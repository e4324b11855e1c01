namespace Brindlex.Ui;

/// <summary>A large button in colours of its own (<see cref="Kit.Tile"/>): a title, a line below it, a picture on the right.</summary>
public class Tile : ZButton
{
    readonly ButtonStyle open;
    readonly Tag lockTag = new("", Glyph.Lock)
    {
        Place = At(20, 74, 0, 38),
        Align = TextAlign.Left,
        Active = false,
    };

    public Tile(ButtonStyle style, string title, string? picture, string line = "")
        : base(style)
    {
        open = style;
        Front.Children =
        [
            Art = new Picture(picture) { Place = RightMiddle(14, 106, 106) },
            Title = new ZText(title, 32, font: Face.Display)
            {
                Place = new((0, 1), 1, (22, -56), (-104, -22)),
                Align = TextAlign.Left,
                Shadow = Kit.TextDrop,
            },
            Line = new ZText(line, 18)
            {
                Place = Fill(22, 60, 116, 10),
                Align = TextAlign.Left,
                Vertical = TextVertical.Top,
                LineHeight = 1.28f,
            },
            lockTag,
        ];
    }

    public ZText Title { get; }
    public ZText Line { get; }
    public Picture Art { get; }

    /// <summary>What would open it, such as "Level 5"; null when it is open. A locked tile still takes clicks, to explain itself.</summary>
    public string? LockedUntil
    {
        get;
        set
        {
            field = value;
            var locked = value != null;
            (Style, Art.Alpha, ButtonSound) = locked ? (Kit.LockedTile, .35f, "buttonDisabled") : (open, 1, open.Sound);
            Title.Color = Style.Text;
            Line.Active = !locked;
            lockTag.Active = locked;
            lockTag.Text = value ?? "";
        }
    }
}
