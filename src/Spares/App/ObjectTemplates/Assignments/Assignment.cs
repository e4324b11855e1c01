/*
 * Ties a value to the property it changes: a subclass supplies Value, Apply hands it to the
 * changeable, and Cleanup removes that component and lets go of it.
 */
namespace Brindlex.App.ObjectTemplates;

/// <summary>The value that a variant gives to one changeable property.</summary>
public abstract class Assignment(Changeable changeable)
{
    public Changeable? Changeable { get; private set; } = changeable;
    public ObjectTemplate? Template { get; private set; }
    public abstract Type AssignmentType { get; }
    public bool TemplateRequired => Changeable?.TemplateRequired == true;

    protected abstract object? Value { get; }

    public void Apply()
    {
        if (Changeable.Exists())
            Changeable.Apply(Value);
    }

    public void SetTemplate(ObjectTemplate template) => Template = template;

    /// <summary>
    /// Once the reference is null, TemplateRequired is false and a second call does nothing.
    /// </summary>
    public void Cleanup()
    {
        Changeable?.Remove();
        Changeable = null;
    }
}
