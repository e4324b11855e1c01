namespace Brindlex.MatchViews;

/// <summary>One well of the rewards panel: a picture, an amount and what it is.</summary>
public class RewardLine : Box
{
    const float TweenTime = .4f;

    readonly ZText captionText;

    /// <param name="wide">Across the panel with the amount on the right, rather than half of a row.</param>
    public RewardLine(string? picture, string caption, bool wide = false)
    {
        Skin = Kit.Well;
        Active = false;
        Place = wide ? Centre(560, 74) : Centre(274, 96);
        Children =
        [
            Icon = new Picture(picture) { Place = wide ? LeftMiddle(14, 62, 62) : LeftMiddle(12, 72, 72) },
            AmountText = new ZText("", 38, font: Face.Display)
            {
                Place = wide ? RightMiddle(24, 160, 48) : At(92, 14, 172, 44),
                Align = wide ? TextAlign.Right : TextAlign.Left,
                Wrap = false,
            },
            captionText = new ZText(caption, wide ? 20 : 18, wide ? Kit.Cream : Kit.Lilac)
            {
                Place = wide ? Fill(88, 0, 190) : At(92, 56, 172, 26),
                Align = TextAlign.Left,
            },
            Boosts = new RewardBoostsView(),
        ];
        AmountText.Pivot = (wide ? 1 : 0, .5f);
    }

    public Picture Icon { get; }
    public ZText AmountText { get; }
    public RewardBoostsView Boosts { get; }
    public string Caption
    {
        set => captionText.Text = value;
    }

    /// <summary>What it shows, or is counting towards.</summary>
    public long Amount { get; private set; }

    /// <summary>Hides the line when there is no amount.</summary>
    public void Show(long? amount, Func<long, string> format)
    {
        Active = amount != null;
        Amount = amount ?? 0;
        AmountText.Text = format(amount ?? 0);
    }

    public void PopAndCountBy(long increment, Action? onComplete)
    {
        var before = Amount;
        var after = Amount += increment;
        TweenHelper.PopAndIncreaseCount(
            AmountText,
            () => TweenHelper.TweenCount(AmountText, before, after, TweenTime, TextFormatter.Commas),
            1.7f,
            .2f,
            onComplete
        );
    }

    public void CountCashBy(long increment, Action? onComplete) =>
        TweenHelper.TweenCash(AmountText, Amount, Amount += increment, TweenTime).Then(onComplete);
}
