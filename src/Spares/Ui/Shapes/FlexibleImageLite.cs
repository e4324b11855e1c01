namespace Brindlex.Ui;

/// <summary>A rounded shape or picture with a colour at each corner.</summary>
public sealed class FlexibleImageLite : RoundedGraphic
{
    readonly Color[] corners = [Color.White, Color.White, Color.White, Color.White];

    /// <summary>The shape takes its picture's proportions.</summary>
    public bool PreserveAspect { get; init; }

    /// <summary>The middle of the picture covers the shape, where else all of it is stretched.</summary>
    public bool CropSprite { get; init; }

    public Color ColorTopLeft
    {
        get => corners[0];
        set => Change(ref corners[0], value);
    }
    public Color ColorTopRight
    {
        get => corners[1];
        set => Change(ref corners[1], value);
    }
    public Color ColorBottomLeft
    {
        get => corners[2];
        set => Change(ref corners[2], value);
    }
    public Color ColorBottomRight
    {
        get => corners[3];
        set => Change(ref corners[3], value);
    }
    public Color ColorTop
    {
        set => ColorTopLeft = ColorTopRight = value;
    }
    public Color ColorBottom
    {
        set => ColorBottomLeft = ColorBottomRight = value;
    }

    /// <summary>Its own colour, then top left, top right, bottom left and bottom right.</summary>
    public Color[] Colors
    {
        get => [Color, .. corners];
        set
        {
            Color = value[0];
            value[1..].CopyTo(corners, 0);
            SetVerticesDirty();
        }
    }

    /// <summary>Each corner is drawn with the radius named after its mirror image: top left rounds the top right.</summary>
    public override Corners DrawnRadii
    {
        get
        {
            var radii = Clamped(
                BorderRadii.TopLeft + BorderRadii.BottomLeft,
                BorderRadii.TopRight + BorderRadii.BottomRight
            );
            return new(radii.TopRight, radii.TopLeft, radii.BottomLeft, radii.BottomRight);
        }
    }

    protected override Vec2 DrawnSize => PreserveAspect ? Fitted(PictureSize, Size) : Size;

    Vec2 PictureSize => Sprite == null ? Size : Pictures.Size(Sprite);

    protected override Color ColorAt(Vec2 part) => Blend(corners, part);

    protected override Vec2 OnPicture(Vec2 part) =>
        CropSprite ? .5f + (part - .5f) * Fitted(DrawnSize, PictureSize) / PictureSize : part;

    static Vec2 Fitted(Vec2 shape, Vec2 room) => shape * Math.Min(room.X / shape.X, room.Y / shape.Y);
}
