/*
 * Places one prize on the wheel by its slot and controls the light behind it. The constructor
 * turns the slot into an angle and a position, which the tile's own Place and WedgeOn both use, so
 * the static wedge and the live light coincide. Fades go through FadeLight, which keeps a single
 * tween in lighting, and Animating tells the wheel which tiles are busy.
 */
namespace Brindlex.Progression;

/// <summary>What lies on one wedge of the wheel: its prize, standing upright, and its light.</summary>
public sealed class SpinnerTiles : Node
{
    static readonly Skin halo = Kit.Glow(Kit.Amber, .9f);

    readonly Vec2 middle;
    readonly Node light;
    readonly ZText valueText;
    readonly Color restingTextColor;
    Tween? lighting;

    /// <param name="slot">From 0, at the top, clockwise.</param>
    public SpinnerTiles(Reward reward, bool isInner, int slot, int slots)
    {
        RewardOutput = reward;
        IsInner = isInner;
        // Inner wedges sit half a slot further round. With 8 slots, slot 2 is at 90 degrees on the
        // outer ring and at 112.5 on the inner.
        Degrees = (slot + (isInner ? .5f : 0)) * 360 / slots;
        var ring = isInner ? "inner" : "outer";
        // Two pictures alternate, so neighbours differ all the way round only if the number of
        // slots is even.
        WedgePicture = $"spinner/{ring}-{slot % 2}";
        var outwards = new Vec2(float.SinPi(Degrees / 180), float.CosPi(Degrees / 180));
        // Here y points up, while layers count down from the top, so WedgeOn subtracts it. Outer
        // slot 0 has (0, 226), which on a 640 wheel gives a left of 216 and a top of 266 - 226 =
        // 40.
        middle = outwards * (isInner ? 120 : 226);
        var prize = outwards * (isInner ? 9 : 5);
        var iconSize = isInner ? 36 : 44;
        restingTextColor = isInner ? Kit.Ink : Kit.White;

        // Set before Children, because the halo takes its size from Width.
        Place = isInner ? Centre(128, 112, middle.X, middle.Y) : Centre(208, 108, middle.X, middle.Y);
        Children =
        [
            light = new Node
            {
                Alpha = 0,
                Children =
                [
                    new Box { Skin = halo, Place = Centre(Width * 1.5f, Width * 1.5f) },
                    new Picture($"spinner/{ring}-lit") { Rotation = -Degrees },
                ],
            },
            new Picture(GetRewardIcon()) { Place = Centre(iconSize, iconSize, prize.X, prize.Y + iconSize * .4f) },
            valueText = new ZText(ValueText, isInner ? 26 : 31, restingTextColor, Face.Display)
            {
                Place = Centre(isInner ? 66 : 84, 36, prize.X, prize.Y - iconSize * .52f),
                Wrap = false,
            },
        ];
    }

    public Reward RewardOutput { get; }
    public bool IsInner { get; }
    public float Degrees { get; }
    public string WedgePicture { get; }

    /// <summary>Its light is coming, held or going.</summary>
    public bool Animating { get; private set; }
    public int TileValue => RewardOutput.Quantity;
    public string ValueText => TextFormatter.Cash(TileValue, 1);

    /// <summary>Whatever is not coins is shown and counted as gems.</summary>
    public string Currency =>
        RewardOutput.RewardReference == Item.SOFT_CURRENCY ? Item.SOFT_CURRENCY : Item.HARD_CURRENCY;

    /// <summary>The wedge itself, for the picture of a wheel that is so wide and high.</summary>
    public Layer WedgeOn(float wheelSize) =>
        new(
            Skin.Picture(WedgePicture),
            (wheelSize - Width) / 2 + middle.X,
            (wheelSize - Height) / 2 - middle.Y,
            Width,
            Height,
            Degrees: Degrees
        );

    public string GetRewardIcon() => ItemIcons.Currency(Currency);

    /// <summary>It stays lit until it is turned off or reset.</summary>
    public Tween TurnTileLightOn(float fadeInTime)
    {
        Animating = true;
        return FadeLight(1, fadeInTime);
    }

    /// <summary>
    /// The tile counts as Animating from this call until the fade out has ended, the hold included.
    /// </summary>
    public void PulseTile(float fadeInTime, float hold, float fadeOutTime) =>
        TurnTileLightOn(fadeInTime).Then(() => TurnTileLightOff(fadeOutTime).After(hold));

    public Tween TurnTileLightOff(float fadeOutTime) => FadeLight(0, fadeOutTime).Then(() => Animating = false);

    public void ResetTile()
    {
        // Cancelled first, or a running fade would write its own strength over the 0.
        lighting?.Cancel();
        ShowLight(0);
        Animating = false;
    }

    /// <summary>
    /// Starts from the light's present alpha, so a fade that interrupts another goes on without a
    /// jump. The earlier one is cancelled so that two tweens do not write the same alpha.
    /// </summary>
    Tween FadeLight(float to, float seconds)
    {
        lighting?.Cancel();
        return lighting = this.Animate(light.Alpha, to, seconds, ShowLight);
    }

    void ShowLight(float strength)
    {
        light.Alpha = strength;
        // White text would be lost on a bright wedge, so it turns to ink above .45. Inner tiles
        // rest in ink already and do not change.
        valueText.Color = strength > .45f ? Kit.Ink : restingTextColor;
    }
}
