/*
 * Fills the placeholders of DefaultString with the replacements found for ParameterKeys, in their
 * order, when the assignment is created.
 */
namespace Brindlex.App.ObjectTemplates;

public abstract class ChangeableParametrizedString : ChangeableString
{
    public string[] ParameterKeys { get; init; } = [];

    public override Assignment CreateAssignment(TemplateResourceData resources) =>
        new StringAssignment(this, resources.FormatString(DefaultString, ParameterKeys));
}
