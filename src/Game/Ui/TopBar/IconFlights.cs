namespace Brindlex.Ui;

/// <summary>Coins, gems and stars that arc from where they were won to their counter.</summary>
sealed class IconFlights : Node
{
    const int MAX_NUM_OF_TWEENABLE_ICONS = 15;
    const float TWEENABLE_ICON_SCALE = 1.1f,
        IconSize = 56,
        Seconds = .5f,
        Apart = .05f;

    /// <summary>From the first icon's landing to the last one's.</summary>
    public static float LandingSeconds(int amount) => Apart * (Math.Min(amount, MAX_NUM_OF_TWEENABLE_ICONS) - 1);

    /// <param name="onComplete">When the last has landed; at once if there is nothing to fly or nowhere to fly from.</param>
    public void SendUp(
        string itemReference,
        int amount,
        Node? source,
        Node target,
        Action onComplete,
        Action? onFirstLanded = null
    )
    {
        if (amount < 1 || !source.Exists())
        {
            onFirstLanded?.Invoke();
            onComplete();
            return;
        }
        var from = source.CanvasCentre;
        var count = Math.Min(amount, MAX_NUM_OF_TWEENABLE_ICONS);
        var scale = Math.Clamp(source.Height / IconSize, .6f, 1.3f) * TWEENABLE_ICON_SCALE;
        for (var i = 0; i < count; i++)
        {
            var icon = Add(
                new Picture(ItemIcons.For(itemReference)) { Place = Centre(IconSize, IconSize), Active = false }
            );
            var swing = new Vec2(120 * MathF.Sin(i * 2.4f + 1), -50);
            var flight = this.Animate(
                    0,
                    1,
                    Seconds,
                    part =>
                    {
                        var bend = from + swing;
                        var to = target.CanvasCentre;
                        icon.Active = true;
                        icon.CanvasPosition = Vec2.Mix(
                            Vec2.Mix(from, bend, part),
                            Vec2.Mix(bend, to, part * part),
                            part
                        );
                        icon.Scale = float.Lerp(scale, .8f, part);
                    }
                )
                .After(i * Apart)
                .Then(icon.Destroy)
                .Then(() => this.Animate(1.15f, 1, .1f, size => target.Scale = size));
            if (i == 0)
                flight.Then(onFirstLanded);
            if (i == count - 1)
                flight.Then(onComplete);
        }
    }
}
