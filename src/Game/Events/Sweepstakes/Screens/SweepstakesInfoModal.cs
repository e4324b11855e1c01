/*
 * Shows the prize description and legal texts of a draw, with two ways to the rules. Initialize
 * fills the texts and keeps the two actions; OnOpen binds them to the buttons, so Initialize has
 * to come first.
 */
namespace Brindlex.Events;

/// <summary>What can be won, and on which terms.</summary>
public sealed class SweepstakesInfoModal : SweepstakesModal
{
    readonly ZText prizeInfo = new("", 23) { Place = Across(180, 220, 40) };
    readonly ZButton rulesButton = new(Kit.Secondary, TranslationStore.GetTranslation("sweepstakes.read_rules"))
    {
        Place = TopCentre(416, 260, 56),
    };
    readonly SweepstakesSmallPrint smallPrint = new();
    /// <summary>
    /// Null until Initialize, like the close action below.
    /// </summary>
    Action rulesLinkAction = null!;
    IModalCloseAction closeAction = null!;

    public SweepstakesInfoModal()
        : base(700) =>
        Panel.Children = [
            ZText.Title(TranslationStore.GetTranslation("sweepstakes.prizes"), 46, Across(118, 56, 30), Kit.Gold),
            prizeInfo,
            rulesButton,
            smallPrint,
        ];

    /// <summary>
    /// Each text is optional in the draw's data. A missing description becomes an empty string
    /// here, and the small print does the same for its own three.
    /// </summary>
    public void Initialize(Sweepstakes sweepstakes, Action rulesLinkAction, IModalCloseAction closeAction)
    {
        this.rulesLinkAction = rulesLinkAction;
        this.closeAction = closeAction;
        prizeInfo.Text = sweepstakes.InfoModalDescription?.Value ?? "";
        smallPrint.Show(
            sweepstakes.InfoModalLegalTextTop?.Value,
            sweepstakes.InfoModalLegalTextBottom?.Value,
            sweepstakes.InfoModalLegalTextLink?.Value
        );
        Header.Initialize(sweepstakes);
    }

    public override void OnOpen()
    {
        Bind(rulesButton, rulesLinkAction);
        // The button and the link share one action and so open the same page.
        Bind(smallPrint.Link, rulesLinkAction);
        Bind(CloseButton, closeAction);
    }
}
