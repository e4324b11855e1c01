namespace Brindlex.App;

/// <summary>
/// The body of the common modals: title, a window for pictures, text, and room for one row of buttons. It is as high as
/// they need.
/// </summary>
public sealed class NoticeBox : HostBox
{
    const float TextWidth = 472,
        LeastTextHeight = 70,
        MostTextHeight = 330,
        ButtonRoom = 122;

    readonly ZText description;

    public NoticeBox(HostMood mood, string titleKey = "", string textKey = "")
        : base(312, mood, new Translateable(titleKey).Translate())
    {
        Children =
        [
            Treat = new Box
            {
                Skin = Kit.Treat,
                Place = At(40, 118, 480, 132),
                Active = false,
            },
            description = new ZText("", 23, Kit.SoftInk),
        ];
        Text = new Translateable(textKey).Translate();
    }

    public Box Treat { get; }

    /// <summary>Opens the window with these in it.</summary>
    public IReadOnlyList<Node> Pictures
    {
        init
        {
            Treat.Children = value;
            Treat.Active = true;
            Arrange();
        }
    }

    public bool TextTags
    {
        set => description.Tags = value;
    }

    public string Text
    {
        set
        {
            description.Text = value;
            Arrange();
        }
    }

    /// <summary>A place in the row of buttons, which runs from 40 to 520.</summary>
    public static Place ButtonAt(float left = 40, float width = 480) => FromBottom(left, 26, width, 80);

    /// <summary>A button that Enter presses too.</summary>
    /// <param name="afterPause">See <see cref="Shortcut.AfterPause"/>.</param>
    public static ZButton MainButton(string textKey, Place? place = null, bool afterPause = false) =>
        new(Kit.Primary, new Translateable(textKey).Translate())
        {
            Place = place ?? ButtonAt(),
            ButtonSound = "buttonClick",
            Components = [new Shortcut(Key.Enter) { AfterPause = afterPause }],
        };

    /// <summary>
    /// The one that declines. The key cursor starts here if the box has no <see cref="MainButton"/>, and waits, since an offer
    /// that a hurried Enter declines may not come again.
    /// </summary>
    public static ZButton SideButton(string textKey, Place place) =>
        new(Kit.Secondary, new Translateable(textKey).Translate())
        {
            Place = place,
            ButtonSound = "buttonBack",
            Components = [new Shortcut(Key.Enter) { Fallback = true, AfterPause = true }],
        };

    void Arrange()
    {
        var top = Treat.Active ? 264 : 116;
        var height = Math.Clamp(MathF.Ceiling(description.Measure(TextWidth).Y) + 4, LeastTextHeight, MostTextHeight);
        description.Place = At(44, top, TextWidth, height);
        Place = Centre(560, top + height + ButtonRoom, y: -60);
    }
}
