/*
 * Recolours the shadows of the given labels; each shadow is replaced by a copy, so its other
 * settings stay.
 */
namespace Brindlex.App.ObjectTemplates;

public sealed class ChangeableShadowColor(params Label[] shadowed) : ChangeableColor
{
    public override bool TemplateRequired => true;
    public override string Name => NameOfFirst(shadowed);

    protected override void Apply(Color color) =>
        shadowed.ForEach(text => text.Shadow = text.Shadow with { Color = color });
}
