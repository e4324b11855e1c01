/*
 * Builds the claim screen's scenery, paper and button, and sizes the paper to the number of wells.
 * The caller makes the wells and binds an action to Button; the constructor places the wells
 * itself, replacing any Place they had.
 */
namespace Brindlex.Shop;

/// <summary>The host over a paper that is as high as its wells need, with the button that claims them.</summary>
public sealed class ClaimSheet : Node
{
    const float WellStep = 108;

    public ClaimSheet(string title, string buttonText, IReadOnlyList<Node> wells)
    {
        var height = 248 + wells.Count * WellStep;
        // From three wells up, the paper's bottom edge stays at 1076 and it grows upward; a
        // shorter paper is centred on 790. Two wells give height 464 and top 558, five give 788
        // and 288.
        var top = 1076 - Math.Max(height, 572) / 2 - height / 2;
        Place = Centre(640, 1136);
        Children =
        [
            new Rays { Place = TopCentre(top - 750, 1280, 1280) },
            new Box { Skin = Kit.Glow(0xFF8CC0, .75f), Place = TopCentre(top - 430, 640, 640) },
            new Confetti(),
            new HostFigure(HostMood.Happy) { Place = HostFigure.Standing(190, top - 240, 260) },
            new Box
            {
                Skin = Kit.Paper,
                Place = At(30, top, 580, height),
                Children =
                [
                    new HostPaws { Place = TopCentre(-16, 206, 64) },
                    new ZText(title, 46, Kit.Ink, Face.Display) { Place = Across(52, 56, 20) },
                    .. wells,
                    Button = new ZButton(Kit.Primary, buttonText)
                    {
                        Place = AcrossBottom(28, 92, 36),
                        Components = [new Shortcut(Key.Enter)],
                    },
                ],
            },
        ];
        for (var i = 0; i < wells.Count; i++)
        {
            wells[i].Place = At(36, 122 + i * WellStep, 508, 96);
            // The wells come in one after another, with delays of .12, .20, .28 and so on.
            wells[i].Appear().After(.12f + i * .08f);
        }
    }

    public ZButton Button { get; }
}
