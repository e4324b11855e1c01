/*
 * Takes typed text, keys, clicks and drags and keeps the text, caret and selection in a TypedLine.
 * Changes to the text go through Edit, which redraws with Show and raises Changed only if the text
 * differs. Show is the one place that brings the label, ring, caret, selection and scrolling in
 * line with that state. The text lies on a sheet that slides sideways inside a clipping window,
 * and XOf and IndexAt translate between indexes and positions on that sheet.
 */
namespace Brindlex.Ui;

/// <summary>A well, 64 high, to type one line into: ringed rose while in use, red with a line below it on an error.</summary>
public sealed class TextField : Pressable, IKeyboardTarget, IDragTarget
{
    /// <summary>
    /// Extra width for the label, so that a long line runs on beyond the window, which does the
    /// clipping.
    /// </summary>
    const float FarRight = 100_000;

    // Before the first letter, for the caret.
    const float CaretRoom = 4;

    static readonly Skin darkWell = Kit.Well with { Radius = 22 };

    readonly Skin idle,
        inUse,
        wrong;
    readonly TypedLine line = new();
    readonly Node window,
        sheet;
    readonly ZText label,
        placeholder,
        error;
    readonly Box selection,
        caret;
    Tween? blinking;

    /// <param name="well">With <paramref name="ink"/>, for a field on another ground than the dark one.</param>
    public TextField(string hint = "", Skin? well = null, Color? ink = null, float indent = 22)
    {
        Skin = idle = well ?? darkWell;
        inUse = idle with { Stroke = Kit.Ring(Kit.Rose, 4) };
        wrong = idle with { Stroke = Kit.Ring(Kit.Red, 4) };
        Children =
        [
            window = new Node
            {
                Place = Fill(left: indent - CaretRoom, right: 18),
                Clips = true,
                Children =
                [
                    placeholder = new ZText(hint, 23, Kit.Lilac)
                    {
                        Place = Fill(left: CaretRoom),
                        Align = TextAlign.Left,
                        Wrap = false,
                    },
                    sheet = new Node
                    {
                        Place = Fill(left: CaretRoom),
                        Children =
                        [
                            selection = new Box(Kit.Rose.Fade(.6f)) { Active = false },
                            label = new ZText(color: ink)
                            {
                                Place = Fill(right: -FarRight),
                                Align = TextAlign.Left,
                                Wrap = false,
                                Tags = false,
                            },
                            caret = new Box(Kit.RoseLight) { Active = false },
                        ],
                    },
                ],
            },
            error = new ZText("", 15, Kit.RedLight) { Place = AcrossBottom(-28, 24, 22), Align = TextAlign.Left },
        ];
    }

    public event Action<string>? Changed;

    /// <summary>Enter was pressed.</summary>
    public event Action<string>? Submitted;

    public string Text
    {
        get => line.Text;
        // Setting it from code raises Changed too, if the text differs.
        set => Edit(() => line.Reset(value));
    }
    public string Placeholder
    {
        get => placeholder.Text;
        set => placeholder.Text = value;
    }

    /// <summary>In UTF-16 units.</summary>
    public int Limit
    {
        get => line.Limit;
        set => line.Limit = value;
    }

    /// <summary>Empty for none.</summary>
    public string Error
    {
        get => error.Text;
        // Goes through Edit for the redraw only: the text stays the same, so Changed is not
        // raised.
        set => Edit(() => error.Text = value);
    }

    /// <summary>Rings it red without a line of its own.</summary>
    public bool IsWrong
    {
        get;
        set
        {
            field = value;
            Show(caret.Active);
        }
    }

    public bool Focused
    {
        get => Input.Focus == this;
        set
        {
            if (value != Focused)
                Input.Focus = value ? this : null;
            // Runs even when the focus stays where it was: a click in a focused field has moved
            // the caret, which must be drawn anew.
            Show(value);
        }
    }

    public override void Click()
    {
        line.MoveTo(IndexAt(Input.PointerPosition), select: false);
        Focused = true;
        base.Click();
    }

    protected override void Deactivated() => Focused = false;

    protected override void StateChanged()
    {
        // The visible caret stands for being in use. A field that becomes unusable lets go of the
        // keyboard.
        if (!Usable && caret.Active)
            Focused = false;
    }

    void IKeyboardTarget.Typed(string text) => Edit(() => line.Insert(text));

    void IKeyboardTarget.FocusChanged(bool focused) => Show(focused);

