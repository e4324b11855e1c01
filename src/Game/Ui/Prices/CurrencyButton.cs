/*
 * Sets caption, price and usability in one step, so that a button can be reused without keeping
 * anything of its last offer.
 */
namespace Brindlex.Ui;

/// <summary>A button that shows what it costs.</summary>
public sealed class CurrencyButton(ButtonStyle? style = null) : ZButton(style ?? Kit.Premium)
{
    public void Initialize(Action onClick, Translateable label, string currency, long amount)
    {
        SetAction(onClick);
        (Text, Cost, Usable) = (label.Translate().ToUpperInvariant(), (ItemIcons.For(currency) ?? "", TextFormatter.Cash(amount)), true);
    }

    public void InitializeNonInteractable(Translateable label) => (Text, Cost, Usable) = (label.Translate(), null, false);

    /// <summary>
    /// Leaves the caption and the price on show, unlike InitializeNonInteractable, which clears the
    /// price.
    /// </summary>
    public void SetUninteractable() => Usable = false;
}
