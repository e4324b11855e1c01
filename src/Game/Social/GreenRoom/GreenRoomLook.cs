/*
 * Defines the shared Green Room styles, mostly as copies of Kit's skins with a few values
 * replaced, so the values not replaced here follow Kit.
 */
namespace Brindlex.Social;

/// <summary>The colours by which the Green Room is known wherever it appears.</summary>
public static class GreenRoomLook
{
    public const string Mark = "people/green-room-mark";

    /// <summary>
    /// Must stay above Wall, since static fields are set in the order they are written and Wall
    /// reads this one.
    /// </summary>
    public static readonly Color Brass = 0xD9A23C;
    public static readonly Color SoftText = 0xC6E8CE;
    public static readonly ButtonStyle Button = new(0x2A7F52, 0x1B663F, 0x04200F, .26f, Kit.Cream);
    public static readonly Skin Wall = Kit.Sheet with { Fill = new(0x12553A, 0x0A3423), Stroke = Kit.Ring(Brass, 4) };
    public static readonly Skin Strip = Kit.Plate with
    {
        Fill = new(0x1E7A4C, 0x125636),
        Radius = 28,
        Shadow = default,
    };
    public static readonly Skin Well = Kit.Well with { Fill = ((Color)0x03160D).Fade(.6f), Radius = 22 };
}
