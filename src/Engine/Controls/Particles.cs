/*
 * Simulates short-lived sprites held as structs in one list and draws them. Burst adds them,
 * whether called from outside or by Update while emitting; Update hands the elapsed time to Move,
 * which ages, moves and drops them. Draw changes nothing: it works out size, turn and fading from
 * each one's age.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Brindlex.Engine;

/// <summary>Confetti, coins and sparkles. They start anywhere in the node's rectangle and fly out of it.</summary>
public class Particles(ParticleStyle style) : Node
{
    struct Particle
    {
        public Skin Sprite;
        public Vec2 At,
            Speed;
        public float Age,
            Scale,
            Spin,
            Phase;
    }

    readonly List<Particle> alive = [];

    // Not the game's shared generator: decoration must not change what a seeded match draws.
    readonly Random random = new();
    /// <summary>
    /// Fractions carried over between steps: particles due but not yet made, and seconds not yet
    /// simulated.
    /// </summary>
    float owed,
        unstepped;

    /// <summary>
    /// Size, lifetime, gravity and drag are read at each use, so a new style also alters particles
    /// in flight; sprite, scale, spin and starting speed stay as drawn at birth.
    /// </summary>
    public ParticleStyle Style { get; set; } = style;
    public bool Emitting { get; set; }

    private protected override float Reach => alive.Count > 0 ? Viewport.LeastHeight : 0;

    public void Burst(int count)
    {
        Redraw();
        for (var i = 0; i < count; i++)
        {
            // SinCosPi counts in half turns, hence the 180. Y grows downwards, so the sine is
            // negated below: 90 degrees gives (0, -1), up.
            var (sin, cos) = float.SinCosPi(Between(Style.Direction) / 180);
            alive.Add(
                new()
                {
                    Sprite = Style.Sprites[random.Next(Style.Sprites.Length)],
                    At = Size * (random.NextSingle(), random.NextSingle()),
                    Speed = new Vec2(cos, -sin) * Between(Style.Speed),
                    Scale = Between(Style.Scale),
                    Spin = Between((-Style.Spin, Style.Spin)),
                    Phase = random.NextSingle(),
                }
            );
        }
    }

    protected override void Deactivated() => alive.Clear();

    protected override void Update()
    {
        if (!Emitting && alive.Count == 0)
            return;
        // Gathered before the idle check, so skipped frames still count: three of .016 s make one
        // step of .048 s.
        unstepped += World.Delta;
        if (Style.Idle && !World.Loop.IdleFrame)
            return;
        var delta = unstepped;
        unstepped = 0;
        if (alive.Count > 0)
            Move(delta);
        if (!Emitting)
            return;
        // At rate 20 and steps of .016 s this grows by .32; the fourth reaches 1.28, makes one and
        // leaves .28.
        owed += Style.Rate * delta;
        if (owed >= 1)
            Burst((int)owed);
        owed %= 1;
    }

    protected override void Draw(Painter painter)
    {
        var size = Style.Size;
        foreach (ref var particle in CollectionsMarshal.AsSpan(alive))
        {
            var life = particle.Age / Style.Lifetime;
            var scale = particle.Scale * (Style.Twinkles ? float.SinPi(life) : 1);
            // Runs between 1 and -1, where negative values mirror the sprite. Phase varies the
            // pace from .5 to 1.5 times Flutter.
            var squeeze =
                Style.Flutter > 0
                    ? float.CosPi(2 * (particle.Phase + particle.Age * Style.Flutter * (.5f + particle.Phase)))
                    : 1;
            var space =
                Matrix3x2.CreateScale(scale, scale * squeeze)
                * Matrix3x2.CreateRotation(float.DegreesToRadians(particle.Spin * (particle.Age + particle.Phase)));
            space.Translation = new(particle.At.X, particle.At.Y);
            // Without twinkling, opacity stays full until three quarters of life, then falls
            // evenly: .4 at life .9.
            painter.Enter(space, Style.Twinkles ? 1 : Math.Min(1, (1 - life) * 4));
            painter.DrawPassing(particle.Sprite, -size.X / 2, -size.Y / 2, size.X, size.Y);
            painter.Leave();
        }
    }

    void Move(float delta)
    {
        Redraw();
        // Exponential, so two half steps slow as much as one whole.
        var slowed = MathF.Exp(-Style.Drag * delta);
        var particles = CollectionsMarshal.AsSpan(alive);
        var kept = 0;
        // Survivors move forward in order; kept never passes the reading position, so no unread
        // particle is overwritten.
        foreach (ref var particle in particles)
        {
            particle.Age += delta;
            particle.Speed = (particle.Speed + (0, Style.Gravity * delta)) * slowed;
            particle.At += particle.Speed * delta;
            if (particle.Age < Style.Lifetime)
                particles[kept++] = particle;
        }
        CollectionsMarshal.SetCount(alive, kept);
    }

    float Between((float Least, float Most) range) => float.Lerp(range.Least, range.Most, random.NextSingle());
}
