namespace Brindlex.Ui;

/// <summary>The name of a currency after its picture.</summary>
public sealed class CurrencyLabel() : Amount(null, "")
{
    public void Initialize(string itemReference)
    {
        Icon = ItemIcons.For(itemReference);
        Text = TranslationStore.GetTranslation(itemReference);
    }
}
