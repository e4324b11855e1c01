namespace Brindlex.Ui;

/// <summary>A picture and its number on no ground of their own; the picture is as high as the place.</summary>
public class Amount(string? picture, string text) : Chip(Bare, 42, text, picture)
{
    public static readonly ChipStyle Bare = new(null, Face.Display, Kit.Cream)
    {
        Text = .78f,
        Icon = 1,
        Margin = 0,
        IconMargin = 0,
    };
}
