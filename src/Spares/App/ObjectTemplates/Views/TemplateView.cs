/*
 * Pairs a template with the views of its assignments; AssignmentViews stays empty until Initialize
 * runs, and a further run replaces the views with new ones.
 */
namespace Brindlex.App.ObjectTemplates;

public sealed class TemplateView(ObjectTemplate template, List<Assignment> assignments)
{
    public ObjectTemplate Template => template;
    public bool FoldedOut { get; set; } = true;
    public List<AssignmentView> AssignmentViews { get; private set; } = [];

    public void Initialize() => AssignmentViews = [.. assignments.Select(AssignmentViewMappings.Get)];
}
