namespace Brindlex.Shop;

/// <summary>One of the goods of a claim, as it is shown.</summary>
public interface IClaimedItem
{
    string ItemReference { get; }

    /// <summary>Flies to the counter of its item, and counts.</summary>
    void SendUpToTopBar(bool revertTopBarStateAfter, Action onComplete);
}
