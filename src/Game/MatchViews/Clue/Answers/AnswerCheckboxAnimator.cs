namespace Brindlex.MatchViews;

/// <summary>Pops in the mark of a result, on an answer or on its way back to the board. Add it to the mark or to a node above it.</summary>
public sealed class AnswerCheckboxAnimator(Box mark) : Component
{
    const float PopSeconds = .24f,
        DelayBetweenAnimAndShine = .04f,
        ShineSeconds = .3f;

    Particles? sparks;
    Tween? running;

    public float ParticleSystemParticleLifetime => Sparks.Trail.Lifetime;

    public void Initialize()
    {
        running?.Cancel();
        mark.Active = false;
        mark.Shine = 0;
        SetParticlesEnabled(false);
    }

    public void BeginAnimation(bool shineAfter, Action? onComplete = null)
    {
        running?.Cancel();
        running = mark.Appear(PopSeconds).Then(shineAfter ? Shine : onComplete);

        void Shine() => running = mark.Gleam(ShineSeconds).After(DelayBetweenAnimAndShine).Then(onComplete);
    }

    public void SetParticlesEnabled(bool enabled)
    {
        if (enabled)
            sparks ??= mark.Add(new Particles(Sparks.Trail));
        sparks?.Emitting = enabled;
    }
}
