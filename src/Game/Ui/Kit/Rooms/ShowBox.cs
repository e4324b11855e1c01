namespace Brindlex.Ui;

/// <summary>
/// A panel 580 wide over <see cref="Kit.DeepDim"/>, with a sign on its upper edge and rays and a picture behind that.
/// Its place is the panel's; the picture takes up to 300 more above it.
/// </summary>
public class ShowBox : Node
{
    /// <param name="above">What stands behind the sign; places in it count from a box 580 x 300 that ends at the panel.</param>
    public ShowBox(float height, string title = "", SignStyle? style = null, params Node[] above)
    {
        Place = Centre(580, height, y: -120);
        var panel = new Box { Skin = Kit.Panel, Touchable = true };
        Children =
        [
            new Rays { Place = TopCentre(-652, 1120, 1120), HiddenBy = panel },
            new Box { Skin = Kit.Glow(0xFF8CC0, .7f), Place = TopCentre(-352, 480, 480) },
            new Node { Place = Across(-300, 300), Children = above },
            panel,
            Sign = new Sign(title, style ?? SignStyle.Violet) { Place = TopCentre(-36, 340, 88), FitsText = true },
            Close = IconButton.Close(),
        ];
        Close.Place = FromRight(-8, -20, 56, 56);
    }

    public Sign Sign { get; }
    public IconButton Close { get; }
}
