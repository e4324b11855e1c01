namespace Brindlex.Ui;

/// <summary>What a <see cref="PanelView"/> needs of the bar from which its panels are chosen.</summary>
public interface INavBar
{
    void AddCell(int parentIndex, int totalCells, Panel panel, Action onClick);
    void SelectCell(int cellToBeSelected);
}
