namespace Brindlex.Ui;

/// <summary>Sweeps a band of light over a body, once or again and again.</summary>
public sealed class GenericShineAnimator(Box target) : Component
{
    Tween? sweep;
    Routine? idle;

    /// <summary>It shines idly whenever its node is active.</summary>
    public bool AutoStart { get; set; }
    public float ShineTime { get; init; } = 1.2f;
    public float TimeBetweenShines { get; init; } = 1.3f;
    public float InitialDelay { get; init; } = 1;
    public float InitialDelayRandomness { get; init; }

    bool Shining => sweep is { Done: false } || idle is { Done: false };

    /// <summary>While it shines already this does nothing, and does not complete.</summary>
    public void ShineOnce(Action? onComplete = null)
    {
        if (Shining)
            return;
        if (Node.ActiveInScene)
            sweep = target.Gleam(ShineTime).Then(onComplete);
        else
            onComplete?.Invoke();
    }

    public void StartIdleAnimation()
    {
        AutoStart = true;
        if (Shining || !Node.ActiveInScene)
            return;
        var first = InitialDelay + InitialDelayRandomness * LookChance.Rand.NextSingle();
        idle = Repeat(ShineTime + TimeBetweenShines, () => sweep = target.Gleam(ShineTime).Idle(), first);
    }

    public void StopIdleAnimation()
    {
        AutoStart = false;
        Darken();
    }

    protected override void Activated()
    {
        if (AutoStart)
            StartIdleAnimation();
    }

    protected override void Deactivated() => Darken();

    void Darken()
    {
        sweep?.Cancel();
        idle?.Stop();
        target.Shine = 0;
    }
}
