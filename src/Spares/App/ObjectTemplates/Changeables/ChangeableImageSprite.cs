/*
 * Sets the path of each given picture to the sprite; an assignment without a resource sets it to
 * null.
 */
namespace Brindlex.App.ObjectTemplates;

public sealed class ChangeableImageSprite(params Picture[] images) : StandaloneSprite
{
    public override bool TemplateRequired => true;
    public override string Name => NameOfFirst(images);

    public override void Apply(object? value) => images.ForEach(image => image.Path = (string?)value);
}
