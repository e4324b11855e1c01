/*
 * Draws one view, "shapes", that sets out gradients, curved and cropped images, text effects and
 * tinting side by side. Pieces that need method calls after construction are made first as locals,
 * and the rest are created inside the returned tree. Two steps depend on that order: the render
 * texture must exist before an image uses its name, and the two buttons must both exist before
 * their actions are linked.
 */
namespace Brindlex.Gallery;

sealed class ShapePages : IGalleryArea
{
    /// <summary>
    /// Colour stops are placed from 0 to 1, with the middle colour at .5. The gradient is shared by
    /// several shapes below.
    /// </summary>
    static readonly Gradient Sunset = new([new(Kit.Amber, 0), new(0xF02F86, .5f), new(0x4F2670, 1)], [new(1, 0)]);
    static readonly Gradient Sea = new([new(Kit.Mint, 0), new(0x123A8A, 1)], [new(1, 0)]);

    public void Register(Dictionary<string, Func<Node>> views) => views["shapes"] = Shapes;

    static Node Shapes()
    {
        var blended = new GradientImage(Sunset) { Horizontal = true, Place = At(230, 40, 180, 160) };
        // Blends halfway between the two gradients, although Sunset has three colour stops and Sea
        // has two.
        blended.LerpGradient(Sunset, Sea, .5f);
        var flag = new CurvedImage
        {
            Sprite = "sets/egypt",
            HorizontalSections = 12,
            VerticalSections = 8,
            Place = At(40, 260, 260, 180),
        };
        flag.SetCornerInfo([new(0, (90, 70), (0, 50)), new(0, (0, -50), (90, 70))]);
        var renderer = new RenderTextureRenderer
        {
            Place = At(0, 0, 200, 200),
            Children =
            [
                new Box { Skin = Kit.Panel },
                new Picture("coin") { Place = TopCentre(10, 120, 120) },
                new ZText("Live", 38) { Place = AcrossBottom(10, 60) },
            ],
        };
        // Must run before the tree below is built, because a CroppedImage there reads
        // GeneratedRenderTexture.Name to show the picture a second time. The size, 256, is a power
        // of two, as the flag says.
        renderer.Initialize(256, isPowerOfTwo: true, "gallery");
        var tinted = new ZButton(Kit.Secondary)
        {
            Place = At(340, 384, 120, 72),
            Content = [new ColorFXImage("star") { Place = Centre(52, 52) }],
        };
        // The inner AddComponent runs first: it attaches the group, whose result the graphic needs
        // in its constructor. The graphic is kept so that a click can fade the colour.
        var tint = tinted.AddComponent(new ColorFXImageGroupGraphic(tinted.AddComponent(new ColorFXImageGroup())));
        var sound = tinted.AddComponent(new AudioTrigger());
        var greyed = new ZButton(Kit.Accent, "Grey") { Place = At(480, 384, 120, 72) };
        var greying = greyed.AddComponent(new DesaturateButton());
        // The grey button switches itself off when pressed, and the tinted button's action
        // switches it on again, so the pair can be tried repeatedly.
        greyed.SetAction(() => greying.SetInteractability(false));
        tinted.SetAction(() =>
        {
            sound.TriggerSound("moneyPot");
            tint.CrossFadeColor(Kit.Mint);
            greying.SetInteractability(true);
        });
        // Positions are set by hand, so related shapes must move together: the ribbon at 410, 936,
        // sized 180 by 50, lies inside the highlight at 380, 920, sized 230 by 84. The root
        // carries the safe area updater, and the bottom bar has its own component to reduce its
        // size.
        return new Node
        {
            Components = [new SafeAreaUpdater()],
            Children =
            [
                new GradientImage(Sunset) { Place = At(30, 40, 180, 160) },
                blended,
                new Box
                {
                    Skin = new() { Fill = Brush.Corners(Kit.Amber, Kit.Mint, 0xF02F86, 0x4F2670), Radius = 32 },
                    Place = At(430, 40, 180, 160),
                },
                flag,
                tinted,
                greyed,
                new CroppedImage
                {
                    SourceSprite = "fox",
                    Anchor = (.5f, 1),
                    Place = At(340, 260, 260, 110),
                },
                new ZText("Each line\nits own glow", 54, Kit.White, Face.Display)
                {
                    Place = Across(470, 150),
                    Components = [new GradientText { BottomColor = Kit.Amber }],
                },
                renderer,
                new CroppedImage
                {
                    SourceSprite = renderer.GeneratedRenderTexture!.Name,
                    Place = At(60, 680, 220, 220),
                    Components = [new PerspectiveDistortEffect { TopDistortFactor = .1f }, new TallAspectScaler()],
                },
                new WarpedText("Along a curve", 44, Kit.Gold, Face.Display)
                {
                    CurveScale = 4,
                    Place = At(20, 920, 300, 80),
                },
                new RewardTierHighlight { Place = At(380, 920, 230, 84) },
                new RibbonInstantiator(() => new(Sea), Sunset, Kit.Mint) { Place = At(410, 936, 180, 50) },
                new Rays(Rays.Amber) { Place = At(320, 640, 300, 300), BoundaryDegrees = (-60, 60) },
                new Box
                {
                    Skin = Kit.TabBar,
                    Place = AcrossBottom(0, 110),
                    Components = [new SafeAreaBottomSizeReducer()],
                },
            ],
        };
    }
}
