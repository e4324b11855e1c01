/*
 * Chooses the first image whose size and name fit and wraps it in an assignment, whose resource is
 * null when nothing fits.
 */
namespace Brindlex.App.ObjectTemplates;

/// <summary>Picks an imported picture by its size and name. Only an editor does anything with it.</summary>
public class StandaloneSprite : Changeable
{
    public Vec2 MinSize { get; init; }
    public Vec2 MaxSize { get; init; }
    public string NameContains { get; init; } = "";
    public SimpleTextureImportSettings TextureSettings { get; init; } = new();

    public override bool TemplateRequired => false;
    public override string Name => NameContains;

    /// <summary>
    /// The limits are inclusive: with 100 to 200 on both axes, 100 by 200 fits and 99 by 200 does
    /// not. The case of the name does not matter.
    /// </summary>
    public bool Fits(string name, float width, float height) =>
        width >= MinSize.X
        && width <= MaxSize.X
        && height >= MinSize.Y
        && height <= MaxSize.Y
        && name.Contains(NameContains, StringComparison.OrdinalIgnoreCase);

    public override Assignment CreateAssignment(TemplateResourceData resources)
    {
        var resource = resources.Images.Find(image => Fits(image.Name, image.Width, image.Height));
        // The use is counted here because the assignment's constructor does not count it;
        // UpdateResource takes it back when another resource is chosen.
        resource?.Usages += 1;
        return new ImageSpriteAssignment(this, resource, TextureSettings);
    }

    public override void Apply(object? value) { }
}
