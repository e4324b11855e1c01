namespace Brindlex.Ui;

/// <summary>One line over a row of a list. It goes by itself, when it is tapped, and when the list moves.</summary>
public sealed class ExpandableTextBubble : InfoBubble
{
    const float SecondsToHideAfter = 6;

    ScrollArea? parentScrollRect;

    public ExpandableTextBubble()
        : base(width: 220) => AddCloseButton();

    public void Initialize(string text, ScrollArea? scrollArea)
    {
        parentScrollRect?.Changed -= Hide;
        parentScrollRect = scrollArea;
        parentScrollRect?.Changed += Hide;
        Header = text;
        Show();
        StopRoutines();
        Schedule(SecondsToHideAfter, Hide);
    }

    protected override void Deactivated()
    {
        base.Deactivated();
        parentScrollRect?.Changed -= Hide;
    }
}
