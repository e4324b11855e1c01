namespace Brindlex.Progression;

/// <summary>The tube beside the streak's ladder, in which a fire stands as high as the player's rung.</summary>
public sealed class WinStreakTube : Box
{
    const float Margin = 5;

    static readonly Skin well = Kit.Well with { Radius = 18 };
    static readonly Skin dot = new() { Fill = Kit.Plum4, Radius = Corners.Oval };
    static readonly Skin litDot = new()
    {
        Fill = Kit.Cream,
        Radius = Corners.Oval,
        Glow = new(0, 0, 8, Kit.AmberLight),
    };
    static readonly Skin heat = new() { Fill = new(0, new(0, Kit.AmberLight), new(.4f, Kit.Rose), new(1, Kit.Rose)) };

    readonly Node dots = new();
    readonly Node level;
    readonly Picture fire = new("fire");
    float firstRung;
    float rungStep;

    public WinStreakTube()
    {
        Skin = well;
        Children =
        [
            level = new Node
            {
                Clips = true,
                ClipRadius = 13,
                Children = [new Box { Skin = heat }],
            },
            dots,
            fire,
        ];
    }

    /// <summary>How many rungs the fire has climbed; 0 puts it out.</summary>
    public float Rungs
    {
        get;
        set
        {
            field = value;
            var height = value < 1 ? firstRung * value : firstRung + (value - 1) * rungStep;
            level.Place = AcrossBottom(Margin, Math.Max(0, height - Margin), Margin);
            fire.Place = BottomCentre(height - 32, 76, 76);
            fire.Alpha = Math.Min(1, value);
            foreach (var (rung, rungDot) in dots.Children.Index())
                ((Box)rungDot).Skin = rung < value ? litDot : dot;
        }
    }

    /// <param name="firstRung">The middle of the lowest rung, from the tube's foot.</param>
    public void Initialize(int rungs, float firstRung, float rungStep)
    {
        this.firstRung = firstRung;
        this.rungStep = rungStep;
        // Hottest at the fire, however high that is.
        level.Children[0].Place = Across(0, Height - 2 * Margin);
        dots.DestroyChildren();
        dots.Children = Make(
            rungs,
            i => new Box { Skin = dot, Place = BottomCentre(firstRung + i * rungStep - 6, 12, 12) }
        );
    }

    public Tween ClimbTo(int rungs, float seconds) =>
        this.Animate(Rungs, rungs, seconds, climbed => Rungs = climbed, Ease.InOutCubic);
}
