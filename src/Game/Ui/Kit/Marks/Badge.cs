namespace Brindlex.Ui;

/// <summary>A ringed pill on a control's corner: red for a count or news, mint for "Free" and "New", amber for members.</summary>
public class Badge(string text = "!", ChipStyle? style = null) : Chip(style ?? Red, style == null ? 36 : 34, text)
{
    static readonly Skin ringed = new()
    {
        Radius = Corners.Pill,
        Stroke = new(3, Kit.Cream),
        Shadow = Kit.Shadow(4, 8, .4f),
    };

    public static readonly ChipStyle Red = new(ringed with { Fill = Kit.RedFill }, Face.Body, Kit.White)
    {
        Margin = .33f,
    };
    public static readonly ChipStyle Mint = new(ringed with { Fill = Kit.Mint }, Face.Body, Kit.MintInk)
    {
        Text = .53f,
        Margin = .47f,
    };
    public static readonly ChipStyle Amber = Mint with { Skin = ringed with { Fill = Kit.Amber }, Color = Kit.Ink };

    /// <summary>Shows a count up to "9+", and hides at none.</summary>
    public void Show(int count)
    {
        Text = count > 9 ? "9+" : $"{count}";
        if (count > 0 && !Active)
            this.Appear();
        Active = count > 0;
    }
}
