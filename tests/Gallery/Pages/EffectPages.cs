/*
 * Builds one gallery view, "effects", that sets image effects side by side on a 640 by 1136 node.
 * Register stores the Effects method itself, so nodes are made when the view is asked for and not
 * at registration. Effects joins the arrays from its helpers into one child list, and the helpers
 * share its coordinates: their samples start at tops of about 20, 190, 360, 600 and 800, so a new
 * one has to fit between those rows. No state is kept in fields.
 */
using Brindlex.Lobby;

namespace Brindlex.Gallery;

sealed class EffectPages : IGalleryArea
{
    public void Register(Dictionary<string, Func<Node>> views) => views["effects"] = Effects;

    static Node Effects() =>
        new()
        {
            Place = Centre(640, 1136),
            Components = [new CanvasMatchScaleUpdater()],
            Children = [.. Rounded(), .. Greyed(), .. Lights(), Cutout(), .. Held()],
        };

    static Node[] Rounded() =>
        [
            new FlexibleImage
            {
                UseGradient = true,
                RadialGradient = true,
                ColorOne = Kit.Amber,
                ColorTwo = 0xF02F86,
                BorderRadii = 40,
                AntiAliasingEdge = 1,
                Place = At(20, 20, 140, 140),
            },
            new FlexibleImage
            {
                UseGradient = true,
                ColorOne = Kit.Mint,
                ColorTwo = Kit.Amber,
                BorderWidth = 12,
                BorderRadii = 999,
                AntiAliasingEdge = 1,
                Place = At(175, 20, 140, 140),
            },
            new FlexibleImageLite
            {
                Sprite = "sets/egypt",
                CropSprite = true,
                BorderRadii = new(60, 0, 0, 0),
                AntiAliasingEdge = 1,
                Place = At(330, 20, 140, 140),
            },
            new FilledSpiderGraph(1, .6f, .9f, .4f, .8f) { Color = Kit.Mint, Place = At(485, 20, 140, 140) },
        ];

    static Node[] Greyed()
    {
        // The three images are held in locals because each is needed twice: in the returned array,
        // and in the Desaturater's list for its type.
        var plate = new FlexibleImageLite
        {
            ColorTop = Kit.Amber,
            ColorBottom = 0xF02F86,
            BorderRadii = 24,
            Place = At(20, 190, 140, 140),
        };
        var band = new GradientImage(new([new(Kit.Mint, 0), new(0x123A8A, 1)], [new(1, 0)]))
        {
            Place = At(175, 190, 140, 140),
        };
        var coin = new Picture("coin") { Place = At(330, 190, 140, 140) };
        // One component, attached to the plate, greys all three images. An image left out of these
        // lists would keep its colour.
        var grey = plate.AddComponent(
            new Desaturater
            {
                FlexibleImages = [plate],
                GradientImages = [band],
                SpriteImages = [coin],
            }
        );
        grey.Lerp = .8f;
        var button = new ZButton(Kit.Accent, "Grey") { Place = At(485, 224, 140, 72) };
        // The direction is chosen from the current value at each tap. The view starts at .8, so
        // the first tap goes to 0, the next to 1, and later ones swap between 0 and 1 without
        // coming back to .8.
        button.SetAction(() => grey.TweenTo(grey.Lerp > 0 ? 0 : 1, .4f));
        return [plate, band, coin, button];
    }

    static Node[] Lights() =>
        [
            new Rays
            {
                Place = At(20, 360, 220, 220),
                Components =
                [
                    new UIGodRays_AnimationLink { Light = Kit.Mint, Intensity = .8f },
                    new UIGodRaysArcClipped_AnimationLink { BoundaryDegrees = (-90, 90) },
                ],
            },
            new Box
            {
                Place = At(260, 380, 170, 170),
                Components =
                [
                    new RadialGradient
                    {
                        PrimaryColor = Kit.Amber,
                        SecondaryColor = Kit.Night,
                        Intensity = .3f,
                    },
                ],
            },
            new Picture("gem")
            {
                Place = At(450, 380, 170, 170),
                Components = [new DynamicShineMaterial { InitialXOffset = 0 }],
            },
        ];

    static Node Cutout()
    {
        // Target and mask each serve as a child of the node and as an entry in the manager's
        // lists, so both uses must name the same objects.
        var target = new CutoutTarget
        {
            Skin = new() { Fill = Kit.Amber, Radius = 24 },
        };
        var mask = new CutoutMask(Skin.Picture("star")) { Place = FromRight(10, 10, 110, 110) };
        return new()
        {
            Place = At(20, 600, 280, 160),
            Children = [target, mask],
            Components = [new AlphaCutoutManager([mask], [target]) { Alpha = .7f, AutoStart = true }],
        };
    }

    static Node[] Held()
    {
        var overlay = new LockOverlay(24);
        overlay.Initialize(locked: true, 12);
        // The lefts come out as 20 and 110, which leaves 26 between logos 64 wide. The pair
        // differs only in isLocked.
        var logos = Node.Make(2, i => new ThemedEventLogo { Place = At(20 + i * 90, 800, 64, 64) });
        logos[0].Initialize("crown", isLocked: false);
        logos[1].Initialize("crown", isLocked: true);
        return
        [
            new Picture("sets/egypt", Fit.Cover, 24) { Place = At(340, 600, 280, 160), Children = [overlay] },
            .. logos,
        ];
    }
}
