/*
 * Chooses the view class by exact comparison of the assignment's type, so a type derived from a
 * handled one matches no case and ends in the ArgumentException.
 */
namespace Brindlex.App.ObjectTemplates;

public static class AssignmentViewMappings
{
    public static AssignmentView Get(Assignment assignment)
    {
        var type = assignment.AssignmentType;
        if (type == typeof(Picture))
            return new SpriteAssignmentView(assignment);
        if (type == typeof(Color))
            return new ColorAssignmentView(assignment);
        if (type == typeof(string))
            return new StringAssignmentView(assignment);
        throw new ArgumentException("Unexpected type " + type.Name);
    }
}
