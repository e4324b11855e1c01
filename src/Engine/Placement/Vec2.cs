using System.Numerics;

namespace Brindlex.Engine;

/// <summary>A point, size or scale: x right, y up. Written as <c>(10, 20)</c>; one number stands for both.</summary>
public readonly record struct Vec2(float X, float Y)
{
    public static readonly Vec2 Zero = new(0, 0),
        One = new(1, 1);

    public float Length => MathF.Sqrt(X * X + Y * Y);

    public static implicit operator Vec2((float X, float Y) pair) => new(pair.X, pair.Y);

    public static implicit operator Vec2(float both) => new(both, both);

    public static Vec2 operator +(Vec2 a, Vec2 b) => new(a.X + b.X, a.Y + b.Y);

    public static Vec2 operator -(Vec2 a, Vec2 b) => new(a.X - b.X, a.Y - b.Y);

    public static Vec2 operator -(Vec2 a) => new(-a.X, -a.Y);

    public static Vec2 operator *(Vec2 a, Vec2 b) => new(a.X * b.X, a.Y * b.Y);

    public static Vec2 operator /(Vec2 a, Vec2 b) => new(a.X / b.X, a.Y / b.Y);

    /// <summary>Exactly <paramref name="a"/> at 0 and exactly <paramref name="b"/> at 1; goes on beyond both.</summary>
    public static Vec2 Mix(Vec2 a, Vec2 b, float part) => new(float.Lerp(a.X, b.X, part), float.Lerp(a.Y, b.Y, part));

    public override string ToString() => $"({X}, {Y})";

    internal Vec2 Through(in Matrix3x2 m) => new(X * m.M11 + Y * m.M21 + m.M31, X * m.M12 + Y * m.M22 + m.M32);
}
