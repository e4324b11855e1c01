/*
 * Builds a lit sign from a body, a face, a title and four bulb rows. Text, style, creation and
 * resizing all lead to Arrange, which places every part from the current style and size. The upper
 * and lower rows run along the edges, and the other two are single bulbs at the sides.
 */
namespace Brindlex.Ui;

/// <summary>A name in lights. It hangs from the top of its place.</summary>
public sealed class Sign : Box
{
    const float LeastWidth = 280;
    const float MostWidth = 480;
    const float BesideText = 110;

    readonly Box face = new();
    readonly BulbRow[] bulbs = Make(4, _ => new BulbRow());

    public Sign(string text = "", SignStyle? style = null)
    {
        Place = Centre(400, 88);
        Children = [face, .. bulbs, Label = ZText.Title(text, 40, Fill())];
        Label.Wrap = false;
        // Last, because it runs Arrange, which needs the label and a style. FitsText is still
        // false here, so the fitted width comes with a later Arrange.
        Style = style ?? SignStyle.Show;
    }

    public ZText Label { get; }

    /// <summary>Takes the width that its text asks for, from 280 to 480, in place of its place's.</summary>
    public bool FitsText { get; init; }

    public string Text
    {
        get => Label.Text;
        set
        {
            Label.Text = value;
            Arrange();
        }
    }

    public SignStyle Style
    {
        get;
        set
        {
            field = value;
            Label.TextSize = value.TextSize;
            Arrange();
        }
    }

    public Tween SwingDown()
    {
        this.FadeIn();
        return this.SlideFrom((0, Height), .36f, Ease.OutBack);
    }

    protected override void Created() => Arrange();

    protected override void Resized() => Arrange();

    void Arrange()
    {
        // Text 200 wide gives 310; 100 would give 210 and is raised to 280.
        if (FitsText)
            Width = Math.Clamp(Label.Measure().X + BesideText, LeastWidth, MostWidth);
        var lip = Style.Body.Lip.Depth;
        var (inset, size) = (Style.BulbInset, Style.BulbSize);
        // The inset runs to the bulb's middle: inset 12 and size 8 put its edge at 8.
        var edge = inset - size / 2;
        Skin = Style.Body;
        face.Skin = Style.Face;
        face.Place = Fill(Style.Rim, Style.Rim, Style.Rim, Style.Rim + lip);
        Label.Place = Fill(28, 10, 28, 14 + lip);
        bulbs[0].Place = Across(edge, size, 30 - size / 2);
        bulbs[1].Place = AcrossBottom(edge + lip, size, 30 - size / 2);
        // A square place leaves a BulbRow no length to fill, so it draws one bulb.
        bulbs[2].Place = At(edge, (Height - lip - size) / 2, size, size);
        bulbs[3].Place = FromRight(edge, (Height - lip - size) / 2, size, size);
        foreach (var row in bulbs)
            row.Step = Style.BulbStep;
    }
}
