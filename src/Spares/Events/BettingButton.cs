namespace Brindlex.Events;

/// <summary>One fixed bet among several. The chosen one is gold, and a little larger.</summary>
public sealed class BettingButton() : ZButton(Kit.Secondary)
{
    const float GrownScale = 1.12f;
    const float GrowSeconds = .2f;

    Tween? resizing;

    public long BetValue { get; private set; }

    public void Initialize(Action<int> onClick, int index, long betValue, string currencyIconSprite)
    {
        // The click's pop and the growth of the chosen button would both set the scale.
        Animates = false;
        SetAction(onClick, index);
        Style = Kit.Secondary;
        BetValue = betValue;
        Text = TextFormatter.Cash(betValue);
        Icon = currencyIconSprite;
    }

    public void TriggerGrowth() => Become(Kit.Premium, GrownScale);

    public void TriggerShrink() => Become(Kit.Secondary, 1);

    public void ResetAllTriggers() => resizing?.Cancel();

    void Become(ButtonStyle style, float scale)
    {
        ResetAllTriggers();
        Style = style;
        resizing = this.ScaleTo(scale, GrowSeconds, Ease.OutBack);
    }
}
