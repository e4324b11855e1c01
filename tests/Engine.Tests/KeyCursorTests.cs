/*
 * Checks the cursor that lets keys stand in for a pointer: Tab and arrows move it, Enter clicks,
 * and shortcuts tie a key to a button. Each test lays out buttons whose clicks add their names to
 * a shared list, presses keys through the host and compares the list or the cursor's place. The
 * order of presses is the heart of these tests, since what a key does depends on where the cursor
 * stands and how long ago the last press was.
 */
namespace Brindlex.Engine.Tests;

public sealed class KeyCursorTests : IDisposable
{
    readonly HeadlessHost host = new();
    readonly List<string> clicked = [];

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The cursor begins at the button with the Enter shortcut. Tab goes on to the top left and
    /// then along the row, whatever the order of adding, and passes over the unusable button.
    /// Escape leads back to the main button.
    /// </summary>
    [Theory]
    [InlineData("main")]
    [InlineData("left", Key.Tab)]
    [InlineData("right", Key.Tab, Key.Tab)]
    [InlineData("right", Key.Up, Key.Right)]
    [InlineData("main", Key.Up, Key.Right, Key.Down)]
    [InlineData("main", Key.Up, Key.Escape)]
    public void EnterClicksWhereTabAndArrowsHaveLed(string expected, params Key[] keys)
    {
        World.Add(Button("main", Place.At(0, 300, 80, 80))).AddComponent(new Shortcut(Key.Enter));
        World.Add(Button("right", Place.At(200, 0, 80, 80)));
        World.Add(Button("left", Place.At(0, 0, 80, 80)));
        World.Add(Button("unusable", Place.At(100, 0, 80, 80))).Usable = false;

        // The first key only shows where the cursor stands.
        foreach (var key in keys.Prepend(Key.Tab))
            host.Press(key);
        host.Press(Key.Enter);
        Assert.Equal([expected], clicked);
    }

    [Fact]
    public void AnArrowOfAButtonMovesTheCursorOnceThatHasLeftTheMainButton()
    {
        World.Add(Button("tab", Place.At(0, 0, 80, 80)));
        World.Add(Button("next tab", Place.At(100, 0, 80, 80)));
        World.Add(Button("raise", Place.At(100, 300, 80, 80))).AddComponent(new Shortcut(Key.Right));
        World.Add(Button("play", Place.At(0, 300, 80, 80))).AddComponent(new Shortcut(Key.Enter));
        // The first Right clicks raise by its shortcut, as the cursor is at play. After Up it
        // moves from tab to next tab instead, and Enter clicks there. Left and Down lead back to
        // play, where Right is a shortcut again.
        foreach (var key in new[] { Key.Right, Key.Up, Key.Right, Key.Enter, Key.Left, Key.Down, Key.Right })
            host.Press(key);
        Assert.Equal(["raise", "next tab", "raise"], clicked);
    }

    [Fact]
    public void AHurriedEnterNeverReachesAButtonThatWantsAPause()
    {
        World.Add(Button("pay", Place.Centre(80, 80))).AddComponent(new Shortcut(Key.Enter) { AfterPause = true });
        var box = World.Add(Button("box", Place.Fill()));
        box.AddComponent(new Shortcut(Key.Enter));
        box.Clicked += box.Destroy;
        // The first Enter destroys the box and uncovers pay. Each later one comes half a pause
        // after the one before, so the quiet time starts over and pay is not reached.
        for (var i = 0; i < 10; i++)
        {
            host.Press(Key.Enter);
            host.Step(KeyCursor.Pause / 2);
        }
        Assert.Equal(["box"], clicked);

        host.Step(KeyCursor.Pause);
        host.Press(Key.Enter);
        Assert.Equal(["box", "pay"], clicked);
    }

    [Fact]
    public void ArrowsScrollAListAlongAndThroughWhatCannotBePressed()
    {
        var rows = new Column
        {
            FitContent = true,
            Children =
            [
                Button("first", Place.Across(0, 100)),
                new Node
                {
                    Place = Place.Across(0, 1500),
                    Children = [Button("beside the window", Place.At(3000, 700, 80, 80))],
                },
                Button("last", Place.Across(0, 100)),
            ],
        };
        var area = World.Add(new ScrollArea(rows) { Place = Place.Across(0, 400) });
        var below = World.Add(Button("below", Place.Across(500, 100)));
        List<string> visited = [];
        // The limit of 30 presses keeps a cursor that gets stuck from looping for ever; the
        // comparison of names then fails.
        for (var i = 0; i < 30 && Input.Cursor.At != below; i++)
        {
            var before = area.Scrolled;
            host.Press(Key.Down);
            host.Step(.6);
            Assert.InRange(area.Scrolled - before, 0, area.Height);
            visited.Add(Input.Cursor.At!.Name);
        }
        // The gap of 1500 has no button within the window, so the cursor rests on the area itself
        // while that scrolls. The button at x 3000 must not draw it aside.
        Assert.Equal(["first", nameof(ScrollArea), "last", "below"], visited.Distinct());

        host.Press(Key.Home);
        host.StepUntil(() => host.CanTap("first"), limit: 1);
    }

    [Fact]
    public void TheWholeCardOfAButtonComesOutFromUnderTheBars()
    {
        var cards = new Column { FitContent = true, Padding = new(0, 50, 0, 150) };
        cards.Children = Node.Make(
            9,
            i => new Node { Place = Place.Across(0, 200), Children = [Button($"buy {i}", Place.AcrossBottom(0, 40))] }
        );
        var area = World.Add(new ScrollArea(cards) { Place = Place.Across(0, 800), Covered = (50, 150) });
        for (var i = 0; i < 9; i++)
        {
            host.Press(Key.Tab);
            host.Step(1);
            // Canvas heights grow upwards, so adding half the card's 200 to its centre gives its
            // top edge.
            var top = area.FromCanvas(Input.Cursor.At!.Parent!.CanvasCentre).Y + 100;
            Assert.Equal($"buy {i}", Input.Cursor.At.Name);
            // The card's top must lie 50 to 450 below the top of the area. At 450 its 200 end at
            // 650, where the lower bar begins.
            Assert.InRange(area.FromCanvas(area.CanvasCentre).Y + 400 - top, 50, 800 - 150 - 200);
        }
    }

    Pressable Button(string name, Place place)
    {
        var button = new Pressable { Name = name, Place = place };
        button.Clicked += () => clicked.Add(name);
        return button;
    }
}
