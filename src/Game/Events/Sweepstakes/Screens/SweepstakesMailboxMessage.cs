/*
 * Builds a mailbox row with the draw's ticket, a title and one button; the constructor lays it
 * out, and Initialize fills it for a given draw and click action.
 */
namespace Brindlex.Events;

/// <summary>The running draw's row at the top of the mailbox.</summary>
public sealed class SweepstakesMailboxMessage : Box
{
    readonly SweepstakesModalHeader modalHeader = new() { Place = LeftMiddle(16, 284, 120), Rotation = 3 };
    readonly ZText title = ZText.Title("", 32, Fill(316, 14, 18, 88), Kit.Gold);
    readonly ZButton button = new(Kit.Primary, TranslationStore.GetTranslation("sweepstakes.view"))
    {
        Place = FromBottomRight(52, 20, 180, 56),
    };

    public SweepstakesMailboxMessage()
    {
        Skin = Kit.Plate;
        Place = Across(0, 156);
        Children = [modalHeader, title, button];
    }

    public void Initialize(string title, Sweepstakes sweepstakes, Action onClick)
    {
        modalHeader.Initialize(sweepstakes);
        // The parameter hides the field of the same name, so the text control needs the qualifier.
        this.title.Text = title;
        button.SetAction(onClick);
    }
}
