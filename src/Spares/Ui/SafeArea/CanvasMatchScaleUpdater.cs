namespace Brindlex.Ui;

/// <summary>Scales a node of the canvas's least size to the window's height, or on an extra-tall screen to its width.</summary>
public sealed class CanvasMatchScaleUpdater : Component
{
    /// <summary>0 matches the width, 1 the height.</summary>
    public float Match { get; set; }

    protected override void Created() => Update();

    protected override void Update()
    {
        if (!SafeAreaHelper.DeviceUsesTopAndBottomSafeAreas())
            Match = Math.Max(Match, 1);
        else if (Match >= 1)
            Match = 0;
        var view = World.View;
        var byWidth = view.PixelWidth / view.Scale / Viewport.Width;
        var byHeight = view.Height / Viewport.LeastHeight;
        Node.Scale = MathF.Pow(byWidth, 1 - Match) * MathF.Pow(byHeight, Match);
    }
}
