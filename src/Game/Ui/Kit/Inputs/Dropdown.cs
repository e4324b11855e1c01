/*
 * Lets the player pick one of several options from a list that the button opens and closes. The
 * rows are toggles of one group, so choosing one turns the last one off. Clicks and code both
 * choose through Value, which marks the row, copies its text to the button and closes the list.
 */
namespace Brindlex.Ui;

/// <summary>A button, 64 high, that shows one option and lists all below it when pressed. Add it after what the list covers.</summary>
public sealed class Dropdown : Node
{
    const float RowHeight = 54,
        Margin = 10;

    readonly ZButton button;
    readonly Box list;
    readonly ZToggle[] rows;

    public Dropdown(string[] options)
    {
        var group = new ToggleGroup();
        // In a group a click can only turn a row on, so clicking the chosen row again just closes
        // the list.
        rows = Make(
            options.Length,
            i => new ZToggle(options[i]) { Group = group, Place = Across(Margin + i * RowHeight, RowHeight, Margin) }
        );
        Children =
        [
            button = new ZButton(Kit.Secondary)
            {
                Content = [new Glyph(Glyph.Down, Kit.Lilac) { Place = RightMiddle(20, 26, 26) }],
            },
            list = new Box
            {
                Skin = Kit.Panel with { Radius = 32 },
                Touchable = true,
                Active = false,
                Children = rows,
                Place = AcrossBottom(
                    -options.Length * RowHeight - 2 * Margin - 6,
                    options.Length * RowHeight + 2 * Margin
                ),
            },
        ];
        button.SetAction(() => list.Active = !list.Active);
        foreach (var row in rows)
            row.Clicked += () => Value = Array.IndexOf(rows, row);
        // Fills in the button's text, and needs at least one option.
        Value = 0;
    }

    /// <summary>The index of the chosen option.</summary>
    public int Value
    {
        get;
        set
        {
            field = value;
            rows[value].IsToggled = true;
            button.Text = rows[value].Label.Text;
            list.Active = false;
        }
    }

    protected override void Deactivated() => list.Active = false;
}
