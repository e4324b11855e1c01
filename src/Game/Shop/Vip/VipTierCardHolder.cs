namespace Brindlex.Shop;

/// <summary>Shows a tier as its card, in a place of 10 to 7.</summary>
public sealed class VipTierCardHolder : Node, ILevelDisplay
{
    IPlayerLevel vipTier = null!;

    public int DisplayLevel { get; private set; }

    public void Initialize(IPlayerLevel tier, bool showBonusLevel)
    {
        vipTier = tier;
        CreateNewCard(showBonusLevel ? tier.GetBonusGrantingLevel() : tier.GetLevel());
    }

    public void Increment()
    {
        CreateNewCard(DisplayLevel + 1);
        this.Pulse();
    }

    public void FinalizeText() => CreateNewCard(vipTier.GetLevel());

    public void CreateNewCard(int tierNumber)
    {
        DisplayLevel = tierNumber;
        DestroyChildren();
        Add(new VipTierCard(tierNumber, Width));
    }
}
