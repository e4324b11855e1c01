/*
 * Holds a text that can still be changed until Apply reads it through Value.
 */
namespace Brindlex.App.ObjectTemplates;

public sealed class StringAssignment(Changeable changeable, string value) : Assignment(changeable)
{
    public string StringValue { get; set; } = value;
    public override Type AssignmentType => typeof(string);

    protected override object Value => StringValue;
}
