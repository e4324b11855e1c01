namespace Brindlex.Ui;

/// <summary>An amount after the picture of its currency, which is as high as the place.</summary>
public sealed class CurrencyAmountView() : Amount(null, "")
{
    public void Initialize(CurrencyAmount amount) =>
        (Active, Icon, Text) = (true, ItemIcons.For(amount.ItemReference), TextFormatter.Cash(amount.Amount));

    public void Deactivate() => Active = false;
}
