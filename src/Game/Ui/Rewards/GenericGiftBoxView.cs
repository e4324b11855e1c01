/*
 * Drives a box picture and a spark emitter from one animator, which rests in the closed clip until
 * AnimateOpenGiftBox triggers the opening one.
 */
namespace Brindlex.Ui;

/// <summary>A present that rattles, then bursts in sparks. Give it a square place.</summary>
public sealed class GenericGiftBoxView : Node
{
    const string AnimatorTrigger = "GiftBoxOpen";
    const float RattleTime = .5f;

    readonly Animator giftBoxAnimator;

    public GenericGiftBoxView()
    {
        var box = Add(new Picture("gift"));
        var sparks = Add(new Particles(Sparks.Burst) { Place = Centre(20, 20) });
        // The swing goes from 0 to 6 in half a second and SinPi repeats every 2, so the box tips
        // three times to each side and ends upright. Only then do the sparks fire, while it grows
        // and fades in the last .2.
        giftBoxAnimator = AddComponent(
            new Animator
            {
                Entry = "Closed",
                ["Closed"] = new Clip().Fade(box, 1, 1).Scale(box, 1, 1).Rotate(box, 0, 0),
                [AnimatorTrigger] = new Clip(RattleTime + .2f)
                    .Track(swing => box.Rotation = 8 * float.SinPi(swing), 0, 6, end: RattleTime)
                    .At(RattleTime, () => sparks.Burst(24))
                    .Scale(box, 1, 1.4f, Ease.OutQuad, start: RattleTime)
                    .Fade(box, 1, 0, start: RattleTime),
            }
        );
    }

    public IAwaited AnimateOpenGiftBox() => giftBoxAnimator.Trigger(AnimatorTrigger);
}
