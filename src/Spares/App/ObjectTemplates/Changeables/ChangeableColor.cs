/*
 * Base for colour properties: the untyped Apply is sealed and casts the value for the typed one,
 * so a value of another type throws before a subclass sees it.
 */
namespace Brindlex.App.ObjectTemplates;

public abstract class ChangeableColor : Changeable
{
    public Color DefaultColor { get; init; }

    public override Assignment CreateAssignment(TemplateResourceData resources) =>
        new ColorAssignment(this, DefaultColor);

    public sealed override void Apply(object? value) => Apply((Color)value!);

    protected abstract void Apply(Color color);
}
