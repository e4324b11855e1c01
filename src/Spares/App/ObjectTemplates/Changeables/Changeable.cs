namespace Brindlex.App.ObjectTemplates;

/// <summary>A property of a template that each variant sets in its own way.</summary>
public abstract class Changeable : Component
{
    /// <summary>Whether the variant needs a copy of the template, because the change is made in its nodes.</summary>
    public abstract bool TemplateRequired { get; }
    public abstract string Name { get; }

    public abstract Assignment CreateAssignment(TemplateResourceData resources);

    public abstract void Apply(object? value);

    protected static string NameOfFirst(IEnumerable<Node> nodes) => nodes.FirstOrDefault()?.Name ?? "Unknown";
}
