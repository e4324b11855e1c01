namespace Brindlex.App;

/// <summary>A note for authors on where a node's template comes from. It does nothing in the running game.</summary>
public sealed class TemplateUpdater : Component
{
    public string TemplatePath { get; init; } = "";
    public Node? SourceTemplate { get; init; }
}
