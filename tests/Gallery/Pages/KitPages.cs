/*
 * Registers the control sheet, the kit board and a box that says there are not enough gems. Each
 * entry is a factory, so opening a view again builds it again.
 */
namespace Brindlex.Gallery;

sealed class KitPages : IGalleryArea
{
    public void Register(Dictionary<string, Func<Node>> views)
    {
        views["kit"] = () => new KitSheet();
        views["kit-board"] = KitBoard.Make;
        views["kit-box"] = Box;
    }

    static Node Box()
    {
        // The children run from the backdrop to the host box in front of it. Positions inside the
        // box, such as the gem's plate at 40, 118, are measured from the box and not from the
        // screen.
        var screen = World.Add(
            new Node
            {
                Children =
                [
                    new Backdrop { Floor = 900 },
                    new Rays { Place = Centre(1280, 1280, y: 60) },
                    new StageArt("egypt") { Place = TopCentre(24, 400, 266) },
                    new Confetti(),
                    new HostBox(456, HostMood.Sorry, "Not enough gems")
                    {
                        Place = Centre(560, 456, y: -160),
                        Children =
                        [
                            new Box
                            {
                                Skin = Kit.Treat,
                                Place = At(40, 118, 480, 132),
                                Children = [new Picture("gem") { Place = Centre(108, 108) }],
                            },
                            new ZText("A new shuffle of the board costs more than you have.", 23, Kit.SoftInk)
                            {
                                Place = At(44, 264, 472, 70),
                            },
                            new GoldZButton("Get gems") { Place = At(40, 350, 480, 80) },
                            IconButton.Close(),
                        ],
                    },
                ],
            }
        );
        // Called on the root once the whole tree is in the world, so the samples are in place
        // before the entrance begins.
        screen.Enter();
        return screen;
    }
}
