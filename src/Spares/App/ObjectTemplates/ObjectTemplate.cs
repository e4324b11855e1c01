namespace Brindlex.App.ObjectTemplates;

/// <summary>
/// Marks a node as the pattern for variants, such as the plaques of titles. This folder is an authoring tool: the running
/// game never calls it.
/// </summary>
public sealed class ObjectTemplate(params Changeable[] changeables) : Component
{
    public IReadOnlyList<Changeable> Changeables => changeables;
    public bool Required { get; private set; }

    public void MarkRequired() => Required = true;

    public void Cleanup() => Remove();
}
