namespace Brindlex.Ui;

/// <summary>The name of a currency after its picture.</summary>
public sealed class CurrencyLabel() : Amount(null, "")
{
    public void Initialize(string itemReference) => (Icon, Text) = (ItemIcons.For(itemReference), TranslationStore.GetTranslation(itemReference));
}
