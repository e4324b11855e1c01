/*
 * Base for text properties, whose assignment starts out with DefaultString exactly as given.
 */
namespace Brindlex.App.ObjectTemplates;

public abstract class ChangeableString : Changeable
{
    public string DefaultString { get; init; } = "";

    public override Assignment CreateAssignment(TemplateResourceData resources) =>
        new StringAssignment(this, DefaultString);
}
