/*
 * Checks what reaches the screen by building small scenes and reading single pixels, whole
 * screenshots, the number of frames drawn or the bytes of pictures kept. Host.Pixel counts from
 * the top left with y downwards, and the screen is 640 by 1136 unless a test resizes it. Tests of
 * kept pictures use rounded bodies and count four bytes a pixel. Host.Draw with atRest false
 * stands for a frame in the middle of motion, where some work may be put off.
 */
using static Brindlex.Engine.Place;

namespace Brindlex.Engine.Tests;

public sealed class DrawingTests : HostedTests
{
    [Fact]
    public void AGroupFadesAsOnePictureAndAClipCuts()
    {
        World.Add(
            new Box(0xFF0000)
            {
                Place = At(0, 0, 200, 200),
                Alpha = .5f,
                Clips = true,
                Children = [new Box(0x00FF00) { Place = At(100, 0, 200, 200) }],
            }
        );
        // Green hides red inside the group before the group is faded, so no red is left here.
        // Fading the two boxes one by one would let a quarter of the red through.
        var overlap = Host.Pixel(150, 50);
        Assert.Equal(0, overlap.R);
        Assert.Equal(.5f, overlap.G, .01f);
        // The child reaches from 100 to 300 but its parent ends at 200, so 250 is cut away.
        Assert.Equal(Color.Black, Host.Pixel(250, 50));
    }

    /// <summary>
    /// The cases are an opaque cover, a half transparent group, a cover that starts below the
    /// tested pixel, and a clip 40 high that ends above it. Red may be skipped in the first alone.
    /// Skipping it in the others would leave black where it should show.
    /// </summary>
    [Theory]
    [InlineData(1, 0, false, 0)]
    [InlineData(.5f, 0, false, .5f)]
    [InlineData(1, 100, false, 1)]
    [InlineData(1, 0, true, 1)]
    public void WhatLiesBehindIsLeftOutOnlyWhereAllOfItIsHidden(float alpha, float top, bool clipped, float red)
    {
        World.Add(new Box(0xFF0000));
        var cover = new Box(0x00FF00) { Place = At(0, top, 640, 1136) };
        World.Add(
            new Node
            {
                Alpha = alpha,
                Clips = clipped,
                Place = At(0, 0, 640, 40),
                Children = [cover],
            }
        );
        // Added last, so it lies over the cover and has to survive whatever is left out beneath.
        World.Add(new Box(0x0000FF) { Place = At(200, 200, 50, 50) });

        Assert.Equal(red, Host.Pixel(50, 50).R, .01f);
        Assert.Equal(0x0000FF, Host.Pixel(220, 220));
    }

    [Fact]
    public void ALargePictureThatIsShownSmallKeepsItsProportions()
    {
        using var surface = SkiaSharp.SKSurface.Create(new SkiaSharp.SKImageInfo(1600, 800));
        surface.Canvas.Clear(SkiaSharp.SKColors.Red);
        surface.Canvas.DrawRect(800, 0, 800, 800, new() { Color = SkiaSharp.SKColors.Blue });
        Pictures.AddUndecoded("halves", surface.Snapshot().Encode(SkiaSharp.SKEncodedImageFormat.Webp, 100).ToArray());
        // A picture of 1600 by 800 fits a square of 400 as 400 by 200, leaving bands of 100 above
        // and below. So y 95 is black and y 105 is red, while x 210 falls in the blue half.
        World.Add(new Picture("halves") { Place = At(0, 0, 400, 400) });

        Assert.Equal(
            [Color.Black, 0xFF0000, 0x0000FF],
            [Host.Pixel(190, 95), Host.Pixel(190, 105), Host.Pixel(210, 295)]
        );
    }

    [Fact]
    public void AnOpaqueBodyEndsInNoDarkLineBetweenPixels()
    {
        // At 1.5 pixels to a unit the edge lies at 101 * 1.5 = 151.5. Pixel 151 is half covered
        // and must still be full red, not a darker mix with the black behind, and 152 must stay
        // black.
        Host.Resize(960, 1704);
        World.Add(new Box(0xFFFFFF) { Place = At(0, 0, 101, 101), Tint = 0xFF0000 });
        Assert.Equal([0xFF0000, 0xFF0000, Color.Black], [Host.Pixel(151, 9), Host.Pixel(9, 151), Host.Pixel(152, 9)]);
    }

