namespace Brindlex.Ui;

/// <summary>A picture with the size and the offset from its parent's middle at which it looks right.</summary>
public readonly record struct PositionedSprite(string Sprite, Vec2 SizeDelta, Vec2 AnchoredPosition);

public static class PositionedSpriteExtensions
{
    public static void SetPositionedSprite(this Picture image, PositionedSprite positioned)
    {
        image.Path = positioned.Sprite;
        image.Place = Centre(
            positioned.SizeDelta.X,
            positioned.SizeDelta.Y,
            positioned.AnchoredPosition.X,
            positioned.AnchoredPosition.Y
        );
    }
}
