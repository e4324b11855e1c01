/*
 * Holds a kind, a reference and a quantity, and pays them out. Grant picks the store or helper by
 * the kind; where it applies the multiplier it goes through QuantityWithMultiplier, which starts
 * from the virtual Quantity, so a derived reward's scaling reaches the payout. The yes-or-no
 * properties work from the current kind and reference at each read, so their answers change once
 * ConvertToAlternateHardCurrencyReward has rewritten the record.
 */
using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>Something that the player is given. Goals, achievements, events, offers and spinners all pay through rewards.</summary>
public class Reward : ReferenceRecord, IComparable<Reward>
{
    public enum Model
    {
        None,
        Collectible,
        ThemedCategory,
        EventGeneratorSlot,
        SweepstakesEntry,
        Item,
        SponsoredMessage,
        RewardGenerator,
        PlayerData,
        RewardGeneratorPurchase,
        RewardGeneratorTier,
    }

    [JsonPropertyName("reward_model")]
    public Model RewardModel { get; set; }

    /// <summary>What is given: an item, a collectible, an event, as the kind says.</summary>
    [JsonPropertyName("reward_reference")]
    public string RewardReference { get; set; } = "";

    /// <summary>
    /// May hold a fraction, which derived rewards can use as a factor; the base Quantity cuts it
    /// toward zero, so 2.9 gives 2.
    /// </summary>
    [JsonPropertyName("reward_quantity")]
    public float RewardQuantity { get; set; }

    public Reward() { }

    public Reward(string reference, Model rewardModel, string rewardReference, float rewardQuantity)
    {
        Reference = reference;
        RewardModel = rewardModel;
        RewardReference = rewardReference;
        RewardQuantity = rewardQuantity;
    }

    /// <summary>
    /// Takes the raw RewardQuantity and not the scaled Quantity, so a derived reward's scaling is
    /// not baked into the copy. RandomCollectibleRewardTransformer relies on the copy to set a
    /// drawn reference without changing the reward it was given.
    /// </summary>
    public Reward(Reward other)
        : this(other.Reference, other.RewardModel, other.RewardReference, other.RewardQuantity) { }

    /// <summary>Derived rewards scale it, by the player's stage or bonuses.</summary>
    [JsonIgnore]
    public virtual int Quantity => (int)RewardQuantity;

    [JsonIgnore]
    public bool IsCollectible => RewardModel == Model.Collectible;

    [JsonIgnore]
    public bool IsThemedCategory => RewardModel == Model.ThemedCategory;

    [JsonIgnore]
    public bool IsSweepstakesEntry => RewardModel == Model.SweepstakesEntry;

    [JsonIgnore]
    public bool IsSponsoredMessage => RewardModel == Model.SponsoredMessage;

    [JsonIgnore]
    public bool IsSoftCurrency => IsItem(Item.SOFT_CURRENCY);

    [JsonIgnore]
    public bool IsHardCurrency => IsItem(Item.HARD_CURRENCY);

    [JsonIgnore]
    public bool IsCurrency => IsSoftCurrency || IsHardCurrency;

    [JsonIgnore]
    public bool IsSpinnerToken => IsItem(Item.REGULAR_SPINNER_TOKEN) || IsItem(Item.PREMIUM_SPINNER_TOKEN);

    [JsonIgnore]
    public bool IsSocialChallengeEnergy => IsItem("challenge_energy");

    [JsonIgnore]
    public bool IsXp => RewardModel == Model.PlayerData && RewardReference == "xp";

    /// <summary>
    /// Needs the item's own record, so an item that ItemStore does not find counts as no
    /// decoration.
    /// </summary>
    [JsonIgnore]
    public bool IsDecoration => RewardModel == Model.Item && ItemStore.Get(RewardReference) is { IsDecoration: true };

    [JsonIgnore]
    public bool RelatedToGenerators => RewardModel is Model.EventGeneratorSlot or Model.RewardGenerator;

    /// <summary>
    /// Upper and lower case matter: "Item" is read as Item, while "item", null or an unknown word
    /// gives None.
    /// </summary>
    public static Model ModelFromString(string? text) => Enum.TryParse<Model>(text, out var model) ? model : Model.None;

    /// <summary>
    /// Cuts twice, first in Quantity and then here: a base reward of 2.9 with a multiplier of 1.5
    /// gives 2, then 3, and not the 4 that a single cut of 4.35 would give.
    /// </summary>
    public int QuantityWithMultiplier(float multiplier) => (int)(Quantity * multiplier);

    /// <summary>Experience needs the user. False for the kinds that cannot be given this way.</summary>
    public bool Grant(float multiplier = 1, User? user = null)
    {
        switch (RewardModel)
        {
            case Model.Collectible:
                PlayerCollectibleStore.Grant(RewardReference, QuantityWithMultiplier(multiplier), 1);
                return true;
            case Model.ThemedCategory:
                CategoryPurchaseHelper.GrantReward(RewardReference, Quantity);
                return true;
            case Model.Item:
                PlayerItemStore.Grant(RewardReference, QuantityWithMultiplier(multiplier));
                return true;
            case Model.PlayerData when IsXp && user != null:
                user.GrantXp(QuantityWithMultiplier(multiplier));
                return true;
            case Model.PlayerData:
                Log.Exception(
                    "RewardGrantException",
                    $"Attempted to grant unhandled Reward combination: {RewardReference}, user null? {user == null}"
                );
                return true;
            default:
                // Whoever holds one of these acts on it.
                return RewardModel
                    is Model.EventGeneratorSlot
                        or Model.SweepstakesEntry
                        or Model.SponsoredMessage
                        or Model.RewardGeneratorPurchase
                        or Model.RewardGeneratorTier;
        }
    }

    /// <summary>Turns the record itself, for every holder, into the hard currency that its item is worth.</summary>
    public void ConvertToAlternateHardCurrencyReward()
    {
        // The item has to be fetched before the fields below are overwritten, because its worth is
        // found by the old reference. An unknown item leaves the reward as it was.
        if (ItemStore.Get(RewardReference) is not { } item)
            return;
        RewardQuantity = item.HardCurrencyValue;
        RewardModel = Model.Item;
        RewardReference = Item.HARD_CURRENCY;
        ReferenceDataStore.FittedToPlayer = true;
    }

    /// <summary>
    /// Orders by Quantity alone, so rewards of different kinds can compare as equal; null sorts
    /// before any reward.
    /// </summary>
    public int CompareTo(Reward? other) => other == null ? 1 : Quantity.CompareTo(other.Quantity);

    /// <summary>
    /// Tests the kind as well, since a reward of another kind could carry the same reference text.
    /// </summary>
    bool IsItem(string reference) => RewardModel == Model.Item && RewardReference == reference;
}
