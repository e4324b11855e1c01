/*
 * Turns a toggle's fellows off once it turns on, walking a copy because their actions may regroup
 * toggles.
 */
namespace Brindlex.Ui;

/// <summary>Toggles of which one is on.</summary>
public sealed class ToggleGroup
{
    internal List<ZToggle> Members { get; } = [];

    internal void TurnOffAllBut(ZToggle chosen)
    {
        foreach (var member in Members.ToArray())
            if (member != chosen && member.Exists())
                member.IsToggled = false;
    }
}
