using static Brindlex.Engine.Place;

namespace Brindlex.Engine.Tests;

public sealed class DrawingTests : HostedTests
{
    [Fact]
    public void AGroupFadesAsOnePictureAndAClipCuts()
    {
        World.Add(new Box(0xFF0000) { Place = At(0, 0, 200, 200), Alpha = .5f, Clips = true,
            Children = [new Box(0x00FF00) { Place = At(100, 0, 200, 200) }] });
        var overlap = Host.Pixel(150, 50);
        Assert.Equal(0, overlap.R);
        Assert.Equal(.5f, overlap.G, .01f);
        Assert.Equal(Color.Black, Host.Pixel(250, 50));
    }

    [Fact]
    public void APreparedBodyIsUnseenUntilItIsDrawnAndIsKeptOnce()
    {
        var box = new Box(0xFF0000) { Place = At(0, 0, 200, 200), Active = false };
        World.Add(new Preparing(box) { Children = [box] });
        Assert.Equal(Color.Black, Host.Pixel(50, 50));

        box.Active = true;
        Assert.Equal(0xFF0000, Host.Pixel(50, 50));
        Assert.Equal(200 * 200 * 4, Host.KeptBytes);
    }

    sealed class Preparing(Box box) : Node
    {
        protected override void Draw(Painter painter) => painter.Prepare(box.Skin!, box.Width, box.Height);
    }

    [Fact]
    public void AMissingPictureIsLoudAndAMissingFontOrSoundDoesNoHarm()
    {
        World.Add(new Picture("no/such/picture") { Place = At(0, 0, 96, 96) });
        World.Add(new Label("Hello", Font.Named("NoSuchFont"), 20));
        Audio.Play("noSuchSound");
        Assert.Equal((Color)0xFF00FF, Host.Pixel(36, 12));
    }

    [Fact]
    public void RotationIsCounterClockwiseAboutThePivot()
    {
        World.Add(new Box(0xFF0000) { Place = Centre(200, 20, 100), Pivot = (0, .5f), Rotation = 90 });
        Assert.Equal(0xFF0000, Host.Pixel(320, 568 - 150));
    }

    [Fact]
    public void NothingIsDrawnWhileNothingChangesAndIdleMotionEveryThirdFrame()
    {
        var box = World.Add(new Box(0xFF0000));
        var hidden = World.Add(new Box { Active = false });
        hidden.RotateTo(360, 1).Loop();
        Host.Step(1);
        Assert.Equal(1, Host.FramesDrawn);
        box.RotateTo(360, 7).Loop().Idle();
        Host.Step(1);
        Assert.Equal(21, Host.FramesDrawn);
    }

    [Fact]
    public void AFrameFullOfMotionAllocatesNextToNothing()
    {
        var skin = new Skin { Fill = 0xFF8800, Radius = 8 };
        var column = World.Add(new Column { Children = Node.Make(20,
            _ => new Box { Skin = skin, Place = Centre(80, 40), Children = [new Box { Skin = skin }] }) });
        foreach (var box in column.Children)
        {
            box.FadeTo(.3f, .7f).PingPong();
            box.AddComponent(new Animator { Entry = "Beat", ["Beat"] = new Clip(.9f).Pulse(box, 1.3f).Rotate(box, 0, 90).Loop() });
        }
        World.Add(new Particles(new(skin) { Spin = 200, Flutter = 1 }) { Place = Centre(10, 10) }).Burst(50);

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
        Frames(10);
        Assert.InRange(Frames(30), 0, 1024);
    }
}
