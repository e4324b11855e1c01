/*
 * Checks how touches find their target: which node is on top, whether a press counts as a tap or a
 * drag, and how a scroll area moves. Buttons note their own names when tapped, so an empty Saw
 * proves that no tap got through. Touch points are measured from the middle of the screen.
 */
using static Brindlex.Engine.Place;

namespace Brindlex.Engine.Tests;

public sealed class PointerTests : HostedTests
{
    Pressable Button(string name, Place place) => new Pressable { Name = name, Place = place }.OnTap(Note(name));

    [Fact]
    public void AButtonIsClickedOnlyWhenReleasedOnItUsableAndUncovered()
    {
        var button = World.Add(Button("play", Centre(200, 80)));
        Host.Press(0);
        Assert.True(button.IsPressed);
        // The button reaches 100 to each side, so letting go at 300 is off it and is no click.
        Host.Release((300, 0));
        button.Usable = false;
        Host.TapAt(0);
        button.Usable = true;
        Input.Enabled = false;
        Host.TapAt(0);
        Input.Enabled = true;
        var cover = World.Add(new Node { Name = "cover", Touchable = true });
        Assert.Contains(
            "cover is in the way",
            Assert.Throws<InvalidOperationException>(() => Host.Tap("play")).Message
        );
        Saw();

        // This overrides Touchable, so the cover lets the tap through to the button.
        cover.IgnoresTouches = true;
        Host.Tap("play");
        Saw("play");
    }

    [Fact]
    public void OneKeyClicksOneButtonEvenIfThatUncoversAnother()
    {
        var hint = World.Add(Button("hint", Fill()));
        // Hides the hint in the midst of handling the key. That same press must not go on to the
        // button beneath, which has to wait for the next one.
        hint.Clicked += () => hint.Active = false;
        hint.AddComponent(new Shortcut(Key.Enter));
        World.Add(Button("play", Centre(200, 80))).AddComponent(new Shortcut(Key.Enter));
        hint.ToFront();
        Host.Press(Key.Enter);
        Saw("hint");
        Host.Press(Key.Enter);
        Saw("play");
    }

    [Fact]
    public void LiftsDecideDrawingAndTouchingAndEndInAnyOrder()
    {
        var button = Button("coins", Centre(100, 100));
        button.Skin = new() { Fill = 0xFF0000 };
        World.Add(new Node { Offset = (100, 0), Children = [button] });
        // State reads a pixel at the button's centre, 320 + 100, and whether it can be tapped
        // there, so it tells what is drawn on top and what is touched.
        World.Add(new Box(0x0000FF) { Touchable = true }).Lift(SortingLayer.Modals);
        (Color, bool) State() => (Host.Pixel(420, 568), Host.CanTap(button));

        Assert.Equal((0x0000FF, false), State());
        var first = button.Lift(SortingLayer.Modals, 1);
        Assert.Equal((0xFF0000, true), State());
        var second = button.Lift(SortingLayer.Fade, touchable: false);
        // Ends the older lift first. The newer one must stay in force, with the button seen but
        // not tappable.
        first.End();
        Assert.Equal((0xFF0000, false), State());
        second.End();
        Assert.Equal((0x0000FF, false), State());
    }

    [Fact]
    public void AScrollAreaTellsTapsFromDragsFlingsAndStaysWithinItsContent()
    {
        var rows = Node.Make(30, i => Button($"row {i}", Across(0, 100)));
        var area = World.Add(
            new ScrollArea(new Column { FitContent = true, Children = rows }) { Place = Centre(400, 500) }
        );
        Host.Step();
        // Six units are little enough to remain a tap.
        Host.Drag(rows[1], (0, 6));
        Saw("row 1");
        Assert.False(Host.CanTap(rows[6]));

        Host.Drag(rows[4], (0, 200));
        Host.Step(3);
        Saw();
        // The drag itself covers 200; the rest is the fling that follows, and row 4 must not count
        // as tapped.
        Assert.InRange(area.Scrolled, 300, 700);

        // Zero is the end of the content. The rows are 3000 high in a window of 500, so the
        // furthest scroll is 2500, and a drag beyond it has to settle back there.
        area.Normalized = 0;
        Host.Drag(area, (0, 200));
        Host.Step(2);
        Assert.Equal(2500, area.Scrolled);
        Host.Tap("row 29");

        area.ScrollTo(rows[10]);
        Near(area.CanvasCentre, rows[10].CanvasCentre);
        area.PageLength = 500;
        Host.Wheel(area, -1);
        Host.Step(2);
        // Centring row 10 left the scroll at 1050 - 250 = 800. With pages of 500 the wheel must
        // come to rest on a whole page, here the third multiple.
        Assert.Equal(1500, area.Scrolled);
    }
}
