namespace Brindlex.MatchViews;

/// <summary>An event's own pictures on a border's top and sides. The corners and the foot keep the stage's colours.</summary>
public sealed class BorderPictures(string? top, string? side, float thickness, float corner) : Box
{
    bool topIsPlain;

    /// <summary>For the final round, whose colour shows there.</summary>
    public void HideTop()
    {
        topIsPlain = true;
        Resized();
    }

    protected override void Activated() => Resized();

    protected override void Resized()
    {
        List<Layer> layers = [];
        if (top != null && !topIsPlain)
            layers.Add(new(Strip(top), corner, 0, Width - 2 * corner, thickness));
        if (side != null)
            foreach (var x in new[] { 0, Width - thickness })
                layers.Add(new(Strip(side), x, corner, thickness, Height - 2 * corner));
        Skin = new() { Layers = new([.. layers]) };
    }

    static Skin Strip(string picture) => new() { Fill = Brush.Picture(picture, Fit.Cover) };
}
