/*
 * Gives the font and size that belong to a TextType.
 */
namespace Brindlex.App;

public static class TextHelper
{
    /// <summary>
    /// Indexed by the enum's number, not its rank: H6 is 10 and gets 23, H7 is 6 and gets 20.
    /// </summary>
    static readonly int[] Sizes = [65, 46, 38, 35, 30, 26, 20, 18, 12, 15, 23, 11];

    public static Font HeaderFont => Face.Body;
    public static Font BodyFont => Face.Body;

    public static Font GetFont(TextType type) => Enum.IsDefined(type) ? HeaderFont : BodyFont;

    public static int GetSize(TextType type) => Sizes[(int)(Enum.IsDefined(type) ? type : TextType.H6)];
}
