/*
 * Shows a reward's wrapping and plays its opening. Show sets the look; Open shakes the wrapping
 * and, after TimeToOpen, hides it and throws sparks. Neither method makes the wrapping active
 * again, so a container serves for one opening.
 */
namespace Brindlex.Events;

/// <summary>The wrapping of a generated reward: a shadow while there is none, and it shakes and bursts when opened.</summary>
public sealed class GeneratedRewardContainer : Node
{
    public const float TimeToOpen = .5f;

    readonly ArtView wrapping = new();
    readonly Particles sparks = new(Sparks.Burst) { Place = Centre(20, 20) };

    public GeneratedRewardContainer() => Children = [wrapping, sparks];

    public void Show(ArtTemplate? template, bool onlySilhouette)
    {
        wrapping.Template = template;
        wrapping.SilhouetteColor = Kit.Dark;
        wrapping.Silhouette = onlySilhouette ? 1 : 0;
        wrapping.Alpha = onlySilhouette ? .45f : 1;
    }

    public Tween Open()
    {
        Audio.Play("powerupPopIn");
        Schedule(
            TimeToOpen,
            () =>
            {
                wrapping.Active = false;
                sparks.Burst(24);
            }
        );
        // Three full swings of up to 9 either way: SinPi repeats every 2, and at 6 it is back at
        // zero.
        return wrapping.Animate(0, 6, TimeToOpen, swing => wrapping.Rotation = 9 * float.SinPi(swing));
    }
}
