/*
 * Puts a column's name on a fixed violet plate, with Text passing straight through to the label.
 */
namespace Brindlex.Ui;

/// <summary>The name of a column of the board, 114 x 94.</summary>
public class CategoryHead : Box
{
    public const float TextSize = 24;

    static readonly Skin head = new()
    {
        Fill = new(0x6A398F, 0x4A2569),
        Radius = 14,
        Highlight = Kit.Shine(.2f, 2),
    };

    public CategoryHead(string name = "")
    {
        Skin = head;
        // Of 114 x 94 these margins leave 100 x 86 for the name.
        Label = Add(new ZText(name, TextSize, font: Face.Display) { Place = Fill(7, 4, 7, 4) });
    }

    public ZText Label { get; }
    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }
}
