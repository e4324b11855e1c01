namespace Brindlex.Ui;

/// <summary>Its children are not seen where they stand, but drawn into a picture in every frame.</summary>
public sealed class RenderTextureRenderer : Node
{
    readonly List<RenderTexture> textures = [];
    bool rendering = true;

    public RenderTextureRenderer()
    {
        Alpha = 0;
        IgnoresTouches = true;
    }

    public RenderTexture? GeneratedRenderTexture => textures.LastOrDefault();

    /// <summary>An earlier picture stays as it was, since something may still show it.</summary>
    public void Initialize(int renderTextureSize, bool isPowerOfTwo, string name) =>
        textures.Add(new RenderTextureFactory(renderTextureSize, name, isPowerOfTwo).Get());

    public void ToggleRenderCam(bool toggle) => rendering = toggle;

    protected override void LateUpdate()
    {
        if (!rendering || GeneratedRenderTexture is not { } texture || Width <= 0)
            return;
        texture.Render(this);
        Redraw();
    }

    protected override void Destroyed() => textures.ForEach(texture => texture.Dispose());
}
