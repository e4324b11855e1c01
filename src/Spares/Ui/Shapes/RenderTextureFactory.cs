namespace Brindlex.Ui;

/// <param name="IsPowerOfTwo">Says so of the size; pictures of any size are drawn alike.</param>
public sealed record RenderTextureFactory(int TextureSize, string Name, bool IsPowerOfTwo)
{
    public RenderTexture Get() => new(TextureSize, Name);
}
