/*
 * Keeps colour and opacity in separate lists, which Evaluate reads through Between and joins into
 * one colour. Lerp samples both gradients with Evaluate and splits the blend into two lists again.
 * Evaluating needs at least one key in both.
 */
namespace Brindlex.Ui;

/// <summary>Colours and opacities along a way from 0 to 1, each in rising order of time.</summary>
public sealed record Gradient(Gradient.ColorKey[] ColorKeys, Gradient.AlphaKey[] AlphaKeys)
{
    public readonly record struct ColorKey(Color Color, float Time);

    public readonly record struct AlphaKey(float Alpha, float Time);

    /// <summary>The blend has a key wherever either has one. Beyond the ends it is the start or the end itself.</summary>
    public static Gradient Lerp(Gradient start, Gradient end, float part)
    {
        if (part <= 0)
            return start;
        if (part >= 1)
            return end;
        // Keys at 0 and 1 blended with keys at 0, .5 and 1 give three, as Union drops equal times.
        var times = start.Times.Union(end.Times).Order().ToList();
        var colors = times
            .Select(time => (Time: time, Color: Color.Mix(start.Evaluate(time), end.Evaluate(time), part)))
            .ToList();
        return new(
            [.. colors.Select(key => new ColorKey(key.Color with { A = 1 }, key.Time))],
            [.. colors.Select(key => new AlphaKey(key.Color.A, key.Time))]
        );
    }

    IEnumerable<float> Times => ColorKeys.Select(key => key.Time).Concat(AlphaKeys.Select(key => key.Time));

    public Gradient Desaturate(float percent) =>
        this with
        {
            ColorKeys = [.. ColorKeys.Select(key => key with { Color = key.Color.Desaturated(percent) })],
        };

    /// <summary>
    /// Opacities are passed as white colours so that Between serves both lists; only A is used of
    /// that result.
    /// </summary>
    public Color Evaluate(float time) =>
        Between(ColorKeys, time) with
        {
            A = Between([.. AlphaKeys.Select(key => new ColorKey(Color.White.Fade(key.Alpha), key.Time))], time).A,
        };

    static Color Between(ColorKey[] keys, float time)
    {
        var next = Array.FindIndex(keys, key => key.Time > time);
        if (next < 0)
            return keys[^1].Color;
        if (next == 0)
            return keys[0].Color;
        // The earlier key is not after the time and the next one is, so the divisor is above zero
        // even where keys share a time. Between .2 and .6, a time of .3 gives a quarter.
        var before = keys[next - 1];
        return Color.Mix(before.Color, keys[next].Color, (time - before.Time) / (keys[next].Time - before.Time));
    }
}
