namespace Brindlex.Ui;

/// <summary>An amount after the picture of its currency, which is as high as the place.</summary>
public sealed class CurrencyAmountView() : Amount(null, "")
{
    public void Initialize(CurrencyAmount amount)
    {
        Active = true;
        Icon = ItemIcons.For(amount.ItemReference);
        Text = TextFormatter.Cash(amount.Amount);
    }

    public void Deactivate() => Active = false;
}
