/*
 * Switches one button between a priced, usable state and an unpriced, unusable one. Both
 * initializers set label, cost and usability, so either may follow the other.
 */
namespace Brindlex.Ui;

/// <summary>A button that shows what it costs.</summary>
public sealed class CurrencyButton(ButtonStyle? style = null) : ZButton(style ?? Kit.Premium)
{
    public void Initialize(Action onClick, Translateable label, string currency, long amount)
    {
        SetAction(onClick);
        Text = label.Translate().ToUpperInvariant();
        Cost = (ItemIcons.For(currency) ?? "", TextFormatter.Cash(amount));
        Usable = true;
    }

    /// <summary>
    /// Leaves the click action of an earlier Initialize in place, and the label in its own case.
    /// </summary>
    public void InitializeNonInteractable(Translateable label)
    {
        Text = label.Translate();
        Cost = null;
        Usable = false;
    }

    /// <summary>
    /// Keeps the label and the cost as they are.
    /// </summary>
    public void SetUninteractable() => Usable = false;
}
