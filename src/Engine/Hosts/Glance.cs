namespace Brindlex.Engine;

/// <summary>The screen at one moment, as plain data that can leave the process: its scene, its words, and all that can be tapped.</summary>
public sealed record Glance(string Scene, List<string> Texts, List<Glance.Control> Controls)
{
    /// <summary>The path of the control that the key cursor stands on.</summary>
    public string? Cursor { get; init; }

    /// <inheritdoc cref="KeyCursor.Ready"/>
    public bool EnterCounts { get; init; }

    /// <param name="Path">The names of the nodes above it and its own, joined by "/".</param>
    /// <param name="X">Its middle, in pixels from the window's top left corner.</param>
    public sealed record Control(string Path, string Text, int X, int Y);

    public static Glance Take()
    {
        var shown = Sight.Shown();
        var view = World.View;
        var controls = shown
            .Where(node => node.Get<IPressTarget>() != null && Sight.Obstacle(node) == null)
            .Select(node => new Control(
                node.ToString(),
                string.Join(' ', TextsOf(shown.Where(part => part.IsWithin(node)))),
                (int)(view.Left + (Viewport.Width / 2 + node.CanvasCentre.X) * view.Scale),
                (int)((view.Height / 2 - node.CanvasCentre.Y) * view.Scale)
            ));
        return new(Scenes.ActiveName, [.. TextsOf(shown)], [.. controls])
        {
            Cursor = Input.Cursor.At?.ToString(),
            EnterCounts = Input.Cursor.Ready,
        };
    }

    public override string ToString() =>
        $"Scene {Scene}. Shown: {string.Join(" | ", Texts)}\nTo tap:\n{string.Join('\n', Controls)}";

    static IEnumerable<string> TextsOf(IEnumerable<Node> nodes) =>
        nodes.Select(node => node.ShownText).OfType<string>().Where(text => text != "");
}
