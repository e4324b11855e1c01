/*
 * Covers panels that slide in a PanelView, the safe area, holders that build their content from
 * templates, a renderer that draws into a picture, and masks that cut holes. Most tests change
 * something, step the headless host and then look at node state or pixels. Several depend on
 * whether a change applies at once or only after a step, so the place of each Step call is part of
 * what is tested. The Page class at the end makes visible whether a panel's content is switched
 * on.
 */
using Brindlex.Core;
using Brindlex.Engine;
using Brindlex.Ui;
using static Brindlex.Engine.Place;

namespace Brindlex.Game.Tests;

public sealed class PanelAndHolderTests : IDisposable
{
    readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void ASlideShowsThePanelsOnItsWayAndANewOneSilencesTheOld()
    {
        Page[] pages = [new(), new(), new(), new()];
        var view = World.Add(new PanelView { PanelSize = 1080, Children = [.. pages] });
        view.Initialize();
        view.SelectPanel(0);
        host.Step(1);
        view.ShowAllPanelsOnPath(2);
        // From panel 0 to panel 2 the path includes both ends and panel 1 between them; panel 3
        // stays hidden.
        Assert.Equal([true, true, true, false], pages.Select(page => page.Shown));

        List<int> arrived = [];
        view.TweenToPanel(1, () => arrived.Add(1));
        // This slide replaces the one just started, whose callback must then never run.
        view.TweenToPanel(2, () => arrived.Add(2));
        host.Step(1);
        Assert.Equal([2], arrived);
        // Panel 2 spans 2160 to 3240, so bringing its middle to zero takes -2.5 × 1080 = -2700.
        Assert.True(VornMath.AlmostEqual(-2700, view.LocalPosition.X));
    }

    [Fact]
    public void ThePageThatIsLeftTakesNoTapsThroughTheNewOne()
    {
        var taps = 0;
        var button = new ZButton { Place = Fill() };
        button.SetAction(() => taps++);
        var view = World.Add(new PanelView { Place = Fill(), Children = [new Page(), new Page()] });
        view.Initialize();
        view.SelectPanel(0);
        view.CurrentPanel!.Children[0].Add(button);
        host.Step(1);
        host.Tap(button);
        view.SelectPanel(1);
        host.Step();
        // One step into the slide the old page is still in the scene. Without this check, the tap
        // below could miss merely because the button had gone.
        Assert.True(button.ActiveInScene);
        host.TapAt(button.CanvasCentre);
        Assert.Equal(1, taps);
        view.SelectPanel(0);
        host.Step(1);
        host.Tap(button);
        Assert.Equal(2, taps);
    }

    [Fact]
    public void APageIsShownEvenIfWhoeverOpensItFails()
    {
        Page[] pages = [new(), new()];
        var view = World.Add(new PanelView { Children = [.. pages] });
        view.Initialize();
        view.SelectPanel(0);
        host.Step(1);
        // The callback throws, but the exception must not come out of this call or the step after
        // it, and the change of page still has to finish.
        view.SelectPanel(1, () => throw new InvalidOperationException("This failure is part of the test."));
        host.Step(1);
        Assert.Equal([false, true], pages.Select(page => page.Shown));
    }

    [Fact]
    public void AFullScreenNodeKeepsOutOfTheUnsafeStripsOnlyWhileTheWindowIsExtraTall()
    {
        var node = World.Add(new Node { Components = [new SafeAreaUpdater()] });
        // The tall size comes up twice and is followed by a shorter one each time, so the 58 lost
        // units must be taken off again and also come back. At 2040 nothing is lost yet.
        foreach (var (height, lost) in (List<(int, int)>)[(2340, 58), (2040, 0), (2340, 58), (1920, 0)])
        {
            host.Resize(1080, height);
            host.Step(.1);
            Assert.Equal(World.CanvasSize.Y - lost, node.Height, .01f);
        }
    }

    [Fact]
    public void AHolderFallsBackOnItsFirstTemplateOnlyWhenAskedTo()
    {
        var holder = World.Add(
            new TemplateInstantiator<ZText>(
                new TemplateDictionary<ZText>(new("a", () => new("A", 20)), new("b", () => new("B", 20), Name: "Bee"))
            )
        );
        Assert.Null(holder.InstantiateByDictionary("c"));
        Assert.Equal("A", holder.InstantiateByDictionary("c", useFirstIfNoneFound: true)!.Text);
        // The holder has one object at a time, so A is destroyed before the next is asked for. Bee
        // is the element's Name and finds it although its key is "b".
        holder.DestroyObject();
        Assert.Equal("B", holder.InstantiateByDictionary("Bee")!.Text);
    }

