namespace Brindlex.Ui;

/// <summary>As much of a picture as covers its rectangle. Unlike <see cref="Fit.Cover"/>, it need not be the middle.</summary>
public sealed class CroppedImage : MeshGraphic
{
    Vec2 anchor = .5f;
    Vec2 cropOffset;

    public string? SourceSprite
    {
        get => Sprite;
        set => Sprite = value;
    }

    /// <summary>Which part is kept: 0 is the left or the bottom, 1 the right or the top.</summary>
    public Vec2 Anchor
    {
        get => anchor;
        set => Change(ref anchor, value);
    }

    /// <summary>Moves the window on, in lengths of the side that is not cropped.</summary>
    public Vec2 CropOffset
    {
        get => cropOffset;
        set => Change(ref cropOffset, value);
    }

    protected override void Build(Mesh mesh)
    {
        if (Sprite == null || Width <= 0 || Height <= 0)
            return;
        var (width, height) = Pictures.Size(Sprite);
        Vec2 whole = (width, height);
        var aspect = Width / Height;
        Vec2 window = width / height < aspect ? (width, width / aspect) : (height * aspect, height);
        var spare = whole - window;
        var wanted = cropOffset * (height, width) + spare * anchor;
        Vec2 from = (Math.Clamp(wanted.X, 0, Math.Max(0, spare.X)), Math.Clamp(wanted.Y, 0, Math.Max(0, spare.Y)));
        AddRectangle(mesh, from / whole, window / whole);
    }
}
