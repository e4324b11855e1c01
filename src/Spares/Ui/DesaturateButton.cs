namespace Brindlex.Ui;

/// <summary>For a button that keeps its own look while it cannot be used, and turns grey instead.</summary>
public sealed class DesaturateButton : Component
{
    public ZButton ZButtonComponent => (ZButton)Node;

    public void SetInteractability(bool interactive)
    {
        ZButtonComponent.DisabledStyle = null;
        ZButtonComponent.Interactable = interactive;
        Node.GroupGrey = interactive ? 0 : 1;
    }
}
