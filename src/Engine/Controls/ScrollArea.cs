namespace Brindlex.Engine;

/// <summary>
/// A window on content that is longer than it: <c>new ScrollArea(rows = new Column(8) { FitContent = true })</c>.
/// It follows drags, the wheel and the keys, flings, springs back from beyond its ends and may snap to pages.
/// </summary>
public class ScrollArea : Box, IDragTarget, IWheelTarget, IArrowTarget
{
    const float Friction = 3.5f,
        Pull = 14,
        WheelStep = 110,
        RevealMargin = 90,
        Resistance = .4f,
        ThumbWidth = 8,
        LeastRangeForThumb = 8;

    readonly Box thumb = new() { Active = false };
    float scrolled,
        speed,
        draggedNow;
    float? goal;
    bool dragging;
    Tween? glide;

    public ScrollArea(Node content, bool horizontal = false)
    {
        Content = content;
        Horizontal = horizontal;
        Clips = true;
        Touchable = true;
        Children = [content, thumb];
    }

    public event Action? Changed;

    public Node Content { get; }
    public bool Horizontal { get; }

    /// <summary>Whether the user can move it.</summary>
    public bool CanScroll { get; set; } = true;

    /// <summary>With one it comes to rest on a multiple of it.</summary>
    public float PageLength { get; set; }

    /// <summary>With one, a bar at the right edge shows where a vertical area is.</summary>
    public Skin? Thumb
    {
        get => thumb.Skin;
        set => thumb.Skin = value;
    }

    /// <summary>How much longer the content is than the window.</summary>
    public float Range => Math.Max(0, Horizontal ? Content.Width - Width : Content.Height - Height);

    /// <summary>Units from the top or the left. Setting it lays the content out first and stops all motion.</summary>
    public float Scrolled
    {
        get => scrolled;
        set => ScrollTo(value);
    }

    /// <summary>1 at the top and 0 at the bottom; 0 at the left and 1 at the right.</summary>
    public float Normalized
    {
        get => Flip(Range > 0 ? Math.Clamp(scrolled / Range, 0, 1) : 0);
        set
        {
            Layout.ArrangeBranch(this);
            ScrollTo(Flip(value) * Range);
        }
    }

    /// <summary>How much of each end lies under something else, such as a bar. It counts as outside the window.</summary>
    public (float Start, float End) Covered { get; set; }

    internal float WindowLength => (Horizontal ? Width : Height) - Covered.Start - Covered.End;
    internal bool IsMoving => goal != null || glide is { Done: false };

    bool IArrowTarget.TakesArrows => CanScroll && Range > 0;

    /// <returns>The tween, if it takes time.</returns>
    public Tween? ScrollTo(float distance, float seconds = 0, Ease ease = Ease.OutCubic)
    {
        StopMotion();
        Layout.ArrangeBranch(this);
        distance = Math.Clamp(distance, 0, Range);
        if (seconds > 0)
            return glide = this.Animate(scrolled, distance, seconds, Show, ease);
        Show(distance);
        return null;
    }

    /// <summary>Brings a part of the content as near to the middle as it can come.</summary>
    public Tween? ScrollTo(Node part, float seconds = 0, Ease ease = Ease.OutCubic)
    {
        Layout.ArrangeBranch(this);
        return ScrollTo(scrolled + PastMiddle(part), seconds, ease);
    }

    /// <summary>Whether the middle of a part lies in the window.</summary>
    internal bool Shows(Node part) => Math.Abs(PastMiddle(part)) < WindowLength / 2;

    /// <summary>False for what lies beside the content, such as the next page of a carousel.</summary>
    internal bool CouldShow(Node part)
    {
        var offset = FromCanvas(part.CanvasCentre) - FromCanvas(CanvasCentre);
        return Horizontal ? Math.Abs(offset.Y) < Height / 2 : Math.Abs(offset.X) < Width / 2;
    }

    internal float DistanceToShow(Node part) => Math.Abs(PastMiddle(part)) - WindowLength / 2;

    /// <summary>Glides just so far that a part, with the card that it stands on, lies well inside the window.</summary>
    internal void Reveal(Node part)
    {
        while (part.Parent is { } holder && holder != Content && HalfLength(holder) <= WindowLength / 4)
            part = holder;
        var room = Math.Max(0, WindowLength / 2 - HalfLength(part) - RevealMargin);
        var past = PastMiddle(part);
        if (CanScroll)
            GlideTo(scrolled + past - Math.Clamp(past, -room, room));
    }

