namespace Brindlex.Ui;

/// <summary>The glittering crown of whoever leads a challenge.</summary>
public sealed class ShinyCrownIcon : Picture
{
    readonly Particles glitter = new(Sparks.Glitter) { Emitting = true };

    public ShinyCrownIcon()
        : base("crown") => Add(glitter);

    public void SetParticleSize(float size) => glitter.Style = glitter.Style with { Size = size };
}
