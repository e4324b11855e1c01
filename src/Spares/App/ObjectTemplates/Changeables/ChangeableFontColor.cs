/*
 * Gives the labels one colour and goes by the name of the first, or "Unknown" when there are none.
 */
namespace Brindlex.App.ObjectTemplates;

public sealed class ChangeableFontColor(params Label[] texts) : ChangeableColor
{
    public override bool TemplateRequired => true;
    public override string Name => NameOfFirst(texts);

    protected override void Apply(Color color) => texts.ForEach(text => text.Color = color);
}
