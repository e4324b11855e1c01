namespace Brindlex.Engine;

/// <summary>
/// Where a rectangle lies in its parent: two anchors in the parent's unit square (0, 0 is bottom left), and how far its
/// bottom left and top right corners are from them. Looks use the methods, which take distances from edges.
/// </summary>
public readonly record struct Place(Vec2 AnchorMin, Vec2 AnchorMax, Vec2 OffsetMin, Vec2 OffsetMax)
{
    /// <summary>From the parent's top left corner, as the reference pictures are measured.</summary>
    public static Place At(float left, float top, float width, float height) =>
        Pinned((0, 1), left, -top - height, width, height);

    /// <summary>
    /// As <see cref="At"/> in a parent that fills the least canvas. On a taller one its top goes down by a share of the extra
    /// height, from 0 to 1, and it grows by another.
    /// </summary>
    public static Place Spread(float left, float top, float width, float height, float down, float grow = 0) =>
        new(
            (0, 1 - down - grow),
            (0, 1 - down),
            (left, (down + grow) * Viewport.LeastHeight - top - height),
            (left + width, down * Viewport.LeastHeight - top)
        );

    public static Place FromBottom(float left, float bottom, float width, float height) =>
        Pinned((0, 0), left, bottom, width, height);

    public static Place FromRight(float right, float top, float width, float height) =>
        Pinned((1, 1), -right - width, -top - height, width, height);

    public static Place FromBottomRight(float right, float bottom, float width, float height) =>
        Pinned((1, 0), -right - width, bottom, width, height);

    /// <summary>All of the parent but these margins.</summary>
    public static Place Fill(float left = 0, float top = 0, float right = 0, float bottom = 0) =>
        new(0, 1, (left, bottom), (-right, -top));

    /// <summary>All of the parent but the same margin all round; a negative one reaches over it.</summary>
    public static Place Inset(float margin) => Fill(margin, margin, margin, margin);

    /// <summary>In the parent's middle, or so far right of it and above it. Also how to give a size in a row or column.</summary>
    public static Place Centre(float width, float height, float x = 0, float y = 0) =>
        Anchored(.5f, width, height, x, y);

    /// <summary>Centred from side to side, so far from the top.</summary>
    public static Place TopCentre(float top, float width, float height) =>
        Pinned((.5f, 1), -width / 2, -top - height, width, height);

    public static Place BottomCentre(float bottom, float width, float height) =>
        Pinned((.5f, 0), -width / 2, bottom, width, height);

    /// <summary>Centred from top to bottom, so far from the left.</summary>
    public static Place LeftMiddle(float left, float width, float height) =>
        Pinned((0, .5f), left, -height / 2, width, height);

    public static Place RightMiddle(float right, float width, float height) =>
        Pinned((1, .5f), -right - width, -height / 2, width, height);

    /// <summary>As wide as the parent but a margin on either side, so far from the top.</summary>
    public static Place Across(float top, float height, float margin = 0) =>
        new((0, 1), 1, (margin, -top - height), (-margin, -top));

    public static Place AcrossBottom(float bottom, float height, float margin = 0) =>
        new(0, (1, 0), (margin, bottom), (-margin, bottom + height));

    /// <summary>With its middle on a point of the parent's unit square, or so far right of it and above it.</summary>
    public static Place Anchored(Vec2 anchor, float width, float height, float x = 0, float y = 0) =>
        Pinned(anchor, x - width / 2, y - height / 2, width, height);

    static Place Pinned(Vec2 anchor, float x, float y, float width, float height) =>
        new(anchor, anchor, (x, y), (x + width, y + height));
}
