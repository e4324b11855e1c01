namespace Brindlex.Ui;

/// <summary>How many tokens of one kind the player has.</summary>
public sealed class SpinnerTokenBarTokenCount(string itemReference) : Purse(ItemIcons.For(itemReference)!)
{
    const float CountTime = .4f,
        MaxCountScale = 1.2f,
        ScaleTime = .1f;

    long previousQuantity;

    /// <summary>Is told before each change.</summary>
    public Action? CountUpdateListener { get; set; }

    public void UpdateContents() => SetValue(PlayerItemStore.Get(itemReference)?.Quantity ?? 0);

    public void SetValue(long value)
    {
        previousQuantity = value;
        Text = TextFormatter.Cash(value);
    }

    public void SetChange(long change)
    {
        CountUpdateListener?.Invoke();
        SetValue(previousQuantity + change);
    }

    public void AnimateChange(long change, Action? onComplete)
    {
        CountUpdateListener?.Invoke();
        if (change == 0)
        {
            onComplete?.Invoke();
            return;
        }
        var from = previousQuantity;
        var to = previousQuantity += change;
        TweenHelper.PopAndIncreaseCount(
            Label,
            () => TweenHelper.TweenCash(Label, from, to, CountTime),
            MaxCountScale,
            ScaleTime,
            onComplete
        );
    }
}
