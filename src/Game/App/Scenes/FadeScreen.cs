namespace Brindlex.App;

/// <summary>Lays a cover over the whole window, which takes all touches from the start of covering to the end of uncovering.</summary>
public class FadeScreen : Transitioner
{
    public const float DefaultFadeTime = .8f;
    const float Delay = 2 / 60f;

    Tween? activeTween;
    float covered;

    public FadeScreen()
        : this(new Box(0x0D152D)) { }

    protected FadeScreen(Node cover)
    {
        Cover = Add(cover);
        cover.Bleed = true;
    }

    public static float FadeTime { get; set; } = DefaultFadeTime;

    public float LongestCovering { get; init; } = float.MaxValue;

    protected Node Cover { get; }

    public sealed override float Begin(int to)
    {
        activeTween?.Cancel();
        Cover.Active = true;
        Cover.Touchable = BlocksAll(to);
        // A scene that is left while it is still being uncovered is covered from there, without a jump.
        Show(covered = to == 0 ? 1 : covered);
        var seconds = to == 0 ? FadeTime : Math.Min(FadeTime, LongestCovering);
        activeTween = this.Animate(covered, to, seconds, part => Show(covered = part))
            .After(Delay)
            .Then(() => Cover.Active = to != 0);
        return seconds + Delay;
    }

    protected virtual bool BlocksAll(int to) => true;

    /// <param name="covered">From 0 to 1.</param>
    protected virtual void Show(float covered) => Cover.Alpha = covered;
}
