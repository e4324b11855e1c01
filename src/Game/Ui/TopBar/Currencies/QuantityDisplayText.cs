namespace Brindlex.Ui;

/// <summary>Makes a label a counter: short at rest, every digit while it counts.</summary>
public sealed class QuantityDisplayText(Label quantity)
{
    public const float DEFAULT_TWEEN_TIME = .6f;

    readonly BroadcastAndForget counted = new();
    bool useLongText;

    /// <summary>What it shows, or counts towards.</summary>
    public long ExpectedQuantity { get; private set; }
    public Node UiRect => quantity;

    public void SetText(long value)
    {
        ExpectedQuantity = value;
        quantity.Text = useLongText ? TextFormatter.Commas(value) : TextFormatter.Cash(value);
    }

    public void SetUseLong(bool useLong)
    {
        useLongText = useLong;
        SetText(ExpectedQuantity);
    }

    public void TweenTextByAmount(
        long amount,
        float animationTime = DEFAULT_TWEEN_TIME,
        Action? onTweenComplete = null,
        bool animateScale = false
    ) => TweenText(ExpectedQuantity + amount, animationTime, onTweenComplete, animateScale);

    /// <summary>Takes the place of a running count, whose listeners then hear the end of this one.</summary>
    public void TweenText(
        long finish,
        float animationTime = DEFAULT_TWEEN_TIME,
        Action? onTweenComplete = null,
        bool animateScale = false
    )
    {
        if (onTweenComplete != null)
            counted.AddListener(onTweenComplete);
        quantity.CancelTweens();
        var quarter = animationTime / 4;
        if (animateScale)
            quantity.ScaleTo(1.2f, quarter);
        quantity.ScaleTo(1, quarter).After(3 * quarter);
        TweenHelper
            .TweenCash(quantity, ExpectedQuantity, finish, animationTime, expandOnAnimate: true)
            .Then(() =>
            {
                // Not the tween's end value: an instant change may have set ExpectedQuantity meanwhile.
                SetText(ExpectedQuantity);
                counted.Broadcast();
            });
        ExpectedQuantity = finish;
    }

    public void TweenQuantityChange(
        long amountChangedBy,
        float animationTime = DEFAULT_TWEEN_TIME,
        Action? onTweenComplete = null
    ) =>
        quantity
            .Parent!.Add(new TopBarQuantityChangeText { Place = quantity.Place })
            .Animate(amountChangedBy, animationTime, onTweenComplete);
}
