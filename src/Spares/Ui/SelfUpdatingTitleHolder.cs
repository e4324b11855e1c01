/*
 * Shows the active title on creation, then follows TitleHelper.OnChange until Destroyed
 * unsubscribes, without which the event would still call a destroyed node.
 */
namespace Brindlex.Ui;

/// <summary>Always the title that the player wears.</summary>
public sealed class SelfUpdatingTitleHolder : TitleHolder
{
    public void UpdateTitle(string reference) => Initialize(reference);

    protected override void Created()
    {
        base.Created();
        TitleHelper.OnChange += UpdateTitle;
        UpdateTitle(TitleHelper.GetActive());
    }

    protected override void Destroyed() => TitleHelper.OnChange -= UpdateTitle;
}
