namespace Brindlex.Ui;

/// <summary>A picture and its number on no ground of their own; the picture is as high as the place.</summary>
public class Amount(string? picture, string text) : Chip(bare, 42, text, picture)
{
    static readonly ChipStyle bare = new(null, Face.Display, Kit.Cream) { Text = .78f, Icon = 1, Margin = 0, IconMargin = 0 };
}
