namespace Brindlex.RefData;

/// <summary>What a collectible can do.</summary>
public enum AbilityType
{
    Unsupported,
    CollectibleMultiplier,
    SubjectReveal,
}
