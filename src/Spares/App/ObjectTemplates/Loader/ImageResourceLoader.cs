/*
 * Copies each PNG into the final directory, over a file of the same name, and returns a resource
 * without a sprite, whose name is therefore empty and whose size is 0.
 */
namespace Brindlex.App.ObjectTemplates;

public sealed class ImageResourceLoader(string assetsDirectory, string finalDirectory)
    : AssetCollector<ImageResource>(assetsDirectory, finalDirectory, "*.png", Copy)
{
    static ImageResource Copy(string sourcePath, string finalPath, string relativePath)
    {
        File.Copy(sourcePath, finalPath, overwrite: true);
        return new(sprite: null, relativePath);
    }
}
