namespace Brindlex.App.ObjectTemplates;

/// <param name="sprite">The picture, once it has been imported from the file.</param>
public sealed class ImageResource(string? sprite, string path)
{
    public string? Sprite => sprite;
    public string Path => path;
    public int Usages { get; set; }

    public string Name => sprite == null ? "" : AssetPaths.GetFileName(sprite);
    public float Width => sprite == null ? 0 : Pictures.Size(sprite).Width;
    public float Height => sprite == null ? 0 : Pictures.Size(sprite).Height;
}
