/*
 * Turns the elapsed part of a motion into the part of its way covered. At answers the two ends
 * itself and works out the short curves, while the families from cubic to elastic go through
 * OfFamily, which derives out and in-out from the in curve that In computes. Between the ends a
 * result may leave the range 0 to 1, as InBack does.
 */
namespace Brindlex.Engine;

public static class Easing
{
    /// <summary>How far along a motion is after a part of its time. Shake and punch end where they began.</summary>
    public static float At(this Ease ease, float t)
    {
        // The ends are answered apart because some curves miss them: InExpo would give 2^-10 at 0.
        if (t <= 0)
            return 0;
        if (t >= 1)
            return ease is Ease.Shake or Ease.Punch ? 0 : 1;
        return ease switch
        {
            Ease.InQuad => t * t,
            Ease.OutQuad => t * (2 - t),
            Ease.InOutQuad => t < .5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t),
            >= Ease.InCubic and <= Ease.InOutElastic => OfFamily(ease, t),
            Ease.Spring => (float.SinPi(t * (.2f + 2.5f * t * t * t)) * MathF.Pow(1 - t, 2.2f) + t)
                * (1 + 1.2f * (1 - t)),
            Ease.Shake => float.SinPi(t * 6) * (1 - t),
            Ease.Punch => float.SinPi(t * 4) * (1 - t) * (1 - t) * 1.3f,
            _ => t,
        };
    }

    // From the cubic on, each family stands in the list as in, out, in-out.
    static float OfFamily(Ease ease, float t)
    {
        // InOutQuart lies 5 after InCubic, so form is 2 and family is InQuart. The enum must keep
        // these groups of three.
        var form = (ease - Ease.InCubic) % 3;
        var family = ease - form;
        return form switch
        {
            0 => In(family, t),
            1 => 1 - In(family, 1 - t),
            _ => t < .5f ? In(family, t * 2) / 2 : 1 - In(family, 2 - t * 2) / 2,
        };
    }

    static float In(Ease family, float t) =>
        family switch
        {
            Ease.InCubic => t * t * t,
            Ease.InQuart => t * t * t * t,
            Ease.InQuint => t * t * t * t * t,
            Ease.InSine => 1 - float.CosPi(t / 2),
            Ease.InExpo => MathF.Pow(2, 10 * t - 10),
            Ease.InCirc => 1 - MathF.Sqrt(1 - t * t),
            Ease.InBounce => 1 - Bounce(1 - t),
            Ease.InBack => t * t * (2.70158f * t - 1.70158f),
            _ => -MathF.Pow(2, 10 * t - 10) * float.SinPi((t * 10 - 10.75f) * 2 / 3),
        };

    /// <summary>
    /// Four arcs of one parabola, each raised by its floor so that neighbours meet at 1. For t = .5
    /// the scaled time is 1.375, and the second arc gives about .766.
    /// </summary>
    static float Bounce(float t)
    {
        var (middle, floor) = (t * 2.75f) switch
        {
            < 1 => (0f, 0f),
            < 2 => (1.5f, .75f),
            < 2.5f => (2.25f, .9375f),
            _ => (2.625f, .984375f),
        };
        t -= middle / 2.75f;
        return 7.5625f * t * t + floor;
    }
}
