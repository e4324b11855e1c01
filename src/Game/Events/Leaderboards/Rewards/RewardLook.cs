namespace Brindlex.Events;

/// <summary>How the prizes of a board are drawn, by their place in its table from 0.</summary>
static class RewardLook
{
    static readonly int[] heapSizes = [6, 5, 3, 2, 2, 1];

    public static int HeapSize(int place) => heapSizes[Math.Clamp(place, 0, heapSizes.Length - 1)];

    public static string Picture(string? itemReference) => ItemIcons.For(itemReference) ?? "gift";

    public static Skin Heat(int place, Corners radius) => RoomSkins.Heat(2 - place) with { Radius = radius };
}
