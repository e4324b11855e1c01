/*
 * Import options for a texture; as a record, two with the same values are equal.
 */
namespace Brindlex.App.ObjectTemplates;

public sealed record SimpleTextureImportSettings(
    string Name = "",
    int MaxTextureSize = 2048,
    bool AlphaIsTransparency = true,
    bool MipmapEnabled = false,
    SkiaSharp.SKShaderTileMode WrapMode = SkiaSharp.SKShaderTileMode.Clamp
);
