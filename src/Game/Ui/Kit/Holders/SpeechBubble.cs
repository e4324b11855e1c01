/*
 * Draws a paper bubble whose tail is a separate child box. SetTail picks the tail's picture, its
 * place and the bubble's pivot together, so that Open grows the bubble out of the tail. It may be
 * called again later to move the tail. Explaining builds on the plain constructor and then
 * rearranges the label to make room for a title.
 */
namespace Brindlex.Ui;

public enum BubbleTail
{
    None,
    Left,
    Right,
    Down,
    Up,
}

/// <summary>Cream paper with a tail, for the host's words and for explanations. Its pivot is where the tail starts.</summary>
public class SpeechBubble : Box
{
    static readonly Skin left = TailSkin(0xFFF2DF, "M34 2C26 18 16 28 2 34C14 40 26 38 34 34Z", 34, 40);
    static readonly Skin down = TailSkin(0xFFEBD0, "M4 0H72C66 22 50 40 28 50C34 30 24 12 4 0Z", 80, 52);
    static readonly Skin up = TailSkin(0xFFFAF1, "M2 34C18 26 28 16 34 2C40 14 38 26 34 34Z", 40, 34);

    /// <summary>
    /// First among the children, so that the words are drawn over it.
    /// </summary>
    readonly Box tail = new();

    /// <param name="at">How far along its edge the tail sits, from the left or the top.</param>
    public SpeechBubble(string text = "", BubbleTail side = BubbleTail.None, float at = .5f, float textSize = 26)
    {
        Skin = Kit.Speech;
        Children = [tail, Label = new ZText(text, textSize, Kit.Ink) { Place = Fill(24, 12, 24, 12) }];
        SetTail(side, at);
    }

    public ZText Label { get; }
    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    /// <summary>An explanation: a title over quiet text, 274 wide as a rule.</summary>
    public static SpeechBubble Explaining(
        string title,
        string text,
        Place place,
        BubbleTail side = BubbleTail.Up,
        float at = .89f
    )
    {
        var bubble = new SpeechBubble(text, side, at, 18) { Place = place };
        bubble.Add(new ZText(title, 26, Kit.Ink, Face.Display) { Place = Across(14, 30, 22), Align = TextAlign.Left });
        var label = bubble.Label;
        // The title takes 14 to 44 from the top, so the text starts at 50 instead of the
        // constructor's 12.
        label.Place = Fill(22, 50, 22, 12);
        label.Color = Kit.SoftInk;
        label.Align = TextAlign.Left;
        label.Vertical = TextVertical.Top;
        return bubble;
    }

    /// <summary>
    /// Heights count from the bottom in anchors and pivots but from the top in the parameter, hence
    /// 1 - at: .25 on a side edge becomes .75. Pivot and anchor must stay the same point.
    /// </summary>
    public void SetTail(BubbleTail side, float at = .5f)
    {
        (tail.Skin, Pivot, var place) = side switch
        {
            BubbleTail.Left => (left, new Vec2(0, 1 - at), Anchored((0, 1 - at), 34, 40, x: -9)),
            BubbleTail.Right => (left with { Mirror = true }, new Vec2(1, 1 - at), Anchored((1, 1 - at), 34, 40, x: 9)),
            BubbleTail.Down => (down, new Vec2(at, 0), Anchored((at, 0), 80, 52, y: -23)),
            BubbleTail.Up => (up, new Vec2(at, 1), Anchored((at, 1), 40, 34, y: 9)),
            _ => ((Skin?)null, new Vec2(.5f, .5f), Fill()),
        };
        tail.Place = place;
    }

    /// <summary>Grows from its tail.</summary>
    public Tween Open() => this.Appear(.28f);

    /// <summary>
    /// The grid is the space the outline is drawn in. SetTail places each tail at the same size, so
    /// change both together.
    /// </summary>
    static Skin TailSkin(Color color, string outline, float width, float height) =>
        new()
        {
            Fill = color,
            Outline = outline,
            Grid = (width, height),
        };
}
