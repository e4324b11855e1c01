namespace Brindlex.Ui;

/// <summary>The buttons to the previous and the next page, at the two ends of its place. Each shows only where there is such a page.</summary>
public sealed class Arrows : Node
{
    readonly IconButton previousArrow = new(Glyph.Back)
    {
        Name = "previous",
        LeadsOut = false,
        Place = LeftMiddle(0, 56, 56),
    };
    readonly IconButton nextArrow = new(Glyph.Next) { Place = RightMiddle(0, 56, 56) };
    int numPanels;

    public Arrows() => Children = [previousArrow, nextArrow];

    public bool Interactable
    {
        get => nextArrow.Usable && previousArrow.Usable;
        set => nextArrow.Usable = previousArrow.Usable = value;
    }

    public void Initialize(int numPanels, Action nextAction, Action previousAction)
    {
        this.numPanels = numPanels;
        nextArrow.SetAction(nextAction);
        previousArrow.SetAction(previousAction);
    }

    public void SetPanelIndex(int index)
    {
        nextArrow.Active = index < numPanels - 1;
        previousArrow.Active = index > 0;
    }
}
