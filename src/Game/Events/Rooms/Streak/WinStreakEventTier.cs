namespace Brindlex.Events;

/// <summary>One step of the win-streak room. It is longer than the room is wide, so that it can slide without being drawn anew.</summary>
public sealed class WinStreakEventTier : Box
{
    public const float Length = 660;

    static readonly Skin even = Kit.Plate with { Fill = new(0x4F2672, 0x3A1B55), Radius = 22 };
    static readonly Skin odd = Kit.Plate with { Radius = 22 };

    readonly ZText label;
    readonly Row flames;

    public WinStreakEventTier(int tierNumber)
    {
        TierNumber = tierNumber;
        Children =
        [
            label = new ZText(WinStreakTier.Wins(tierNumber), 32, font: Face.Display)
            {
                Align = TextAlign.Left,
                Wrap = false,
            },
            flames = new Row(spacing: -14) { Gravity = Gravity.End },
        ];
    }

    public int TierNumber { get; }

    public float LengthInSight
    {
        set => flames.Place = LeftMiddle(value - 98, 90, 36);
    }

    public void ShowFor(int streak)
    {
        var ahead = TierNumber - streak;
        Skin =
            ahead > 0 ? RoomSkins.Heat(ahead - 1)
            : ahead == 0 ? Kit.YourRow
            : TierNumber.IsEven() ? even
            : odd;
        label.Color =
            ahead > 0 ? Kit.Ink
            : ahead == 0 ? Kit.Cream
            : Kit.Lilac;
        // Clear of the player's picture, with the widest of frames.
        label.Place = LeftMiddle(ahead == 0 ? 112 : 24, 200, 44);
        flames.DestroyChildren();
        flames.Children = Make(Math.Clamp(ahead, 0, 3), _ => new Picture("fire") { Place = Centre(36, 36) });
    }
}
