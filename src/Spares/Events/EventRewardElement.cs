namespace Brindlex.Events;

/// <summary>A small prize, 96 across: a picture for its place among an event's prizes, its amount, and a check.</summary>
public sealed class EventRewardElement : Node
{
    const int MaxIconIndex = 9;

    readonly Node icon;
    readonly Mark checkmark;
    readonly ZText amount;

    public EventRewardElement()
    {
        Place = Centre(96, 96);
        Children =
        [
            icon = new Node { Place = At(0, 0, 96, 68) },
            amount = ZText.Title("", 23, AcrossBottom(0, 28)),
            checkmark = new Mark { Place = FromRight(0, 0, 30, 30) },
        ];
    }

    /// <summary>Null for an item without pictures of its own, which is shown as a heap that grows.</summary>
    public string? Sprite { get; private set; }
    public Node GiftTransform => icon;

    public void Initialize(bool claimed, int index, int amount, string itemType)
    {
        checkmark.Active = claimed;
        this.amount.Text = TextFormatter.Cash(amount);
        var number = Math.Min(index, MaxIconIndex);
        Sprite = StageExtensions.ShippedPicture($"event_rewards/{itemType}_{number}");
        icon.DestroyChildren();
        if (Sprite != null)
            icon.Add(new Picture(Sprite));
        else
            icon.Add(
                new Heap(ItemIcons.For(itemType) ?? "gift", 1 + (number + 1) / 2) { Place = Heap.Standing(48, 68, 40) }
            );
    }

    public void Pop(Action? onComplete) => icon.ScaleTo(icon.Scale * 1.2f, .3f).PingPong(1).Then(onComplete);

    protected override void Deactivated()
    {
        if (Sprite != null)
            Pictures.Forget(Sprite);
    }
}
