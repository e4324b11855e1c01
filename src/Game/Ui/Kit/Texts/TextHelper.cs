/*
 * Gives ZText the size and font for a TextType, falling back to S6 for undefined numbers.
 */
namespace Brindlex.Ui;

public static class TextHelper
{
    public const int S0 = 65, S1 = 46, S2 = 38, S3 = 35, S4 = 30, S5 = 26, S6 = 23, S7 = 20, S8 = 18, S9 = 15, S10 = 12, S11 = 11;

    public static readonly Font HeaderFont = Face.Body, BodyFont = Face.Body;

    /// <summary>What a text that must shrink may choose from.</summary>
    public static readonly float[] Sizes = [S0, S1, S2, S3, S4, S5, S6, S7, S8, S9, S10, S11];

    /// <summary>
    /// Indexed by the enum's stored number, not its name: H6 is 10, and entry 10 is S6. A new
    /// member needs its entry here.
    /// </summary>
    static readonly int[] sizeByValue = [S0, S1, S2, S3, S4, S5, S7, S8, S10, S9, S6, S11];

    public static int GetSize(TextType type) => Enum.IsDefined(type) ? sizeByValue[(int)type] : S6;

    public static Font GetFont(TextType type) => Enum.IsDefined(type) ? HeaderFont : BodyFont;
}
