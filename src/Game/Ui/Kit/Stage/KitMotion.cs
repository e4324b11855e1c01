namespace Brindlex.Ui;

/// <summary>The movements that all screens share. Each gives the tween that ends last.</summary>
public static class KitMotion
{
    const float Rise = 24,
        RiseSeconds = .26f,
        Apart = .04f;

    /// <summary>A screen's entrance: its active children rise and fade in one after another, top first. Scenery stays.</summary>
    public static Tween Enter(this Node screen)
    {
        var parts = new List<Node>(screen.Children);
        parts.RemoveAll(part => !part.Active || part.Bleed || part is Rays or Confetti);
        parts.Sort((a, b) => b.CanvasCentre.Y.CompareTo(a.CanvasCentre.Y));
        var last = screen.FadeTo(1, 0);
        screen.Alpha = 1;
        for (var i = 0; i < parts.Count; i++)
            last = parts[i].RiseIn(i * Apart);
        return last;
    }

    public static Tween RiseIn(this Node part, float delay = 0)
    {
        var alpha = part.Alpha > 0 && part.Offset == Vec2.Zero ? part.Alpha : 1;
        part.Alpha = 0;
        part.Active = true;
        return part.Animate(
                0,
                1,
                RiseSeconds,
                t =>
                {
                    part.Alpha = alpha * t;
                    part.Offset = (0, Rise * (t - 1));
                },
                Ease.OutCubic
            )
            .After(delay);
    }

    /// <summary>No: three times from side to side.</summary>
    public static Tween Shake(this Node node, float by = 8) =>
        node.Animate(0, 6, .36f, turn => node.Offset = (by * float.SinPi(turn), 0));

    /// <summary>An amount that lands.</summary>
    public static Tween Slam(this Node node)
    {
        node.Scale = 1.4f;
        node.Active = true;
        return node.ScaleTo(1, .22f, Ease.InQuad);
    }

    /// <summary>A band of light crosses the body once.</summary>
    public static Tween Gleam(this Box box, float seconds = .55f) =>
        box.Animate(0, 1, seconds, place => box.Shine = place);
}
