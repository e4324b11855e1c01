namespace Brindlex.Ui;

/// <summary>The badge that says how much is taken off a price; hidden while nothing is.</summary>
public sealed class DiscountHolder : Badge
{
    const float PopTime = .3f;

    public DiscountHolder()
    {
        Active = false;
        Scale = 0;
    }

    /// <param name="percent">The part of the price that is still paid.</param>
    public void Initialize(float percent)
    {
        if (percent >= 1)
        {
            Hide(force: true);
            return;
        }
        Text = TextFormatter.Percent(1 - percent);
        Show(force: false);
    }

    public void Show(bool force)
    {
        this.CancelTweens();
        Active = true;
        if (force)
            Scale = 1;
        else
            this.ScaleTo(1, PopTime, Ease.OutBack);
    }

    public void Hide(bool force)
    {
        this.CancelTweens();
        if (force)
        {
            Active = false;
            Scale = 0;
        }
        else
            this.ScaleTo(0, PopTime, Ease.OutCubic).Then(() => Active = false);
    }
}
