namespace Brindlex.Ui;

/// <summary>Stars side by side across its place, the first so many lit.</summary>
public sealed class StarRow : Node
{
    public StarRow(int lit = 0, int count = 3)
    {
        Children = Stars = Make(
            count,
            i => new Picture { Place = new(((float)i / count, 0), ((i + 1f) / count, 1), 0, 0) }
        );
        Lit = lit;
    }

    public Picture[] Stars { get; }

    public int Lit
    {
        get;
        set
        {
            field = value;
            for (var i = 0; i < Stars.Length; i++)
                Stars[i].Path = i < value ? "kit/star-on" : "kit/star-off";
        }
    }
}
