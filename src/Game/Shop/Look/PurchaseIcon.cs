namespace Brindlex.Shop;

/// <summary>The picture of a pack, which sparkles now and then. Give it a place of 6 to 5.</summary>
public sealed class PurchaseIcon : Picture
{
    readonly Particles sparkles = new(Sparks.Glitter with { Rate = .8f }) { Place = new(.2f, .8f, 0, 0) };
    Node? heap;

    public PurchaseIcon() => Add(sparkles);

    /// <summary>A pack for which the settings name no picture is a heap of what it holds, the larger the dearer it is.</summary>
    /// <param name="category">The picture of themed categories, for a pack of them.</param>
    /// <param name="picture">In place of the pack's own.</param>
    public void Set(string purchaseReference, string? category = null, string? picture = null)
    {
        var key = "store.picture." + purchaseReference;
        Path =
            category != null ? null
            : picture != null ? picture
            : SettingStore.ContainsKey(key) ? SettingStore.GetString(key)
            : null;
        heap?.Destroy();
        heap = Path == null ? Add(HeapOf(PurchaseStore.Get(purchaseReference), category)) : null;
        heap?.ToBack();
        sparkles.Emitting = true;
        ToggleDesaturate(false);
    }

    public void ToggleDesaturate(bool desaturated)
    {
        GroupGrey = desaturated ? .9f : 0;
        sparkles.Active = !desaturated;
    }

    static Node HeapOf(Purchase? purchase, string? category)
    {
        var dearer = PurchaseStore
            .GetAllForItem(purchase?.RewardReference?.RewardReference ?? "")
            .Count(other => other.Cost > purchase?.Cost);
        return category == null
            ? Heap.Fanned(ShopArt.Of(purchase?.RewardReference), size: 2 - dearer)
            : Heap.Fanned(() => new CategoryCard(category), size: 2 - dearer);
    }
}
