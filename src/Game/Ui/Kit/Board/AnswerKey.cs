/*
 * Draws one answer in each state that a clue can give it. Setting Look changes everything at once
 * and without motion: the style, the mark, the fading and the hollow. Become goes through Look
 * first and then adds the motion, so both ways end in the same picture.
 */
namespace Brindlex.Ui;

public enum AnswerLook
{
    Ready,
    Right,
    Wrong,
    Revealed,
    Dismissed,
    SecondChance,
    TakenAway,
}

/// <summary>One of a clue's answers, 78 high. It keeps its colours while it cannot be used.</summary>
public class AnswerKey : ZButton
{
    static readonly ButtonStyle revealed = Kit.Answer with { Ring = Kit.Mint };
    static readonly ButtonStyle secondChance = Kit.Answer with
    {
        Ring = 0xFFC64E,
        Glow = new(0, 0, 26, Kit.Amber.Fade(.75f), Spread: 8),
    };

    readonly Mark mark = new() { Place = RightMiddle(10, 48, 48), Active = false };
    readonly Box hollow = new()
    {
        Skin = Kit.Well with { Radius = 28 },
        Place = Fill(top: 4, bottom: 4),
        Alpha = .6f,
        Active = false,
    };

    public AnswerKey(string text = "")
        : base(Kit.Answer, text)
    {
        DisabledStyle = null;
        ButtonSound = "buttonClick";
        Label.Wrap = true;
        Label.LineHeight = 1.15f;
        // The mark sits on Front and so fades and vanishes with it. The hollow hangs on the key
        // itself, since it has to show just when Front is inactive.
        Front.Add(mark);
        Add(hollow);
    }

    public AnswerLook Look
    {
        get;
        set
        {
            field = value;
            mark.Right = value is AnswerLook.Right or AnswerLook.Revealed;
            // Four looks carry a mark: Right and Revealed with mark.Right true, Wrong and
            // Dismissed with it false.
            mark.Active = mark.Right || value is AnswerLook.Wrong or AnswerLook.Dismissed;
            Front.Alpha = value == AnswerLook.Dismissed ? .6f : 1;
            hollow.Active = value == AnswerLook.TakenAway;
            Front.Active = value != AnswerLook.TakenAway;
            Style = value switch
            {
                AnswerLook.Right => Kit.Primary,
                AnswerLook.Wrong => Kit.Wrong,
                AnswerLook.Revealed => revealed,
                AnswerLook.SecondChance => secondChance,
                AnswerLook.TakenAway => null,
                _ => Kit.Answer,
            };
        }
    }

    /// <summary>Takes a look with its motion: a right answer swells and shines, a wrong one shakes.</summary>
    public Tween Become(AnswerLook look)
    {
        // This comes first because it sets mark.Active, which the next step reads.
        Look = look;
        if (mark.Active)
            mark.Appear(.24f);
        if (look == AnswerLook.Right)
            this.Gleam();
        // A right answer gleams and pulses, but the caller gets only the pulse to wait on.
        return look == AnswerLook.Wrong ? this.Shake() : this.Pulse(1.04f, .3f);
    }

    protected override void Arrange()
    {
        Label.TextSize = 26;
        // The mark takes 10 + 48 = 58 at the right, so 60 keeps the words clear of it; the same on
        // the left keeps them centred.
        Label.Place = Fill(60, 2, 60, 2);
    }
}
