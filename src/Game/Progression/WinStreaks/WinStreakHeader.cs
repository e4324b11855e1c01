/*
 * Rolls between two numbers with two texts in a clipped window one roll high. AnimateAmountChange
 * slides amountText out while newAmountText slides in, then calls Initialize, which puts the new
 * number in amountText and hides the other, ready for the next roll. Initialize also cancels a
 * roll in progress.
 */
namespace Brindlex.Progression;

/// <summary>The flame with the streak's length in it, which rolls like a counter.</summary>
public sealed class WinStreakHeader : Node
{
    readonly ZText amountText;
    readonly ZText newAmountText;
    readonly float roll;

    /// <param name="size">At 1 it is 160 x 176.</param>
    public WinStreakHeader(float size = .7f)
    {
        roll = 80 * size;
        Children =
        [
            Flame = new Picture("rooms/flame") { Place = Centre(160 * size, 176 * size), Pivot = (.5f, 0) },
            new Node
            {
                Place = Centre(88 * size, roll, y: -18 * size),
                Clips = true,
                Children =
                [
                    amountText = new ZText("", 72 * size, Kit.Ink, Face.Display) { Wrap = false },
                    newAmountText = new ZText("", 72 * size, Kit.Ink, Face.Display) { Wrap = false },
                ],
            },
        ];
    }

    public Picture Flame { get; }

    public void Initialize(int amount)
    {
        this.CancelTweens();
        amountText.Text = $"{amount}";
        amountText.Offset = 0;
        newAmountText.Active = false;
        SetFlameStrength(amount > 0 ? 1 : 0);
    }

    public Tween AnimateAmountChange(int newAmount, float time)
    {
        // Reads the present strength back from Grey, so the flame changes from wherever it stands.
        var wasBurning = 1 - Flame.Grey;
        // Depends on the new amount alone: anything above 0 rolls one way, and 0 the other. At
        // size .7 roll is 56, so for 5 the new text goes from -56 to 0 and the old from 0 to 56.
        var direction = newAmount > 0 ? 1 : -1;
        newAmountText.Text = $"{newAmount}";
        newAmountText.Offset = (0, -roll * direction);
        newAmountText.Active = true;
        if (newAmount > 0)
            Flame.Pulse(1.25f, time);
        return this.Animate(
                0,
                1,
                time,
                part =>
                {
                    amountText.Offset = (0, roll * direction * part);
                    newAmountText.Offset = (0, roll * direction * (part - 1));
                    SetFlameStrength(float.Lerp(wasBurning, newAmount > 0 ? 1 : 0, part));
                },
                Ease.InOutCubic
            )
            .Then(() => Initialize(newAmount));
    }

    /// <summary>
    /// Strength 1 is full colour and opaque; 0 is fully grey, but still shown at .55 alpha.
    /// </summary>
    void SetFlameStrength(float strength)
    {
        Flame.Grey = 1 - strength;
        Flame.Alpha = float.Lerp(.55f, 1, strength);
    }
}
