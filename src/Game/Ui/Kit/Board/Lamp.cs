/*
 * Shows how one clue of a round went, by the disc's colour and the sign on it. All drawing happens
 * in the State setter, which Waiting and the constructor also use.
 */
namespace Brindlex.Ui;

public enum LampState
{
    Next,
    Now,
    Right,
    Wrong,
    Pass,
    TimedOut,
}

/// <summary>One clue of a round's counter, 30 across.</summary>
public sealed class Lamp : Box
{
    static readonly Skin disc = new() { Radius = Corners.Oval };
    static readonly Skin dark = disc with { Fill = 0x4A0A2C, Stroke = new(2, ((Color)0xFF8DB6).Fade(.6f)) };
    static readonly Skin lit = disc with
    {
        Fill = Brush.Radial(1.41f, new(0, 0xFFF9DE), new(.6f, 0xFFC64E), new(1, 0xFF9E1F)),
        Stroke = Kit.Ring(Kit.Cream, 3),
        Glow = new(0, 0, 18, Kit.Amber.Fade(.8f), Spread: 4),
    };
    static readonly Skin mint = disc with { Fill = Kit.Mint },
        red = disc with { Fill = Kit.Red },
        lilac = disc with { Fill = Kit.Lilac };

    readonly Glyph sign = new(null) { Place = new(1 / 6f, 5 / 6f, 0, 0) };

    public Lamp(LampState state = LampState.Next)
    {
        Place = Centre(30, 30);
        Add(sign);
        // Even the default state has to be assigned, as the setter is what gives the disc its
        // skin.
        State = state;
    }

    /// <summary>The picture on it until its clue comes up.</summary>
    public string? Waiting
    {
        get;
        set
        {
            field = value;
            // Assigning the state to itself runs its setter again, so a new picture appears at
            // once on a lamp that is Next; in other states it is kept but not shown.
            State = State;
        }
    }

    public LampState State
    {
        get;
        set
        {
            // Now and TimedOut share the last case and have no sign: Now is lit, while TimedOut is
            // as dark as Next but without the waiting picture.
            field = value;
            (Skin, sign.Path, sign.Tint) = value switch
            {
                LampState.Right => (mint, Glyph.Check, Kit.MintInk),
                LampState.Wrong => (red, Glyph.Cross, Kit.White),
                LampState.Pass => (lilac, Glyph.Pass, Kit.Ink),
                LampState.Next => (dark, Waiting, Kit.White),
                _ => (value == LampState.Now ? lit : dark, (string?)null, Kit.White),
            };
        }
    }
}
