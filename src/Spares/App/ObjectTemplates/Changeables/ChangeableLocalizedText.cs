/*
 * Sets the translation key of each text, not the text itself, so DefaultString with its parameters
 * filled in has to form a key.
 */
namespace Brindlex.App.ObjectTemplates;

public sealed class ChangeableLocalizedText(params LocalizedText[] texts) : ChangeableParametrizedString
{
    public override bool TemplateRequired => true;
    public override string Name => NameOfFirst(texts.Select(text => text.Node));

    public override void Apply(object? value) => texts.ForEach(text => text.TranslationKey = (string)value!);
}
