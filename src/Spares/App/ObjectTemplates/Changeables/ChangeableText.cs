/*
 * Writes the assigned string into each label, without filling placeholders or going through a
 * translation key.
 */
namespace Brindlex.App.ObjectTemplates;

public sealed class ChangeableText(params Label[] texts) : ChangeableString
{
    public override bool TemplateRequired => true;
    public override string Name => NameOfFirst(texts);

    public override void Apply(object? value) => texts.ForEach(text => text.Text = (string)value!);
}
