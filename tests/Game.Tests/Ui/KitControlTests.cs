/*
 * Operates the kit's buttons, toggles, switch, slider, text field and moving scenery as a player
 * would, through taps, drags and keys on a headless host. Sounds and button actions go into one
 * list, heard, so their order relative to each other can be compared. Other tests collect the
 * change events a control raises, or look at pixels and kept memory after drawing.
 */
using Brindlex.Engine;
using Brindlex.Ui;
using static Brindlex.Engine.Place;

namespace Brindlex.Game.Tests;

public sealed class KitControlTests : IDisposable
{
    readonly HeadlessHost host = new();
    readonly List<string> heard = [];

    public KitControlTests() => Audio.Played += heard.Add;

    public void Dispose()
    {
        // Audio.Played outlives the test, so the handler has to come off again; otherwise sounds
        // from later tests would still reach this list.
        Audio.Played -= heard.Add;
        host.Dispose();
    }

    static ZButton Button() => World.Add(new ZButton(Kit.Secondary, "Go") { Place = Centre(200, 80) });

    [Fact]
    public void AClickSoundsOnceAndRunsTheLatestActionThenThoseAdded()
    {
        var button = Button();
        button.SetAction(() => heard.Add("first"));
        button.SetAction(heard.Add, "second");
        button.AddToAction(() => heard.Add("added"));
        host.Tap("Go");
        // ResetAction goes back to the first action that was set and drops both its replacement
        // and the added one.
        button.ResetAction();
        host.Tap("Go");
        Assert.Equal(["buttonClick", "second", "added", "buttonClick", "first"], heard);
    }

    [Fact]
    public void RemovingTheActionsLeavesOtherListeners()
    {
        var button = Button();
        button.Clicked += () => heard.Add("listener");
        button.SetAction(() => heard.Add("action"));
        button.RemoveActions();
        host.Tap("Go");
        Assert.False(button.HasAction());
        // There is no "buttonClick" in the list: with its actions removed, the button is silent
        // although its Clicked listener still runs.
        Assert.Equal(["listener"], heard);
    }

    [Fact]
    public void ThePopComesBackToTheButtonsOwnSizeHoweverItIsInterrupted()
    {
        var button = Button();
        button.Scale = 2;
        button.InvokeAction();
        // The second press comes while the first pop has the button below its size of 2. A pop
        // that took the current scale as its goal would leave the button too small.
        host.StepUntil(() => button.Scale.X < 1.86f, limit: 1);
        button.InvokeAction();
        host.Step(1);
        Assert.Equal(2, button.Scale);

        // Appear makes 1 the size to reach, and the press at .05 s interrupts it on the way there.
        button.Appear(.2f);
        host.Step(.05);
        button.InvokeAction();
        host.Step(1);
        Assert.Equal(1, button.Scale);
    }

    [Fact]
    public void AGoldButtonIsStillAndItsPictureGreyWhileItCannotBeUsed()
    {
        var button = World.Add(new GoldZButton("", "coin") { Place = Centre(200, 80), Interactable = false });
        host.Step(.3);
        var grey = host.Pixel(320, 568);
        // Equal red and blue stand for grey here; the usable coin must show a clear difference
        // between them at the same pixel.
        Assert.Equal(grey.R, grey.B, .02f);
        Assert.Equal(0, button.Shine);
        button.Interactable = true;
        host.Step(.3);
        Assert.InRange(button.Shine, .1f, .9f);
        Assert.NotEqual(host.Pixel(320, 568).R, host.Pixel(320, 568).B, .02f);
    }

    [Fact]
    public void AGroupTellsBothTogglesAndKeepsOneOn()
    {
        var bar = World.Add(new ToggleBar("Friends", "World") { Place = Centre(300, 60) });
        var changes = new List<string>();
        foreach (var toggle in bar.Toggles)
            toggle.AddToAction(on => changes.Add($"{toggle.Label.Text} {on}"));
        host.Tap("World");
        host.Tap("World");
        // Friends is told that it is off before World is told that it is on. The second tap on
        // World changes nothing and is not reported.
        Assert.Equal(["Friends False", "World True"], changes);
        Assert.Equal(1, bar.Choice);
    }

