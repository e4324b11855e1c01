/*
 * A button that carries a tab's name and switches between a chosen and a quiet look. Its owner
 * hands it the actions through Initialize, then calls Select and Deselect as the choice moves. A
 * click passes the name to the owner's action and changes no look by itself.
 */
namespace Brindlex.Ui;

/// <summary>One of <see cref="UITabs"/>, known by its name.</summary>
public sealed class UITab : ZButton
{
    const float DISABLED_TAB_OFFSET = 3;

    Action? selectAction,
        deselectAction;
    bool shrinkOnDisable;

    public UITab(string tabName, string text)
        : base(Kit.Quiet, text)
    {
        Reference = tabName;
        Place = Centre(160, 56);
        Flex = 1;
    }

    public string Reference { get; }

    public void Initialize(
        Action<string> selectTabAction,
        Action? selectAction,
        Action? deselectAction,
        bool shrinkOnDisable
    )
    {
        SetAction(selectTabAction, Reference);
        this.selectAction = selectAction;
        this.deselectAction = deselectAction;
        this.shrinkOnDisable = shrinkOnDisable;
    }

    public void Select()
    {
        Style = Kit.Accent;
        selectAction?.Invoke();
        if (shrinkOnDisable)
            Offset = 0;
    }

    /// <summary>
    /// Until Initialize has run, shrinkOnDisable is false, so forceShrink is what shifts a tab that
    /// early.
    /// </summary>
    public void Deselect(bool forceShrink = false)
    {
        Style = Kit.Quiet;
        deselectAction?.Invoke();
        if (forceShrink || shrinkOnDisable)
            Offset = (0, -DISABLED_TAB_OFFSET);
    }
}
