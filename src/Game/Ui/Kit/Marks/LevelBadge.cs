namespace Brindlex.Ui;

/// <summary>The rose hexagon with a level in it: 68 in the top bar, any size elsewhere.</summary>
public sealed class LevelBadge : Picture
{
    public LevelBadge(int level = 1)
        : base("kit/level")
    {
        Add(Number);
        Level = level;
    }

    public ZText Number { get; } =
        new("", 30, Kit.White, Face.Display) { Place = new((.16f, .09f), (.84f, 1), 0, 0), Wrap = false };

    public int Level
    {
        get;
        set
        {
            field = value;
            Number.Text = $"{value}";
        }
    }

    protected override void Created() => Resized();

    protected override void Resized() => Number.TextSize = MathF.Round(Height * .44f);
}