    [Fact]
    public void APictureFollowsWhatStandsBeforeItsRendererUntilThatIsSwitchedOff()
    {
        var view = new RenderTextureRendererView(
            new(new TemplateDictionary<Node>.Element("Box", () => new Box(new Color(1, 0, 0))))
        );
        var renderer = World.Add(new RenderTextureRenderer { Place = At(300, 300, 64, 64), Children = [view] });
        renderer.Initialize(64, isPowerOfTwo: true, "test");
        // The blue box lies under the picture and shows through wherever the picture is empty.
        World.Add(new Box(new Color(0, 0, 1)) { Place = At(0, 0, 100, 100) });
        World.Add(
            new CroppedImage { SourceSprite = renderer.GeneratedRenderTexture!.Name, Place = At(0, 0, 100, 100) }
        );
        var box = view.Instantiate<Box>();
        host.Step();
        Assert.Equal("#FF0000", host.Pixel(50, 50).ToHex());

        // The camera is switched off before the box goes, so the picture keeps its last red
        // content. Once it is on again, the next step draws an empty scene and the blue beneath
        // appears.
        renderer.ToggleRenderCam(false);
        view.RemoveAndDestroySceneObject(box);
        host.Step();
        Assert.Equal("#FF0000", host.Pixel(50, 50).ToHex());

        renderer.ToggleRenderCam(true);
        host.Step();
        Assert.Equal("#0000FF", host.Pixel(50, 50).ToHex());
    }

    [Fact]
    public void AHolderFitsItsPartAtTheFramesEndAndAgainWhenItsSizeChanges()
    {
        var holder = World.Add(
            new TemplateInstantiator<Box>(() => new() { Place = At(5, 5, 10, 20) })
            {
                Place = Centre(200, 100),
                AutoInstantiate = true,
                FitWidth = true,
                ZeroPosition = true,
                ReFitTemplateOnSizeChange = true,
            }
        );
        var part = holder.InstantiatedObject!;
        // AutoInstantiate has already made the part when the holder was added, so a further
        // request gives null instead of a second part.
        Assert.Null(holder.Instantiate());
        // Nothing is fitted until the step: the part still has its own width of 10. After it the
        // part takes the holder's width of 200 and a zero position but keeps its height of 20.
        Assert.Equal(10, part.Width);
        host.Step();
        Assert.Equal(Centre(200, 20), part.Place);
        // A later change of size refits the part at once, without a step.
        holder.Width = 300;
        Assert.Equal(Centre(300, 20), part.Place);
    }

    [Fact]
    public void AHolderOfManyGivesItsPartsBackSinglyOrAllAtOnce()
    {
        var holder = World.Add(new MultiTemplateInstantiator<Box>(() => new()));
        var parts = Node.Make(3, _ => holder.InstantiateOneOfMany());
        holder.DestroySingle(parts[1]);
        Assert.Equal([parts[0], parts[2]], holder.InstantiatedObjects);
        holder.DestroyAllObjects();
        // The holder's own count and its child nodes must both be empty, so no part stays behind
        // in the scene.
        Assert.Equal((0, 0), (holder.NumberOfInstantiatedObjects, holder.Children.Count));
    }

    /// <summary>
    /// At full alpha the mask does nothing and the target's red covers the hole. At .999 the hole
    /// opens to the blue box, while red outside it is still so nearly opaque that it rounds to
    /// FF0000.
    /// </summary>
    [Theory]
    [InlineData(1, "#FF0000")]
    [InlineData(.999f, "#0000FF")]
    public void AMaskCutsItsTargetOnlyWhileTheyFade(float alpha, string inTheHole)
    {
        var target = new CutoutTarget { Skin = new() { Fill = 0xFF0000 } };
        var mask = new CutoutMask(new() { Fill = Color.White }) { Place = At(0, 0, 50, 50) };
        World.Add(new Box(0x0000FF));
        World
            .Add(new Node { Place = At(0, 0, 100, 100), Children = [target, mask] })
            .AddComponent(new AlphaCutoutManager([mask], [target]))
            .SetAlpha(alpha);
        host.Step();
        Assert.Equal((inTheHole, "#FF0000"), (host.Pixel(25, 25).ToHex(), host.Pixel(25, 75).ToHex()));
    }

    [Fact]
    public void RadiiShrinkTogetherUntilTheyFit()
    {
        var radii = new Corners(TopLeft: 50, TopRight: 0, BottomRight: 0, BottomLeft: 50);
        Assert.Equal(radii, new FlexibleImage { BorderRadii = radii, Place = Centre(100, 50) }.DrawnRadii);
        Assert.Equal(
            Corners.Right(25),
            new FlexibleImageLite { BorderRadii = radii, Place = Centre(100, 50) }.DrawnRadii
        );
    }

    sealed class Page() : Panel(null)
    {
        /// <summary>
        /// Reads the content's own flag: a panel out of view is recognised by its content being
        /// off, not by the page node.
        /// </summary>
        public bool Shown => PanelContent.Active;
    }
}
