using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>One piece of the set that the player collects to master a stage. Its reference is also an item of the inventory.</summary>
public sealed class MasteryItem : ReferenceRecord
{
    public int Index { get; init; }

    /// <summary>How many are needed to go from each tier to the next.</summary>
    public int[] Requirements { get; init; } = [];

    /// <summary>The drop weight while the player is at each tier.</summary>
    public float[] RandomWeights { get; init; } = [];

    [JsonPropertyName("stage")]
    public string StageReference { get; init; } = "";

    public PlayerItem? Item => PlayerItemStore.Get(Reference);
    public int Quantity => (int)(Item?.Quantity ?? 0);
    public Stage? Stage => StageStore.Get(StageReference);

    public int PlayerTier
    {
        get
        {
            var left = Quantity;
            var tier = 0;
            while (tier < Requirements.Length && left >= Requirements[tier])
                left -= Requirements[tier++];
            return tier;
        }
    }

    public int TotalRequirementForTier(int tier) => Requirements[..tier.Clamp(0, Requirements.Length)].Sum();

    /// <summary>The items held beyond the tier.</summary>
    public int AmountForTier(int tier) => Math.Max(0, Quantity - TotalRequirementForTier(tier));

    /// <summary>Negative when more than enough is held.</summary>
    public int RequiredForTier(int tier) => TotalRequirementForTier(tier) - Quantity;

    public void Grant(int amount) => Item?.Grant(amount);
}
