namespace Brindlex.Ui;

/// <summary>The picture of a pack, which sparkles now and then. Give it a place of 6 to 5.</summary>
public sealed class PurchaseIcon : Picture
{
    readonly Particles sparkles = new(Sparks.Glitter with { Rate = .8f }) { Place = new(.2f, .8f, 0, 0) };
    Node? heap;

    public PurchaseIcon() => Add(sparkles);

    /// <summary>A pack for which the settings name no picture is a heap of what it holds, the larger the dearer it is.</summary>
    /// <param name="dynamicSprite">In place of the pack's own picture.</param>
    public void Set(string purchaseReference, string? dynamicSprite = null)
    {
        var key = "store.picture." + purchaseReference;
        Path = dynamicSprite ?? (SettingStore.ContainsKey(key) ? SettingStore.GetString(key) : null);
        heap?.Destroy();
        heap = Path == null ? Add(HeapOf(PurchaseStore.Get(purchaseReference))) : null;
        heap?.ToBack();
        sparkles.Emitting = true;
        ToggleDesaturate(false);
    }

    public void ToggleDesaturate(bool desaturated)
    {
        GroupGrey = desaturated ? .9f : 0;
        sparkles.Active = !desaturated;
    }

    static Node HeapOf(Purchase? purchase)
    {
        var dearer = PurchaseStore
            .GetAllForItem(purchase?.RewardReference?.RewardReference ?? "")
            .Count(other => other.Cost > purchase?.Cost);
        return Heap.Fanned(ShopArt.Of(purchase?.RewardReference), size: 2 - dearer);
    }
}
