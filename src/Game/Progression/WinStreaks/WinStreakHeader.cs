namespace Brindlex.Progression;

/// <summary>The flame with the streak's length beside it, which rolls like a counter.</summary>
public sealed class WinStreakHeader : Node
{
    const float Roll = 96;

    readonly ZText amountText,
        newAmountText;

    public WinStreakHeader() =>
        Children = [
            Flame = new Picture("fire") { Place = Centre(104, 104, x: -60), Pivot = (.5f, 0) },
            new Node
            {
                Place = Centre(130, Roll, x: 62),
                Clips = true,
                Children =
                [
                    amountText = new ZText("", 84, Kit.Gold, Face.Display) { Wrap = false },
                    newAmountText = new ZText("", 84, Kit.Gold, Face.Display) { Wrap = false },
                ],
            },
        ];

    public Picture Flame { get; }

    public void Initialize(int amount)
    {
        this.CancelTweens();
        amountText.Text = $"{amount}";
        amountText.Offset = 0;
        newAmountText.Active = false;
        Burn(amount > 0 ? 1 : 0);
    }

    public Tween AnimateAmountChange(int newAmount, float time)
    {
        var wasBurning = 1 - Flame.Grey;
        var direction = newAmount > 0 ? 1 : -1;
        newAmountText.Text = $"{newAmount}";
        newAmountText.Offset = (0, -Roll * direction);
        newAmountText.Active = true;
        if (newAmount > 0)
            Flame.Pulse(1.25f, time);
        return this.Animate(
                0,
                1,
                time,
                part =>
                {
                    amountText.Offset = (0, Roll * direction * part);
                    newAmountText.Offset = (0, Roll * direction * (part - 1));
                    Burn(float.Lerp(wasBurning, newAmount > 0 ? 1 : 0, part));
                },
                Ease.InOutCubic
            )
            .Then(() => Initialize(newAmount));
    }

    void Burn(float strength)
    {
        Flame.Grey = 1 - strength;
        Flame.Alpha = float.Lerp(.55f, 1, strength);
    }
}
