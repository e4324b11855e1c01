/*
 * Keeps a settable colour that Value reads afresh at each Apply, so a change made before then
 * counts.
 */
namespace Brindlex.App.ObjectTemplates;

public sealed class ColorAssignment(Changeable changeable, Color color) : Assignment(changeable)
{
    public Color Color { get; set; } = color;
    public override Type AssignmentType => typeof(Color);

    protected override object Value => Color;
}
