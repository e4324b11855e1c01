namespace Brindlex.Ui;

/// <summary>An unseen shape that is a hole in each <see cref="CutoutTarget"/> of its stencil while their group fades.</summary>
public sealed class CutoutMask(Skin shape) : Node
{
    public const int UsualStencil = 9;

    float globalAlpha = 1;

    public Skin Shape => shape;
    public int StencilId { get; init; } = UsualStencil;

    /// <summary>Parts of the shape that are less opaque cut nothing.</summary>
    public float AlphaCutoff { get; init; } = .8f;
    public bool DisableIfOpaque { get; init; } = true;

    public bool Cuts => ActiveInScene && (globalAlpha < 1 || !DisableIfOpaque);

    public void UpdateGlobalAlpha(float alpha) => Set(ref globalAlpha, alpha);
}
