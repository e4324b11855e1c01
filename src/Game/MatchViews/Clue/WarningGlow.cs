/*
 * Watches the clue's remaining time and pulses two strips at the sides of the screen. Init
 * supplies the clue, Update maps its time to a state, and Enter swaps the running tween when the
 * state changes. TurnOff drops the clue as well as the glow, so a new Init is needed before it can
 * light up again.
 */
namespace Brindlex.MatchViews;

/// <summary>The sides of the screen throb when a clue's time runs short.</summary>
public sealed class WarningGlow : Node
{
    public enum GlowState
    {
        None = 0,
        VeryLow = 1,
        Low = 2,
    }

    const float LowWarning = 7,
        VeryLowWarning = 3,
        Reach = 90;

    static readonly Color heat = 0xFF5A2A;

    readonly Box[] sides;
    Question? question;
    Tween? throbbing;

    public WarningGlow()
    {
        Bleed = true;
        Children = sides = [Side(90, new(0, (0, 1), 0, (Reach, 0))), Side(270, new((1, 0), 1, (-Reach, 0), 0))];
    }

    public GlowState CurrentState { get; private set; }

    public void Init(Question clue)
    {
        // TurnOff clears the clue, so the new one can be stored only afterwards.
        TurnOff();
        question = clue;
    }

    public void TurnOff()
    {
        // With the clue left in place, the next Update would light the glow again.
        question = null;
        Enter(GlowState.None);
    }

    protected override void Update()
    {
        // The narrower range is tested first, as 2 seconds would match both. At 5 the state is
        // Low, at 3 VeryLow; at 0, or without a clue, it is None.
        var state = question?.TimeRemaining switch
        {
            > 0 and <= VeryLowWarning => GlowState.VeryLow,
            > 0 and <= LowWarning => GlowState.Low,
            _ => GlowState.None,
        };
        // Entering the same state on each update would keep restarting its tween.
        if (state != CurrentState)
            Enter(state);
    }

    protected override void Deactivated() => TurnOff();

    void Enter(GlowState state)
    {
        CurrentState = state;
        throbbing?.Cancel();
        // The two warnings swing back and forth, VeryLow twice as fast and brighter. None fades
        // once from the present strength, so the glow does not jump.
        throbbing = state switch
        {
            GlowState.Low => this.Animate(0, .45f, .5f, Shine, Ease.InOutSine).PingPong(),
            GlowState.VeryLow => this.Animate(.3f, 1, .25f, Shine, Ease.InOutSine).PingPong(),
            _ => this.Animate(sides[0].Alpha, 0, .2f, Shine),
        };
    }

    /// <summary>
    /// Both sides get the same strength, which is why Enter can read it from the first alone.
    /// </summary>
    void Shine(float strength) => sides[0].Alpha = sides[1].Alpha = strength;

    static Box Side(float degrees, Place place) =>
        new()
        {
            Skin = new()
            {
                Fill = new(degrees, new(0, heat.Fade(.85f)), new(.4f, heat.Fade(.3f)), new(1, heat.Fade(0))),
            },
            Place = place,
            Alpha = 0,
        };
}
