namespace Brindlex.Ui;

public static class Face
{
    /// <summary>All that is read.</summary>
    public static readonly Font Body = Font.Named("OpenSans_700Bold");

    /// <summary>Titles, points, prices and numerals; never sentences.</summary>
    public static readonly Font Display = Font.Named("LilitaOne_400Regular");
}
