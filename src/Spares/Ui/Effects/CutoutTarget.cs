namespace Brindlex.Ui;

/// <summary>A body that has holes where its masks lie while it fades. Neither it nor they may be turned against each other.</summary>
public sealed class CutoutTarget : Box
{
    const float ShadowRoom = 96;

    float globalAlpha = 1;

    public int StencilId { get; init; } = CutoutMask.UsualStencil;
    public bool DisableIfOpaque { get; init; } = true;

    internal IReadOnlyList<CutoutMask> Masks { get; set; } = [];

    public void UpdateGlobalAlpha(float newAlpha) => Set(ref globalAlpha, newAlpha);

    protected override void Draw(Painter painter)
    {
        if (DisableIfOpaque && globalAlpha >= 1)
        {
            base.Draw(painter);
            return;
        }
        painter.EnterGroup(1, -ShadowRoom, -ShadowRoom, Width + 2 * ShadowRoom, Height + 2 * ShadowRoom);
        base.Draw(painter);
        foreach (var mask in Masks.Where(mask => mask.Cuts && mask.StencilId == StencilId))
        {
            var min = CornerOf(mask, 0);
            var max = CornerOf(mask, 1);
            painter.EnterEraser(mask.AlphaCutoff);
            painter.Draw(mask.Shape, min.X, Height - max.Y, max.X - min.X, max.Y - min.Y);
            painter.Leave();
        }
        painter.Leave();
    }

    /// <summary>From its own bottom left corner.</summary>
    Vec2 CornerOf(Node mask, Vec2 corner) =>
        FromCanvas(mask.ToCanvas((corner - mask.Pivot) * mask.Size)) + Pivot * Size;
}
