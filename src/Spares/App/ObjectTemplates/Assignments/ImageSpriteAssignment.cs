/*
 * Gives a picture property the sprite of an image resource, or null without one, and moves the
 * usage count along when the resource is swapped.
 */
namespace Brindlex.App.ObjectTemplates;

public sealed class ImageSpriteAssignment(
    Changeable changeable,
    ImageResource? resource,
    SimpleTextureImportSettings textureSettings
) : Assignment(changeable)
{
    public ImageResource? Resource { get; private set; } = resource;
    public SimpleTextureImportSettings TextureSettings => textureSettings;
    public override Type AssignmentType => typeof(Picture);

    protected override object? Value => Resource?.Sprite;

    public void UpdateResource(ImageResource? next)
    {
        if (next == null)
        {
            Log.Error("Cannot set as sprite assignment. No such image resource was imported for " + Changeable?.Name);
            return;
        }
        // Choosing the same resource again leaves its count as it was: from 1 down to 0 and back
        // to 1.
        Resource?.Usages -= 1;
        next.Usages++;
        Resource = next;
    }
}