    [Fact]
    public void APictureThatCoversALayerStaysWithinIt()
    {
        using var surface = SkiaSharp.SKSurface.Create(new SkiaSharp.SKImageInfo(50, 50));
        surface.Canvas.Clear(SkiaSharp.SKColors.Red);
        Pictures.AddUndecoded("red", surface.Snapshot().Encode(SkiaSharp.SKEncodedImageFormat.Webp, 100).ToArray());
        // To cover a layer of 100 by 20 the square picture grows to 100 by 100 and would spill
        // over the body. It must be cut to the layer, from y 40 to 60, so blue remains at 30 and
        // 70.
        var strip = new Skin { Fill = Brush.Picture("red", Fit.Cover) };
        World.Add(
            new Box
            {
                Place = At(0, 0, 100, 100),
                Skin = new() { Fill = 0x0000FF, Layers = new(new Layer(strip, 0, 40, 100, 20)) },
            }
        );

        Assert.Equal([0x0000FF, 0xFF0000, 0x0000FF], [Host.Pixel(50, 30), Host.Pixel(50, 50), Host.Pixel(50, 70)]);
    }

    [Fact]
    public void ALargeBodyThatFadesInComesOnceItsPictureIsMade()
    {
        World.Add(new Box(0xFF0000, radius: 8) { Place = At(0, 0, 400, 400), Alpha = .5f });
        // A frame in motion may come out incomplete while the picture is still being made, so
        // frames are drawn until one is whole. The minute is a limit against hanging, not an
        // expected time.
        Assert.True(SpinWait.SpinUntil(DrawsAll, TimeSpan.FromMinutes(1)));
        Assert.Equal(400 * 400 * 4, Host.KeptBytes);
        Assert.Equal(.5f, Host.Pixel(50, 50).R, .01f);

        bool DrawsAll()
        {
            Host.Draw(atRest: false);
            return !Host.Incomplete;
        }
    }

    [Fact]
    public void APreparedBodyIsUnseenUntilItIsDrawnAndIsKeptOnce()
    {
        var box = new Box(0xFF0000, radius: 8) { Place = At(0, 0, 200, 200), Active = false };
        // The box is inactive and cannot draw itself. Its parent prepares the picture while
        // drawing, with the same skin and size the box will use later.
        World.Add(new Preparing(box) { Children = [box] });
        Assert.Equal(Color.Black, Host.Pixel(50, 50));

        box.Active = true;
        Assert.Equal(0xFF0000, Host.Pixel(50, 50));
        // One picture of 200 by 200, so drawing the box took up the prepared one instead of adding
        // a second.
        Assert.Equal(200 * 200 * 4, Host.KeptBytes);
    }

    [Fact]
    public void WhatIsNoLongerShownIsKeptOnlyWhileThereIsRoomForIt()
    {
        Host.Resize(1280, 2272);
        var first = World.Add(new Box(0xFF0000, radius: 8));
        Host.Draw();
        var screen = Host.KeptBytes;
        first.Destroy();

        // Nine more colours follow the first body, and each needs a picture of its own. Every box
        // is destroyed before the next is made, so just one is in use at a time and the rest are
        // kept for reuse.
        var colours = 1;
        var most = 0L;
        for (; colours < 10; colours++)
        {
            var next = World.Add(new Box(colours, radius: 8));
            Host.Draw();
            most = Math.Max(most, Host.KeptBytes);
            next.Destroy();
        }
        // The lower bound shows that unused pictures do stay for a while, the upper one that they
        // are dropped before all ten screens pile up.
        Assert.InRange(most, 3 * screen, 5 * screen);
    }

