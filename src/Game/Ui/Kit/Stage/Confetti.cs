/*
 * Simulates a shower of paper without moving any piece step by step: the constructor fixes each
 * piece's traits, and one shared clock, time, gives its place at any moment. Update advances the
 * clock while a piece is still above the bottom, and Draw works out position, turn and fade from
 * it. Activation or Throw sets the clock back to 0, which replays the same shower.
 */
using System.Numerics;

namespace Brindlex.Ui;

/// <summary>Paper that flutters down through its place from when it is activated.</summary>
public sealed class Confetti : Node
{
    readonly record struct Piece(Skin Skin, Vec2 Size, float Across, float Start, float Speed, float Phase, float Spin);

    static readonly Color[] colors = [0xFF6FA3, 0xFFC64E, 0x2BD3A0, 0xFFF4E2, 0xB98AE0];
    /// <summary>
    /// Static fields are set in the order they are written, so colors must stay above both skin
    /// arrays.
    /// </summary>
    static readonly Skin[] strips = Array.ConvertAll(colors, color => new Skin { Fill = color, Radius = 4 });
    static readonly Skin[] dots = Array.ConvertAll(colors, color => new Skin { Fill = color, Radius = Corners.Oval });

    readonly Piece[] pieces;
    float time;

    /// <param name="seconds">For how long new pieces come; those under way then fall to the end.</param>
    public Confetti(int count = 110, float seconds = 2.5f)
    {
        // The fixed seed gives equal showers for equal arguments. The order of the draws below
        // matters too. Squaring the start crowds pieces early: a draw of .5 starts at .625 s of
        // 2.5.
        var chance = new Random(7);
        pieces = Make(
            count,
            i => new Piece(
                (i % 2 == 0 ? strips : dots)[i % colors.Length],
                i % 2 == 0 ? (20, 11) : (13, 13),
                chance.NextSingle(),
                seconds * MathF.Pow(chance.NextSingle(), 2),
                170 + 190 * chance.NextSingle(),
                7 * chance.NextSingle(),
                6 * chance.NextSingle() - 3
            )
        );
    }

    public void Throw()
    {
        time = 0;
        Active = true;
        Enabled = true;
    }

    protected override void Activated() => time = 0;

    protected override void Update()
    {
        var falling = false;
        // Pieces yet to start sit at -20 and so count as falling, which keeps the clock going
        // until the last has landed.
        foreach (var piece in pieces)
            falling |= Depth(piece) < Height;
        if (falling)
            Set(ref time, time + World.Delta);
    }

    protected override void Draw(Painter painter)
    {
        foreach (var piece in pieces)
        {
            var age = time - piece.Start;
            var y = Depth(piece);
            if (age <= 0 || y >= Height)
                continue;
            var x = piece.Across * Width + 22 * MathF.Sin(piece.Phase + age * 2.4f);
            var flutter = Matrix3x2.CreateScale(1, .6f + .4f * MathF.Cos(piece.Phase + age * 7));
            var space =
                flutter * Matrix3x2.CreateRotation(piece.Phase + age * piece.Spin) * Matrix3x2.CreateTranslation(x, y);
            // Fades over the last 120: half strength at 60 above the bottom.
            painter.Enter(space, Math.Min(1, (Height - y) / 120));
            painter.Draw(piece.Skin, -piece.Size.X / 2, -piece.Size.Y / 2, piece.Size.X, piece.Size.Y);
            painter.Leave();
        }
    }

    // Thrown fast, then slowed by the air.
    float Depth(in Piece piece)
    {
        // The extra term starts a piece at 3.8 times its Speed and soon dies away. At Speed 200
        // and age 1 the depth is about 317.
        var age = Math.Max(0, time - piece.Start);
        return piece.Speed * (age + .7f * (1 - MathF.Exp(-4 * age))) - 20;
    }
}
