/*
 * Wraps an assignment for a list, with one view type each for colours, texts and sprites. The name
 * is that of the node that holds the changeable, and null once the assignment has been cleaned up.
 */
namespace Brindlex.App.ObjectTemplates;

/// <summary>An assignment as an editor lists it.</summary>
public abstract class AssignmentView(Assignment assignment)
{
    public Assignment Assignment => assignment;
    public virtual string? Name => assignment.Changeable?.Node.Name;
}

public sealed class ColorAssignmentView(Assignment assignment) : AssignmentView(assignment);

public sealed class StringAssignmentView(Assignment assignment) : AssignmentView(assignment);

public sealed class SpriteAssignmentView(Assignment assignment) : AssignmentView(assignment)
{
    /// <summary>
    /// The changeable's own name says which picture is meant: NameContains for a StandaloneSprite,
    /// the first picture's name for a ChangeableImageSprite.
    /// </summary>
    public override string? Name => Assignment.Changeable?.Name;
}
