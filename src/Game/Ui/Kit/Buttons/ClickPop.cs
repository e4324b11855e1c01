namespace Brindlex.Ui;

/// <summary>The little squeeze with which a control answers a click.</summary>
sealed class ClickPop(Node node)
{
    public const float PopScale = .925f,
        OneWaySeconds = .125f;

    Tween? running;
    Vec2 original,
        written;

    public void Play()
    {
        if (running is not { Done: false })
            original = written = node.Scale;
        running?.Cancel();
        running = node.Animate(1, PopScale, OneWaySeconds, Step, Ease.InOutQuad).PingPong(1);
    }

    void Step(float factor)
    {
        // A control may be clicked while it still grows into view: what that motion sets is the size to come back to.
        if (node.Scale != written)
            original = node.Scale;
        node.Scale = written = original * factor;
    }
}
