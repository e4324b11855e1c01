/*
 * Describes particle looks as variations of Burst: a value changed there reaches each style that
 * does not set its own.
 */
namespace Brindlex.Ui;

/// <summary>The little stars that fly off what goes well.</summary>
public static class Sparks
{
    /// <summary>
    /// Has to stay above the styles built from it, because static fields are initialised in the
    /// order they are written.
    /// </summary>
    public static readonly ParticleStyle Burst = new(Star(Kit.Gold), Star(Kit.Cream), Star(Kit.MintLight))
    {
        Size = 30,
        Scale = (.5f, 1),
        Lifetime = .7f,
        Speed = (160, 460),
        Drag = 3,
        Gravity = 260,
        Spin = 200,
    };

    public static readonly ParticleStyle Blast = Burst with
    {
        Sprites = [Star(Kit.Amber), Star(Kit.RedLight), Star(Kit.Gold)],
        Speed = (300, 800),
    };
    public static readonly ParticleStyle Trail = Burst with { Lifetime = .3f, Speed = (60, 220), Rate = 50 };

    /// <summary>Stays where it is, around something chosen.</summary>
    public static readonly ParticleStyle Glitter = Burst with
    {
        Lifetime = 1.1f,
        Speed = (0, 12),
        Gravity = 0,
        Spin = 30,
        Rate = 6,
        Twinkles = true,
        Idle = true,
    };

    /// <summary>
    /// The four tips touch the middles of the grid's sides, at 12 0, 24 12, 12 24 and 0 12. Control
    /// points near the centre, such as 14 10, bend the edges inwards.
    /// </summary>
    static Skin Star(Color color) =>
        new()
        {
            Fill = color,
            Outline = "M12 0Q14 10 24 12Q14 14 12 24Q10 14 0 12Q10 10 12 0Z",
            Grid = (24, 24),
        };
}
