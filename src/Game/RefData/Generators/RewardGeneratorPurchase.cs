using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>A number of weighted picks among an event's generators, which a player may buy a limited number of times.</summary>
public sealed class RewardGeneratorPurchase : ReferenceRecord
{
    [JsonPropertyName("event")]
    public string EventReference { get; init; } = "";
    public RewardGeneratorPurchaseOutput[] RewardGeneratorPurchaseOutputs { get; init; } = [];
    public int Quantity { get; init; }
    public int PurchaseLimit { get; init; }

    public Event? Event => EventStore.Get(EventReference);

    public int RewardGeneratorMaxOutputQuantity =>
        RewardGeneratorPurchaseOutputs.MaxOrDefault(output => output.RewardGenerator?.Quantity ?? 0) * Quantity;

    public int BoughtCount
    {
        get => UserDataStore.GetInt(BoughtCountKey, 0);
        set => UserDataStore.Set(BoughtCountKey, value);
    }

    public bool AvailableForPurchase => BoughtCount < PurchaseLimit;

    /// <summary>False once the player has all there is of its generators.</summary>
    public bool HasGeneratorsLeft => GetRewardGeneratorWeightDictionaryForPurchase().Count > 0;

    string BoughtCountKey => string.Format(UserDataStore.REWARD_GENERATOR_PURCHASE_KEY, EventReference, Reference);

    /// <summary>Grants the picks and says how many copies of each generator were added.</summary>
    public Dictionary<RewardGenerator, int> ProcessPurchase(bool incrementBoughtCount)
    {
        if (incrementBoughtCount)
            BoughtCount++;
        return RewardGeneratorGranter.PotentiallyGrantRewardGeneratorsForPurchase(this);
    }

    public Dictionary<RewardGenerator, float> GetRewardGeneratorWeightDictionaryForPurchase()
    {
        var weights = new Dictionary<RewardGenerator, float>();
        foreach (var output in RewardGeneratorPurchaseOutputs)
        {
            if (
                output.RewardGenerator is { } generator
                && PlayerRewardGeneratorStore.Get(generator.Reference) is not { IsQuantityMaxedOut: true }
            )
                weights.Add(generator, output.Weight);
        }
        return weights;
    }
}