    /// <summary>Glides on from where it is heading; with pages, by one page.</summary>
    /// <returns>False if it is at that end already.</returns>
    internal bool ScrollBy(float distance)
    {
        if (!CanScroll || dragging)
            return false;
        var from = goal ?? scrolled;
        GlideTo(PageLength > 0 ? (MathF.Round(from / PageLength) + Math.Sign(distance)) * PageLength : from + distance);
        return Math.Abs(goal!.Value - from) >= 1;
    }

    public void StopMotion()
    {
        speed = 0;
        goal = null;
        glide?.Cancel();
    }

    protected override void Update()
    {
        var delta = World.Delta;
        if (delta <= 0)
            return;
        if (dragging)
        {
            speed = float.Lerp(speed, draggedNow / delta, Math.Min(1, delta * 20));
            draggedNow = 0;
            return;
        }
        if (glide is { Done: false })
            return;
        if (goal != null || scrolled < 0 || scrolled > Range)
            Approach(Math.Clamp(goal ?? scrolled, 0, Range), delta);
        else if (speed != 0)
        {
            speed = Math.Abs(speed) < 12 ? 0 : speed * MathF.Exp(-Friction * delta);
            Show(scrolled + speed * delta);
        }
    }

    protected override void Deactivated()
    {
        dragging = false;
        speed = 0;
    }

    bool IDragTarget.Takes(Drag drag) =>
        CanScroll && Range > 0 && Horizontal == Math.Abs(drag.Total.X) > Math.Abs(drag.Total.Y);

    void IDragTarget.BeginDrag(Drag drag)
    {
        StopMotion();
        dragging = true;
    }

    void IDragTarget.Dragged(Drag drag)
    {
        var step = Forward(drag.Step) * (scrolled < 0 || scrolled > Range ? Resistance : 1);
        draggedNow += step;
        Show(scrolled + step);
    }

    void IDragTarget.EndDrag(Drag drag)
    {
        dragging = false;
        if (PageLength > 0)
            goal = MathF.Round(scrolled / PageLength + Math.Clamp(speed * .25f / PageLength, -.49f, .49f)) * PageLength;
    }

    void IWheelTarget.Wheel(float notches) => ScrollBy(-notches * WheelStep);

    bool IArrowTarget.Arrow(Vec2 way) => Forward(way) != 0 && ScrollBy(-Forward(way) * WheelStep);

    private protected override void ChildrenChanged()
    {
        if (Content.Parent != this)
            return;
        Content.PutCorner(Horizontal ? 0 : (Width - Content.Width) / 2, Horizontal ? (Height - Content.Height) / 2 : 0);
        PlaceThumb();
    }

    void GlideTo(float distance)
    {
        StopMotion();
        goal = Math.Clamp(distance, 0, Range);
    }

    float HalfLength(Node part)
    {
        var half = KeyStops.HalfSize(part);
        return Horizontal ? half.X : half.Y;
    }

    float PastMiddle(Node part) =>
        -Forward(FromCanvas(part.CanvasCentre) - FromCanvas(CanvasCentre)) - (Covered.Start - Covered.End) / 2;

    void Approach(float target, float delta)
    {
        speed = 0;
        var arrived = Math.Abs(target - scrolled) < .5f;
        if (arrived)
            goal = null;
        Show(arrived ? target : float.Lerp(target, scrolled, MathF.Exp(-Pull * delta)));
    }

    void Show(float distance)
    {
        if (distance == scrolled)
            return;
        scrolled = distance;
        Content.Offset = Horizontal ? (-distance, 0) : (0, distance);
        PlaceThumb();
        Changed?.Invoke();
    }

    void PlaceThumb()
    {
        if (thumb.Parent == null)
            return;
        var shown = Thumb != null && !Horizontal && Range >= LeastRangeForThumb;
        thumb.Active = shown;
        if (!shown)
            return;
        var length = MathF.Round(Math.Max(48, Height * Height / Content.Height));
        var place = Place.FromRight(2, 0, ThumbWidth, length);
        if (thumb.Place != place)
            thumb.Place = place;
        thumb.Offset = (0, (length - Height) * (1 - Normalized));
    }

    float Forward(Vec2 step) => Horizontal ? -step.X : step.Y;

    float Flip(float part) => Horizontal ? part : 1 - part;
}
