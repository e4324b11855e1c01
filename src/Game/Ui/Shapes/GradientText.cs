namespace Brindlex.Ui;

/// <summary>Colours each line of its label from top to bottom, where the label's own gradient runs across them all.</summary>
public sealed class GradientText : Component
{
    int colouredLines;

    public Color TopColor { get; init; } = Color.White;
    public Color BottomColor { get; init; } = Color.Black;

    protected override void LateUpdate()
    {
        var label = (Label)Node;
        var lines = label.Lines.Lines;
        if (lines == colouredLines || lines == 0)
            return;
        colouredLines = lines;
        List<Brush.Stop> stops = [];
        for (var line = 0f; line < lines; line++)
            stops.AddRange(new(line / lines, TopColor), new((line + 1) / lines, BottomColor));
        label.Gradient = new Brush(0, [.. stops]);
    }

    protected override void Deactivated()
    {
        colouredLines = 0;
        if (Node.Exists())
            ((Label)Node).Gradient = null;
    }
}
