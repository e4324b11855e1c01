/*
 * Builds the gift box scene and plays its opening. The constructor assigns the nodes that
 * Initialize and OnOpen use later, and leaves the lid and base without pictures until Initialize
 * picks them. Unwrap, started by OnOpen, shakes the box, throws off the lid, brings up the host
 * and lets the items out. The claim button starts inactive and appears at the very end.
 */
using System.Collections;

namespace Brindlex.Progression;

public sealed partial class GiftBoxModal
{
    const float LidSeconds = .4f;

    public GiftBoxModal()
    {
        objectShower = new(this);
        Overlay.Skin = Kit.DeepDim;
        // The host starts 260 away from its place within a clipping node and the paws start
        // transparent; Unwrap brings both in.
        Content.Add(
            new Node
            {
                Place = Centre(Viewport.Width, Viewport.LeastHeight),
                Children =
                [
                    new Rays { Place = TopCentre(-20, 1640, 1640) },
                    new Box { Skin = Kit.Glow(Kit.Amber, .65f), Place = TopCentre(340, 800, 800) },
                    celebration = new Confetti { Active = false },
                    ZText.Title(TranslationStore.GetTranslation("gift_box.title"), 64, Across(104, 76), Kit.Gold),
                    new Node
                    {
                        Place = At(196, 536, 248, 270),
                        Clips = true,
                        Children =
                        [
                            host = new HostFigure(HostMood.Happy)
                            {
                                Place = HostFigure.Standing(0, 20, 248),
                                Offset = (0, -260),
                            },
                        ],
                    },
                    box = new Node
                    {
                        Place = At(131, 646, 378, 360),
                        Pivot = (.5f, 0),
                        Children =
                        [
                            boxBase = new Picture { Place = At(21, 140, 336, 220) },
                            paws = new HostPaws { Place = At(91, 122, 196, 61), Alpha = 0 },
                            lid = new Picture { Place = At(0, 0, 378, 200) },
                        ],
                    },
                    items = new GiftBoxItems(),
                    claimButton = new ZButton(Kit.Primary, TranslationStore.GetTranslation("mailbox.claim"))
                    {
                        Place = At(120, 1022, 400, 92),
                        Active = false,
                        Components = [new Shortcut(Key.Enter)],
                    },
                ],
            }
        );
    }

    IEnumerator Unwrap()
    {
        yield return Wait.Seconds(.25);
        // Going from 0 to 4 gives the sine two full waves in half a second: the box tilts up to 5
        // each way and ends at 0, upright.
        yield return box.Animate(0, 4, .5f, swing => box.Rotation = 5 * float.SinPi(swing));
        Audio.Play("purchaseSuccess");
        // These tweens are not waited for, so they run together. The lid takes .4 seconds, the
        // host starts .1 later, and the paws fade in from .3 to .4, as the lid comes to rest.
        lid.ShiftTo((214, 86), LidSeconds, Ease.OutCubic);
        lid.RotateTo(-32, LidSeconds, Ease.OutCubic);
        lid.ScaleTo(.6f, LidSeconds, Ease.OutCubic);
        host.ShiftTo(0, LidSeconds, Ease.OutBack).After(.1f);
        paws.FadeTo(1, .1f).After(.3f);
        celebration.Active = true;
        // Waited for, so that nothing can be claimed before the discs have landed.
        yield return items.ArcOutOf(boxBase);
        claimButton.Appear();
    }
}
