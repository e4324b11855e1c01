using System.Collections;

namespace Brindlex.Ui;

/// <summary>Plays something again and again at uneven intervals, for as long as its node is active.</summary>
public sealed class RandomLoopingAnimator(Action play) : Component
{
    public float InitialDelay { get; init; }
    public float AnimationLength { get; init; }
    public (float Least, float Most) LoopSeconds { get; init; }

    protected override void Activated() => Run(Loop());

    IEnumerator Loop()
    {
        yield return Wait.Seconds(InitialDelay);
        while (true)
        {
            play();
            yield return Wait.Seconds(
                AnimationLength + float.Lerp(LoopSeconds.Least, LoopSeconds.Most, LookChance.Rand.NextSingle())
            );
        }
    }
}
