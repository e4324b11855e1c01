/*
 * Carries a reward through a mailbox message as JSON and grants it at the other end. Create copies
 * the reference, model name and quantity of a Reward, and adds a level for collectibles. Grant
 * later picks the store from the model name alone.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>One reward inside a mailbox message.</summary>
public class MailboxReward
{
    public const int COLLECTIBLE_LEVEL = 1;

    [JsonPropertyName("quantity")]
    public int Quantity { get; set; }

    /// <summary>The name of a <see cref="Reward.Model"/>.</summary>
    [JsonPropertyName("reward_type")]
    public string? RewardType { get; set; }

    [JsonPropertyName("reference")]
    public string? Reference { get; set; }

    /// <summary>For a collectible, an object with its "level".</summary>
    [JsonPropertyName("object_model")]
    public JsonElement? ObjectModel { get; set; }

    public MailboxReward() { }

    public MailboxReward(string? itemReference, string? rewardType, int quantity, JsonElement? objectModel = null)
    {
        Reference = itemReference;
        RewardType = rewardType;
        Quantity = quantity;
        ObjectModel = objectModel;
    }

    /// <summary>
    /// Quantity is read now, so a reward that scales with the player's stage is fixed at its
    /// present amount in the message.
    /// </summary>
    public static MailboxReward Create(Reward reward) =>
        Create(
            reward.RewardReference,
            reward.RewardModel,
            reward.RewardModel.ToString(),
            reward.Quantity,
            COLLECTIBLE_LEVEL
        );

    /// <summary>
    /// The model decides whether a level is attached, while Grant sees only the string, so the two
    /// must name the same model.
    /// </summary>
    public static MailboxReward Create(
        string? rewardReference,
        Reward.Model rewardModel,
        string rewardModelString,
        int quantity,
        int collectibleLevel
    ) =>
        new(
            rewardReference,
            rewardModelString,
            quantity,
            rewardModel == Reward.Model.Collectible ? Json.ToElement(new { level = collectibleLevel }) : null
        );

    /// <summary>Only items and collectibles are granted here.</summary>
    public void Grant()
    {
        // The comparison is exact, including case; a message of another type passes through
        // without a grant or an error.
        if (RewardType == nameof(Reward.Model.Item))
            PlayerItemStore.Grant(Reference, Quantity);
        else if (RewardType == nameof(Reward.Model.Collectible))
            PlayerCollectibleStore.Grant(Reference, Quantity, CollectibleLevel());
    }

    /// <summary>
    /// Runs before the store is called, so a collectible whose object model is missing or is not a
    /// JSON object throws with nothing granted. The 0 is the fallback handed to the level lookup.
    /// </summary>
    int CollectibleLevel() =>
        ObjectModel is { ValueKind: JsonValueKind.Object } model
            ? model.SafeGetInt("level", 0)
            : throw new InvalidValueException($"The collectible {Reference} came without its level.");
}
