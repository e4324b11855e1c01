/*
 * Holds the place of a title whose font size follows the given text type.
 */
namespace Brindlex.Ui;

public sealed class TitleHolderInstantiator(TextType textSize) : TemplateInstantiator<TitleHolder>(() => new())
{
    protected override void Initialize(TitleHolder made) => made.SetTitleFontSize(textSize);
}