    [Fact]
    public void AScaledBodyIsShownAtOnceAndGetsItsOwnPictureOnceItHoldsStill()
    {
        World.Add(new Box(0xFF0000, radius: 8) { Place = Centre(100, 100), Scale = 2 });
        Host.Draw(atRest: false);
        // The first frame makes the picture at its unscaled size and stretches it, which avoids a
        // new picture for each step of a growing body.
        Assert.Equal(100 * 100 * 4, Host.KeptBytes);

        for (var frame = 0; frame < 10; frame++)
            Host.Draw(atRest: false);
        // The scaled body is 200 wide and ends at x 420, so 415 lies just inside its edge.
        Assert.Equal(0xFF0000, Host.Pixel(320 + 95, 568));
        // After ten still frames the sharp picture of 200 by 200 is kept beside the one of 100 by
        // 100, which is 200000 bytes in all.
        Assert.Equal((100 * 100 + 200 * 200) * 4, Host.KeptBytes);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(1.5f, true)]
    public void AGradientRunsFromTheTopOfItsShapeToTheBottomAllAcross(float scale, bool mirror)
    {
        // The red shadow reaches beyond the body and has no green. If the gradient ran over body
        // and shadow together, the green values read below would be shifted.
        var skin = new Skin
        {
            Fill = new(Color.Black, Color.White),
            Radius = 20,
            Shadow = new(0, -30, 10, 0xFF0000),
            Mirror = mirror,
        };
        World.Add(
            new Box
            {
                Skin = skin,
                Place = Centre(300, 400),
                Scale = scale,
            }
        );
        // At scale 1 the part .1 is read at y 568 - 160 = 408, forty below the top edge and so
        // clear of the rounded corners. The columns 180 and 460 lie ten inside the sides, which
        // run from 170 to 470.
        foreach (var part in (float[])[.1f, .5f, .9f])
        foreach (var x in (int[])[180, 323, 460])
            Assert.Equal(part, Host.Pixel(x, 568 + (int)((part - .5f) * 400 * scale)).G, .02f);
    }

    /// <summary>
    /// Shows nothing itself; its drawing just has the picture of another box made ahead. The box
    /// must have a skin by then.
    /// </summary>
    sealed class Preparing(Box box) : Node
    {
        protected override void Draw(Painter painter) => painter.Prepare(box.Skin!, box.Width, box.Height);
    }

    [Fact]
    public void AMissingPictureIsLoudAndAMissingFontOrSoundDoesNoHarm()
    {
        // The label and the sound are checked by the test getting through without an exception.
        // The picture has to show magenta in its place.
        World.Add(new Picture("no/such/picture") { Place = At(0, 0, 96, 96) });
        World.Add(new Label("Hello", Font.Named("NoSuchFont"), 20));
        Audio.Play("noSuchSound");
        Assert.Equal((Color)0xFF00FF, Host.Pixel(36, 12));
    }

    [Fact]
    public void RotationIsCounterClockwiseAboutThePivot()
    {
        // The box spans x 320 to 520 and turns about the middle of its left edge, the centre of
        // the screen. A quarter turn counter-clockwise points it up, so it is found 150 above the
        // centre; clockwise it would lie below.
        World.Add(
            new Box(0xFF0000)
            {
                Place = Centre(200, 20, 100),
                Pivot = (0, .5f),
                Rotation = 90,
            }
        );
        Assert.Equal(0xFF0000, Host.Pixel(320, 568 - 150));
    }

    [Fact]
    public void NothingIsDrawnWhileNothingChangesAndIdleMotionEveryThirdFrame()
    {
        var box = World.Add(new Box(0xFF0000));
        var hidden = World.Add(new Box { Active = false });
        // A tween on an inactive node changes nothing that is seen, so it must not cause frames to
        // be drawn.
        hidden.RotateTo(360, 1).Loop();
        Host.Step(1);
        Assert.Equal(1, Host.FramesDrawn);
        box.RotateTo(360, 7).Loop().Idle();
        Host.Step(1);
        // One frame from before and twenty from a second of idle motion, a third of sixty.
        Assert.Equal(21, Host.FramesDrawn);
    }