    [Fact]
    public void ASwitchReportsEveryChangeButAQuietOne()
    {
        var control = World.Add(new ZSwitch(isOn: true));
        var changes = new List<bool>();
        control.Initialize(changes.Add);
        host.Tap(control);
        control.SetIsOn(false);
        control.SetIsOn(true);
        control.SetIsOn(false, notify: false);
        // The tap gives false, the repeated false is no change, true is reported, and the last
        // change is kept quiet by notify: false.
        Assert.Equal([false, true], changes);
    }

    [Fact]
    public void ASliderFollowsTheFingerInWholeStepsAndClampsWhatItIsGiven()
    {
        var slider = World.Add(
            new ZSlider
            {
                Place = Centre(448, 52),
                WholeNumbers = true,
                MaxValue = 4,
            }
        );
        var changes = new List<float>();
        slider.ValueChanged += changes.Add;
        host.Drag(slider, (300, 0));
        slider.Value = -7;
        // The drag starts at the slider's centre, value 2, and goes past its right end, passing 3
        // and stopping at 4. The -7 is clamped to 0.
        Assert.Equal([2, 3, 4, 0], changes);
    }

    [Fact]
    public void ATextFieldEditsWholeCharactersWithinItsLimit()
    {
        var field = World.Add(new TextField { Place = Centre(400, 64), Limit = 8 });
        host.Tap(field);
        host.Type("Owl\n😀😀😀");
        // The line break is dropped. Owl takes 3 of the 8 units and each emoji 2, so two fit at 7
        // and a third would need 9; it is left out whole rather than split.
        Assert.Equal("Owl😀😀", field.Text);
        // Backspace removes one emoji, Shift+Left selects the other and Control+X cuts it. Pasting
        // at the start then gives the emoji followed by Owl.
        host.Press(Key.Backspace);
        host.Press(Key.Left, KeyModifiers.Shift);
        host.Press(Key.X, KeyModifiers.Control);
        host.Press(Key.Home);
        host.Press(Key.V, KeyModifiers.Control);
        Assert.Equal("😀Owl", field.Text);

        host.TapAt((0, 300));
        host.Type("x");
        Assert.False(field.Focused);
        Assert.Equal("😀Owl", field.Text);
    }

    [Fact]
    public void TheEnterThatSendsAFormDoesNotAlsoPressWhatComesUpNext()
    {
        var field = World.Add(new TextField());
        var pressed = 0;
        World.Add(new ZButton { Components = [new Shortcut(Key.Enter)] }).SetAction(() => pressed++);
        // The field gives up its focus during the key press itself, so the shortcut could already
        // see that same Enter. Only the next one may press the button.
        field.Submitted += _ => field.Focused = false;
        field.Focused = true;
        host.Press(Key.Enter);
        Assert.Equal(0, pressed);
        host.Press(Key.Enter);
        Assert.Equal(1, pressed);
    }

    [Fact]
    public void ARunningBarAndIdleSceneryKeepNoNewPictures()
    {
        var bar = new Bar(Bar.Amber, 1) { Place = Centre(600, 28) };
        World.Add(
            new Node
            {
                Children = [new Backdrop { Floor = 800 }, new Rays(), new HostFigure { Place = Centre(240, 260) }, bar],
            }
        );
        bar.MoveValueTo(0, 2, Ease.Linear);
        var kept = new List<long>();
        for (var frame = 0; frame < 24; frame++)
        {
            host.Step();
            host.Draw();
            kept.Add(host.KeptBytes);
        }
        // The first three frames may still fill caches. From the fourth on the kept bytes must not
        // have grown, though the bar's value changes while it runs.
        Assert.Equal(kept[3], kept[^1]);
    }
}
