namespace Brindlex.Events;

/// <summary>How the prizes of a board are drawn, by their place in its table from 0.</summary>
static class RewardLook
{
    public const int MedalCount = 3;

    static readonly int[] heapSizes = [6, 5, 3, 2, 2, 1];
    static readonly Brush[] heats = [new(0xFFBE5C, 0xFF9434), new(0xFFE49B, 0xFFC554), new(0xFFF8EA, 0xFFE7C2)];

    public static int HeapSize(int place) => heapSizes[Math.Clamp(place, 0, heapSizes.Length - 1)];

    public static string Picture(string? itemReference) => ItemIcons.For(itemReference) ?? "gift";

    public static Skin Heat(int place, Corners radius) =>
        new()
        {
            Fill = heats[Math.Clamp(place, 0, heats.Length - 1)],
            Radius = radius,
            Highlight = Kit.Shine(.7f),
            Shadow = Kit.SmallShadow,
        };
}
