/*
 * Shows an amount as one label, with a coin beside it for soft currency. Initialize sets the text
 * and the coin and then calls Arrange, which places both by the measured width of the text; a
 * resize arranges them again. TweenCount runs the label through the amounts between and ends in
 * Initialize, so the final state is the same as when set directly.
 */
namespace Brindlex.Ui;

/// <summary>A stake or a score in display type, with a coin before it when it is money. It shrinks to fit its place.</summary>
public sealed class GameWagerView : Node
{
    readonly Picture currencyIcon = new("coin") { Active = false };

    public GameWagerView(float size = 38, Color? color = null) =>
        Children = [currencyIcon, Label = new ZText("", size, color ?? Kit.Amber, Face.Display) { Wrap = false }];

    public ZText Label { get; }
    public TextAlign Align
    {
        get => Label.Align;
        init => Label.Align = value;
    }

    /// <summary>Writes "pts" after a score, in <see cref="PointsSize"/>.</summary>
    public bool ShowPoints { get; init; }
    public TextType PointsSize { get; init; } = TextType.H6;
    public TextFormat FormatForPointsCurrency { get; init; } = TextFormat.Commas;

    public void Initialize(GameWager wager)
    {
        // Text and coin come before Arrange, which measures the one and checks whether the other
        // is active.
        Label.Text = FormatText(wager.Currency, wager.Amount);
        currencyIcon.Active = wager.Currency == GameWager.WagerCurrency.SoftCurrency;
        Arrange();
    }

    /// <summary>
    /// Every currency but soft currency is written as points; FormatForPointsCurrency counts only
    /// when ShowPoints is off.
    /// </summary>
    public string FormatText(GameWager.WagerCurrency currency, long value) =>
        currency == GameWager.WagerCurrency.SoftCurrency ? TextFormatter.Cash(value, 1, false)
        : ShowPoints ? TextFormatter.PointsFormattedWithCommas(value, PointsSize)
        : FormatForPointsCurrency.Format(value, 2);

    public Tween TweenCount(GameWager oldWager, GameWager newWager, float seconds)
    {
        // A change of currency is logged but the count still runs, with both amounts written in
        // the new currency.
        if (oldWager.Currency != newWager.Currency)
            Log.Exception(
                "WagerViewException",
                "Wager is changing currencies during tween. Unsupported behaviour; using new wager type."
            );
        // The callback only formats the running number; the coin is switched by Initialize at the
        // end.
        return TweenHelper
            .TweenCount(Label, oldWager.Amount, newWager.Amount, seconds, count => FormatText(newWager.Currency, count))
            .Then(() => Initialize(newWager));
    }

    public void SetAlpha(float alpha) => Alpha = alpha;

    public void SetColor(Color color) => Label.Color = color;

    protected override void Resized() => Arrange();

    void Arrange()
    {
        if (!currencyIcon.Active)
        {
            Label.Place = Fill();
            return;
        }
        // With text of 38 in a width of 200, the coin is 30 and the label starts at 33. If the
        // words measure 100, 67 is left over, so centred text puts the coin at 33.5 and keeps it
        // next to the words.
        var icon = MathF.Round(Math.Min(Label.TextSize * .8f, Width * .3f));
        var lead = MathF.Round(icon * 1.1f);
        Label.Place = Fill(left: lead);
        var room = Math.Max(0, Width - lead - Label.Measure().X);
        currencyIcon.Place = LeftMiddle(
            Align switch
            {
                TextAlign.Left => 0,
                TextAlign.Right => room,
                _ => room / 2,
            },
            icon,
            icon
        );
    }
}
