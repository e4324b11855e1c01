namespace Brindlex.Shop;

/// <summary>A section of a store.</summary>
public interface IStoreCollection
{
    void RefreshPurchases();
    bool IsEmpty();
    void Destroy();
}
