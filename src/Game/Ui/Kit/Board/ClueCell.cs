/*
 * Draws a board cell from a few independent properties. Row, Taken, Double and Picked go through
 * Change, which calls Show when a value is new, and Show works out the whole look again from all
 * four. The order of setting them therefore does not matter, and clearing Taken brings back the
 * look that the others describe. Stamp and Subject only set their own pictures.
 */
namespace Brindlex.Ui;

/// <summary>A cell of the board, 114 x 118 or higher. The lower its row, the hotter its amber.</summary>
public class ClueCell : ZButton
{
    static readonly ButtonStyle cell = new(0xFFF8EA, 0xFFE7C2, 0xC79A68, .75f, Kit.Ink)
    {
        Radius = 20,
        LipDepth = 7,
        Shadow = Kit.SmallShadow,
        Sound = "",
    };
    /// <summary>
    /// Indexed by Row, from the palest at 0 to the hottest at 2.
    /// </summary>
    static readonly ButtonStyle[] rows =
    [
        cell,
        cell with
        {
            Top = 0xFFE49B,
            Bottom = 0xFFC554,
            Lip = 0xC07B1C,
        },
        cell with
        {
            Top = 0xFFBE5C,
            Bottom = 0xFF9434,
            Lip = 0xB6520F,
        },
    ];
    static readonly ButtonStyle rose = cell with
    {
        Top = Kit.Accent.Top,
        Bottom = Kit.Accent.Bottom,
        Lip = Kit.RoseLip,
        Shine = .35f,
    };
    static readonly Skin hollow = new()
    {
        Fill = new(0x7E789C, 0x696388),
        Radius = 20,
        Inner = new(0, 4, 6, Kit.Night.Fade(.35f)),
    };

    readonly Box used = new() { Skin = hollow, Place = Fill(bottom: 2) };
    readonly Picture stamp = new() { Place = Centre(80, 80) };
    readonly Token token = new() { Place = FromRight(-10, -14, 54, 54), Active = false };

    public ClueCell(int row = 0, string value = "")
        : base(null, value, "xp")
    {
        // Without this, a cell that is disabled would lose its row's colour to the disabled style.
        DisabledStyle = null;
        ButtonSound = "";
        Label.Font = Face.Display;
        Children = [used, token];
        Components = [new Shortcut(Key.Enter)];
        used.Add(stamp);
        Row = row;
        // Row 0 equals the field's default, so setting it may change nothing; this call gives such
        // a cell its first look.
        Show();
    }

    public int Row
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Played: a grey hollow without a number.</summary>
    public bool Taken
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>A daily double that has been found: rose with a star.</summary>
    public bool Double
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Ringed and glowing.</summary>
    public bool Picked
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The picture on a taken cell, such as "kit/paw".</summary>
    public string? Stamp
    {
        get => stamp.Path;
        set => stamp.Path = value;
    }

    /// <summary>The picture on its corner.</summary>
    public string? Subject
    {
        get => token.Path;
        set
        {
            token.Path = value;
            // Null clears the picture and hides the token with it.
            token.Active = value != null;
        }
    }

    protected Node StampPicture => stamp;
    protected Node SubjectToken => token;

    protected override void Arrange()
    {
        Label.TextSize = 42;
        Label.Place = Fill(left: 5, right: 5);
        // The number and the icon share the middle of the cell, so just one of them is active.
        Label.Active = !Double;
        LabelIcon.Place = Centre(84, 84);
        LabelIcon.Active = Double;
    }

    void Change<T>(ref T stored, T value)
    {
        if (Set(ref stored, value))
            Show();
    }

    void Show()
    {
        // Double goes before the row's colour. Rows past the last style keep the hottest: row 4 is
        // clamped to index 2.
        var style = Double ? rose : rows[Math.Clamp(Row, 0, rows.Length - 1)];
        // The copy made by "with" leaves the shared static styles as they are.
        if (Picked)
            style = style with { Ring = Kit.Cream, Glow = new(0, 0, 30, Kit.Amber.Fade(.8f), Spread: 8) };
        // Taken wins over the rest: a picked or double cell loses its style and front, shows the
        // hollow and is no longer a key stop.
        Style = Taken ? null : style;
        Front.Active = !Taken;
        used.Active = Taken;
        IsKeyStop = !Taken;
    }
}