    [Fact]
    public void AFrameThatIsDrawnOnlyWhereItChangedLooksLikeOneDrawnAnew()
    {
        // The nodes are chosen for changes that reach past a plain rectangle: a shadow far below
        // its text, two overlapping cards, a turned box, a fan and a clipping window. An area to
        // redraw that is reckoned too small leaves old pixels behind.
        var label = new Label("12", Font.Named("LilitaOne_400Regular"), 40)
        {
            Place = At(300, 20, 200, 60),
            Shadow = new(0, 30, 8, 0xFF0000),
        };
        var card = new Box(0xFF0000, radius: 8) { Place = At(20, 20, 100, 100) };
        var neighbour = new Box(0x00FF00, radius: 8) { Place = At(80, 80, 100, 100) };
        var turned = new Box(0x0000FF, radius: 8) { Place = At(400, 500, 100, 100), Rotation = 20 };
        var light = new Light { Place = At(20, 700, 300, 300) };
        var window = new Node
        {
            Place = At(400, 800, 100, 100),
            Clips = true,
            Children = [new Box(0xFFFF00)],
        };
        var all = World.Add(new Node { Children = [label, card, neighbour, turned, light, window] });
        Host.Draw();

        // The changes build on one another, so their order matters. The card, for instance, comes
        // to the front while it still overlaps its neighbour, and the neighbour goes last.
        foreach (
            var change in (Action[])
                [
                    () => label.Text = "13",
                    card.ToFront,
                    () => card.Offset = (200, 0),
                    () => turned.Rotation = 50,
                    () => turned.Tint = 0x808080,
                    () => turned.FillAmount = .5f,
                    () => turned.Shine = .5f,
                    () => light.Degrees = 10,
                    () => light.Width = 299.6f,
                    () => window.ClipRadius = 50,
                    () => window.GroupGrey = 1,
                    () => all.Alpha = .5f,
                    neighbour.Destroy,
                ]
        )
        {
            var before = Shot();
            change();
            Host.Step();
            var after = Shot();
            // Without this a change that shows nothing would pass the comparison below and prove
            // nothing.
            Assert.NotEqual(before, after);
            // The size stays the same; the call is there to have the next shot drawn whole, for
            // comparison with the one drawn in part.
            Host.Resize(World.View.PixelWidth, World.View.PixelHeight);
            Assert.Equal(Shot(), after);
        }

        byte[] Shot()
        {
            var file = Path.GetTempFileName();
            Host.Screenshot(file);
            var picture = File.ReadAllBytes(file);
            File.Delete(file);
            return picture;
        }
    }

    sealed class Light : Node
    {
        float degrees;

        public float Degrees
        {
            // Goes through Set instead of writing the field, so that the node learns of the change
            // and is drawn again.
            set => Set(ref degrees, value);
        }

        protected override void Draw(Painter painter) => painter.DrawFan(Width, 9, 0xFFFFFF, degrees);
    }

    [Fact]
    public void AFrameFullOfMotionAllocatesNextToNothing()
    {
        var skin = new Skin { Fill = 0xFF8800, Radius = 8 };
        var column = World.Add(
            new Column
            {
                Children = Node.Make(
                    20,
                    _ => new Box
                    {
                        Skin = skin,
                        Place = Centre(80, 40),
                        Children = [new Box { Skin = skin }],
                    }
                ),
            }
        );
        foreach (var box in column.Children)
        {
            box.FadeTo(.3f, .7f).PingPong();
            box.AddComponent(
                new Animator { Entry = "Beat", ["Beat"] = new Clip(.9f).Pulse(box, 1.3f).Rotate(box, 0, 90).Loop() }
            );
        }
        World.Add(new Particles(new(skin) { Spin = 200, Flutter = 1 }) { Place = Centre(10, 10) }).Burst(50);

        // Gives the average bytes a frame, rounded down, counting what this thread allocates and
        // no other.
        long Frames(int count)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < count; i++)
            {
                Host.Step();
                Host.Draw(atRest: false);
            }
            return (GC.GetAllocatedBytesForCurrentThread() - before) / count;
        }
        // Warms up first, so that pictures, lists and compiled code made in the first frames are
        // not counted against the limit.
        Frames(10);
        Assert.InRange(Frames(30), 0, 1024);
    }
}
