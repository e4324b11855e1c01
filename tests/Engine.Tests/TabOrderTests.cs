/*
 * Checks which button Tab stops at and which one Enter clicks, where the order follows the
 * buttons' places, rows first, and not the order they were added in.
 */
namespace Brindlex.Engine.Tests;

public sealed class TabOrderTests
{
    [Fact]
    public void TabWalksOverWhatCanBeClickedAndEnterClicksOnlyThat()
    {
        using var host = new HeadlessHost();
        List<string> clicked = [];
        var main = Button("main", 0, 300);
        var right = Button("right", 200, 0);
        var left = Button("left", 0, 0);
        main.AddComponent(new Shortcut(Key.Enter));
        Button("unusable", 100, 0).Usable = false;

        host.Press(Key.Tab);
        Assert.Same(left, Input.TabStop);
        host.Press(Key.Tab, KeyModifiers.Shift);
        Assert.Same(main, Input.TabStop);
        // Back from left the order wraps to main, then skips the unusable button to right, whose
        // tab stop outranks main's Enter shortcut.
        host.Press(Key.Tab, KeyModifiers.Shift);
        host.Press(Key.Enter);
        Assert.Equal(["right"], clicked);

        // An inactive tab stop no longer takes Enter, so the shortcut does.
        right.Active = false;
        host.Press(Key.Enter);
        Assert.Equal(["right", "main"], clicked);

        Pressable Button(string name, float x, float y)
        {
            var button = World.Add(new Pressable { Place = Place.At(x, y, 80, 80) });
            button.Clicked += () => clicked.Add(name);
            return button;
        }
    }
}
