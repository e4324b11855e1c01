using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>An ornament of a collection event: the more copies the player gathers, the better the reward that it keeps producing.</summary>
public sealed class RewardGenerator : ReferenceRecord
{
    [JsonPropertyName("event")]
    public string EventReference { get; init; } = "";

    /// <summary>One for each level, from the locked level 0 up.</summary>
    public RewardGeneratorLevel[] RewardGeneratorLevels { get; init; } = [];

    /// <summary>The copies that one pick gives.</summary>
    public int Quantity { get; init; }

    public int SecondsBetweenRewards { get; init; }
    public float Weight { get; init; }
    public int GeneratorNumber { get; init; }

    public Event? Event => EventStore.Get(EventReference);

    /// <summary>The number, from 1, of the event's tier that gives this generator; 0 when none does.</summary>
    public int RewardTier =>
        1
        + EventRewardStore
            .ForEvent(EventReference)
            .FindIndex(tier =>
                tier.RewardsReference is { RewardModel: Reward.Model.RewardGenerator } reward
                && reward.RewardReference == Reference
            );

    public int MaxLevel => RewardGeneratorLevels.Length - 1;
    public int MaxCumulativeGenerators => GetRewardGeneratorLevel(MaxLevel)?.CumulativeGenerators ?? 0;

    public RewardGeneratorLevel? GetRewardGeneratorLevel(int level)
    {
        const string error = "RewardGeneratorLevelExceptions";
        if (level < 0)
            Log.Exception(error, "Attempted to get previous RewardGeneratorLevel for Level 0, returning 0 instead");
        if (level > MaxLevel)
            Log.Exception(error, "Attempted to get RewardGeneratorLevel out of bounds. Returning Max Level Instead");
        return RewardGeneratorLevels.Find(entry => entry.Level == level.Clamp(0, MaxLevel));
    }

    public string GenericName() =>
        Event?.JourneyCollection?.GenericRewardGeneratorName() ?? TranslationStore.GetTranslation("ornament");
}