    void IKeyboardTarget.KeyDown(Key key, KeyModifiers modifiers)
    {
        if (key == Key.Enter)
            Submitted?.Invoke(Text);
        else
            Edit(() => HandleKey(key, modifiers.HasFlag(KeyModifiers.Shift), modifiers.HasFlag(KeyModifiers.Control)));
    }

    /// <summary>
    /// Only a mainly sideways drag selects text: (30, 10) is taken, (10, 30) is not.
    /// </summary>
    bool IDragTarget.Takes(Drag drag) => Usable && Math.Abs(drag.Total.X) > Math.Abs(drag.Total.Y);

    void IDragTarget.BeginDrag(Drag drag)
    {
        // Sets the fixed end of the selection, which Dragged then stretches to the pointer.
        line.MoveTo(IndexAt(drag.Start), select: false);
        Focused = true;
    }

    void IDragTarget.Dragged(Drag drag) => Edit(() => line.MoveTo(IndexAt(drag.Position), select: true));

    void HandleKey(Key key, bool shift, bool control)
    {
        switch (key)
        {
            case Key.Left or Key.Right:
                line.Move(key == Key.Right, shift);
                break;
            case Key.Home or Key.End:
                line.MoveTo(key == Key.Home ? 0 : Text.Length, shift);
                break;
            case Key.Backspace or Key.Delete:
                line.Erase(key == Key.Delete);
                break;
            case Key.A when control:
                line.SelectAll();
                break;
            case Key.V when control:
                line.Insert(Input.Clipboard);
                break;
            // With nothing selected the clipboard keeps what it has. For a cut it is filled first,
            // while the selection is still there to read.
            case Key.C or Key.X when control && line.Selected != "":
                Input.Clipboard = line.Selected;
                if (key == Key.X)
                    line.Insert("");
                break;
        }
    }

    void Edit(Action edit)
    {
        var before = Text;
        edit();
        Show(caret.Active);
        if (Text != before)
            Changed?.Invoke(Text);
    }

    void Show(bool focused)
    {
        label.Text = Text;
        placeholder.Active = Text == "";
        Skin =
            Error != "" || IsWrong ? wrong
            : focused ? inUse
            : idle;
        caret.Active = focused;
        // Each redraw starts the blinking over from a visible caret, so it stays solid while one
        // types.
        caret.Alpha = 1;
        selection.Active = focused && line.Start < line.End;
        blinking?.Cancel();
        if (!focused)
        {
            // Out of use, the field shows the start of its text again.
            sheet.Offset = 0;
            return;
        }
        var x = XOf(line.Caret);
        caret.Place = LeftMiddle(x > 0 ? x - 1 : -CaretRoom, 3, 30);
        selection.Place = LeftMiddle(XOf(line.Start), XOf(line.End) - XOf(line.Start), 34);
        // Never below zero, since Math.Clamp throws when its lower bound, x - room, exceeds x.
        var room = Math.Max(0, window.Width - CaretRoom - 4);
        var scrolled = -sheet.Offset.X;
        // Scrolls no further than it takes to show the caret. With room 300, text 500 wide and the
        // caret at 450, a scroll of 0 becomes 150; with the caret back at 100 it becomes 100. The
        // outer clamp stops at 500 - 300 = 200, so that no gap opens after the text when letters
        // are erased.
        sheet.Offset = (-Math.Clamp(Math.Clamp(scrolled, x - room, x), 0, Math.Max(0, XOf(Text.Length) - room)), 0);
        blinking = this.Animate(0, 1, 1.06f, part => caret.Alpha = part < .5f ? 1 : 0).Loop().Idle();
    }

    // Measured with a letter after it, since spaces at the end of a line have no width.
    float XOf(int index)
    {
        // Font, size and Tags must match the label's, or caret and clicks drift away from the
        // letters.
        using var layout = new TextLayout(
            Text[..index] + "|",
            new(label.Font, label.TextSize) { Align = TextAlign.Left, Tags = false }
        );
        return layout.Letters[^1].Position.X;
    }

    int IndexAt(Vec2 pointer)
    {
        // Moves the origin from the sheet's middle to its left edge, where XOf counts from: on a
        // sheet 400 wide, -150 becomes 50.
        var x = sheet.FromCanvas(pointer).X + sheet.Width / 2;
        var nearest = Text.Length;
        // Visits only the starts of whole characters, so the caret cannot land inside a surrogate
        // pair or between a letter and its accent. The end of the text is no such start, so the
        // search begins there; an empty text gives 0.
        foreach (var start in System.Globalization.StringInfo.ParseCombiningCharacters(Text))
            if (Math.Abs(XOf(start) - x) < Math.Abs(XOf(nearest) - x))
                nearest = start;
        return nearest;
    }
}
