namespace Brindlex.Ui;

/// <summary>The place of an avatar that is made when it is first needed.</summary>
public sealed class GenericAvatarInstantiator(bool showTitle, TextType textSize, bool clickable)
    : TemplateInstantiator<GenericAvatar>(() => new(showTitle, clickable))
{
    protected override void Initialize(GenericAvatar made) => made.Title.SetTitleFontSize(textSize);
}
