namespace Brindlex.Ui;

/// <summary>Behind a row of a table of rewards: light and dark in turn, and rose for the row that is the player's.</summary>
public sealed class RewardRowBackground : Box
{
    int index;

    public void InitializeWithoutHighlight(int index)
    {
        this.index = index;
        ToggleHighlight(false);
    }

    public void ToggleHighlight(bool on) => Skin = on ? Kit.YourRow : RankRow.Plate(index);
}
