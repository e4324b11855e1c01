namespace Brindlex.Ui;

/// <summary>A drawn sign in one colour. Wherever a control takes a picture it takes these too, and gives them its text's colour.</summary>
public sealed class Glyph : Picture
{
    public const string Check = "glyphs/check",
        Cross = "glyphs/cross",
        Plus = "glyphs/plus",
        Minus = "glyphs/minus";
    public const string Back = "glyphs/back",
        Next = "glyphs/next",
        Up = "glyphs/up",
        Down = "glyphs/down",
        Pass = "glyphs/pass";
    public const string Lock = "glyphs/lock",
        Info = "glyphs/info",
        Play = "glyphs/play",
        Spin = "glyphs/spin";
    public const string Share = "glyphs/share",
        Zoom = "glyphs/zoom";
    public const string Edit = "glyphs/edit",
        Filter = "glyphs/filter",
        Shuffle = "glyphs/shuffle",
        Downs = "glyphs/downs";

    public Glyph(string? path, Color? color = null)
        : base(path) => Tint = color ?? Kit.Cream;

    public static bool Is(string? path) => path != null && path.StartsWith("glyphs/", StringComparison.Ordinal);
}
