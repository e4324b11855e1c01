/*
 * Draws one prize as a heap with its amount and a mark for claimed ones. Initialize sets all three
 * from the prize's data, and Pop animates the heap alone.
 */
namespace Brindlex.Events;

/// <summary>A small prize, 96 across: a heap that grows with its place among an event's prizes, its amount, and a check.</summary>
public sealed class EventRewardElement : Node
{
    const int MaxIconIndex = 9;

    readonly Heap icon;
    readonly Mark checkmark;
    readonly ZText amount;

    public EventRewardElement()
    {
        Place = Centre(96, 96);
        Children =
        [
            icon = new Heap { Place = Heap.Standing(48, 68, 40) },
            amount = ZText.Title("", 23, AcrossBottom(0, 28)),
            checkmark = new Mark { Place = FromRight(0, 0, 30, 30) },
        ];
    }

    public string? Sprite { get; private set; }
    public Node GiftTransform => icon;

    public void Initialize(bool claimed, int index, int amount, string itemType)
    {
        checkmark.Active = claimed;
        this.amount.Text = TextFormatter.Cash(amount);
        // Item types without an icon are shown as a gift.
        Sprite = ItemIcons.For(itemType) ?? "gift";
        // Whole-number division adds one to the heap for every second place: index 0 gives 1, 1
        // and 2 give 2, and 9 gives 6. Higher indexes are held at 9 and so also give 6.
        icon.Show(Sprite, 1 + (Math.Min(index, MaxIconIndex) + 1) / 2);
    }

    public void Pop(Action? onComplete) => icon.ScaleTo(icon.Scale * 1.2f, .3f).PingPong(1).Then(onComplete);
}
