/*
 * Shows a two-state button as a knob sliding over a lit layer. A press runs ToggleButtonPressed,
 * which goes through SetIsOn, and Slide draws the state as a part from 0 to 1.
 */
namespace Brindlex.Ui;

/// <summary>On or off, 96 x 52.</summary>
public sealed class ZSwitch : ZButton
{
    /// <summary>
    /// The width of 96 less the 46 knob and a margin of 3 at both ends.
    /// </summary>
    const float Travel = 44;

    static readonly Skin off = new()
    {
        Fill = Kit.Night.Fade(.7f),
        Radius = 26,
        Inner = Kit.Shadow(3, 5, .5f),
    };
    static readonly Skin on = off with { Fill = new(0x1FB88A, Kit.Mint) };

    readonly Box lit = new() { Skin = on, Alpha = 0 };
    readonly Box knob = new() { Skin = Kit.Knob, Place = LeftMiddle(3, 46, 46) };
    Action<bool>? toggleAction;
    Tween? sliding;

    public ZSwitch(bool isOn = false)
    {
        Skin = off;
        Place = Centre(96, 52);
        ButtonSound = "toggle";
        Children = [lit, knob];
        SetIsOn(isOn);
        SetAction(ToggleButtonPressed);
    }

    public bool IsOn { get; private set; }

    /// <summary>From now on the action hears of every change, also of those by <see cref="SetIsOn"/>.</summary>
    public void Initialize(Action<bool>? action) => toggleAction = action;

    public void SetIsOn(bool isOn, bool notify = true)
    {
        // An unchanged state ends here, so an action that sets the same value again cannot loop.
        if (IsOn == isOn)
            return;
        IsOn = isOn;
        sliding?.Cancel();
        // Starts from the current alpha, so a switch turned back halfway does not jump.
        if (ActiveInScene)
            sliding = this.Animate(lit.Alpha, isOn ? 1 : 0, .18f, Slide, Ease.OutCubic);
        else
            Slide(isOn ? 1 : 0);
        if (notify)
            toggleAction?.Invoke(isOn);
    }

    public void ToggleButtonPressed() => SetIsOn(!IsOn);

    void Slide(float part)
    {
        lit.Alpha = part;
        knob.Offset = (Travel * part, 0);
    }
}
