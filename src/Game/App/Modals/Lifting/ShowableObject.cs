namespace Brindlex.App;

public readonly record struct CanvasProperties(SortingLayer SortingLayer, int SortOrder);

/// <summary>An object to lift above a modal. A plain node stands for an interactable one.</summary>
/// <param name="CanvasPropertiesToForce">In place of "just above the modal".</param>
public readonly record struct ShowableObject(
    Node Object,
    bool Interactable = true,
    CanvasProperties? CanvasPropertiesToForce = null
)
{
    public static implicit operator ShowableObject(Node node) => new(node);
}
