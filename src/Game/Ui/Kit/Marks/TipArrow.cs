namespace Brindlex.Ui;

/// <summary>The tutorial's bobbing arrow, 80 x 96 or in that ratio. It points down at <c>Rotation = 0</c>.</summary>
public sealed class TipArrow : Node
{
    // The picture has a margin for its shadow.
    readonly Picture arrow = new("kit/arrow") { Place = new((-20 / 80f, -20 / 96f), (100 / 80f, 116 / 96f), 0, 0) };
    Tween? bob;

    public TipArrow()
    {
        Place = Centre(80, 96);
        Add(arrow);
    }

    protected override void Activated() =>
        bob = this.Animate(0, 10, .45f, up => arrow.Offset = (0, up), Ease.InOutSine).PingPong();

    protected override void Deactivated() => bob?.Cancel();
}
