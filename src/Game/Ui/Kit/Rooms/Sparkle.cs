namespace Brindlex.Ui;

/// <summary>A four-pointed star that twinkles where it stands, 18 to 32 across.</summary>
public sealed class Sparkle : Box
{
    static readonly Skin star = new()
    {
        Fill = Kit.White,
        Outline = "M12 0Q12 12 24 12Q12 12 12 24Q12 12 0 12Q12 12 12 0Z",
        Grid = (24, 24),
    };

    Tween? twinkling;

    public Sparkle(Color? color = null)
    {
        Skin = star;
        Tint = color ?? Kit.Cream;
    }

    // Stars of different sizes keep different times, so that a group never blinks as one.
    protected override void Activated() =>
        twinkling = this.Animate(1, .35f, .5f + Width / 40, light => Alpha = light, Ease.InOutSine).PingPong().Idle();

    protected override void Deactivated() => twinkling?.Cancel();
}
