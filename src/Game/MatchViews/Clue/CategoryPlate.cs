namespace Brindlex.MatchViews;

/// <summary>The rose pill that names a clue's category. It grows to the right with its text, up to a limit.</summary>
public sealed class CategoryPlate : Box
{
    const float Margin = 28;

    readonly ZText label = new("", 26, Kit.White)
    {
        Place = Fill(left: Margin - 6, right: Margin - 6),
        Wrap = false,
        Tags = false,
    };
    readonly float widest;

    public CategoryPlate(float widest)
    {
        this.widest = widest;
        Skin = Kit.RosePlate;
        Pivot = (0, .5f);
        Add(label);
    }

    public string Text
    {
        get => label.Text;
        set
        {
            label.Text = value;
            Width = Math.Min(widest, MathF.Round(label.Measure().X + Margin * 2));
        }
    }
}
