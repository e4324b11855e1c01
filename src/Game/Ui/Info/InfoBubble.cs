namespace Brindlex.Ui;

/// <summary>
/// An explanation that grows out of its parent, towards the middle of the screen and above all else. It is as high as its
/// words need and stays inside the canvas.
/// </summary>
public class InfoBubble : SpeechBubble
{
    const float Margin = 22,
        ScreenEdge = 12;

    readonly ZText header = new("", 26, Kit.Ink, Face.Display),
        footer = new("", 18, Kit.RoseInk);
    Pressable? closeButton;
    Lift? lift;

    public InfoBubble(float width = 274)
        : base(textSize: 18)
    {
        Active = false;
        Place = Centre(width, 100);
        Label.Color = Kit.SoftInk;
        Children = [header, footer];
        header.Align = Label.Align = footer.Align = TextAlign.Left;
    }

    public SortingLayer Layer { get; init; } = SortingLayer.Modals;
    public bool Visible { get; private set; }
    public string Header
    {
        get => header.Text;
        set => header.Text = value;
    }
    public string Footer
    {
        get => footer.Text;
        set => footer.Text = value;
    }

    /// <summary>Lies under the words, such as a clock.</summary>
    public Node? Attachment
    {
        get;
        init => field = value == null ? null : Add(value);
    }

    public void SetTexts(string headerText, string bodyText, string footerText = "")
    {
        Header = headerText;
        Text = bodyText;
        Footer = footerText;
    }

    /// <param name="target">The point of the canvas that it points at; without one, its parent.</param>
    public void Show(Vec2? target = null)
    {
        this.CancelTweens();
        Visible = true;
        Alpha = 1;
        Scale = 1;
        PointAt(target, Stack());
        Open();
    }

    public void Hide()
    {
        if (!Visible)
            return;
        Visible = false;
        this.FadeOut(.14f);
    }

    /// <summary>Makes all of it a button that hides it. Otherwise taps go through it.</summary>
    protected void AddCloseButton()
    {
        closeButton = Add(new Pressable { Name = "CloseBubble", IsKeyStop = false });
        closeButton.SetAction(Hide);
    }

    protected override void Activated() => lift = Lift(Layer, 20, touchable: closeButton != null);

    protected override void Deactivated()
    {
        lift?.End();
        Visible = false;
        Active = false;
    }

    float Stack()
    {
        var top = 16f;
        foreach (var line in (ZText[])[header, Label, footer])
        {
            var height = line.Text == "" ? 0 : MathF.Ceiling(line.Measure(Width - 2 * Margin).Y) + 4;
            line.Place = Across(top, height, Margin);
            top += height;
        }
        if (Attachment is { Active: true } attached)
        {
            top += attached is ClockWithInfoText ? 26 : 4;
            attached.Place = TopCentre(top, attached.Width, attached.Height);
            top += attached.Height + 4;
        }
        return top + 14;
    }

    void PointAt(Vec2? target, float height)
    {
        var anchor = target ?? Parent!.CanvasCentre;
        var width = Width;
        var reach = (World.CanvasSize.X - width) / 2 - ScreenEdge;
        var shift = Math.Clamp(anchor.X, -reach, reach) - anchor.X;
        var below = anchor.Y > 0;
        // The tip of either tail lies beside the middle of its foot.
        var tail = Math.Clamp(width / 2 - shift + (below ? -14 : 12), 48, width - (below ? 48 : 68));
        var distance = ((target == null ? Parent!.Height : 0) + height) / 2 + (below ? 26 : 50);
        SetTail(below ? BubbleTail.Up : BubbleTail.Down, tail / width);
        var from = anchor - Parent!.CanvasCentre;
        Place = Centre(width, height, from.X + shift, from.Y + (below ? -distance : distance));
    }
}
