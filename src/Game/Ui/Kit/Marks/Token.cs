namespace Brindlex.Ui;

/// <summary>A picture on a cream disc: a power-up, a find. <see cref="Glyph.Lock"/> gets a plum one.</summary>
public sealed class Token : Box
{
    readonly Picture picture = new();

    public Token(string? path = null)
    {
        Add(picture);
        Path = path;
    }

    public string? Path
    {
        get => picture.Path;
        set
        {
            picture.Path = value;
            var margin = Glyph.Is(value) ? .21f : .115f;
            picture.Place = new(margin, 1 - margin, 0, 0);
            (Skin, picture.Tint) = Glyph.Is(value) ? (Kit.LockDisc, Kit.Cream) : (Kit.Token, Kit.White);
        }
    }
}
