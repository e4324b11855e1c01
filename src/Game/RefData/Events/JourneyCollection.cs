/*
 * Decides whether a clue carries points and how many, for two families of collection: instant
 * rewards on a ladder and reward generators. Each family has a plain and a scaling form, and the
 * form changes the meaning of PointChances. Plain collections first roll a chance and then a
 * number between MinPoints and MaxPoints; scaling ones have a journey chance of 1 and compute the
 * points from the played stage and the highest unlocked one (hus). Event reads Disabled and the
 * bundle values through IEventTargetModel.
 */
namespace Brindlex.RefData;

/// <summary>The content of a collection event: how often the clues of ordinary matches carry points, and how many.</summary>
public sealed class JourneyCollection : ReferenceRecord, IEventTargetModel, IEquatable<JourneyCollection>
{
    public enum JourneyCollectionType
    {
        None,
        InstantRewardTier,
        InstantRewardTierScaling,
        RewardGenerator,
        RewardGeneratorScaling,
    }

    public int MinPoints { get; init; }
    public int MaxPoints { get; init; }

    /// <summary>
    /// The chance of points by how far the played stage lies below the highest unlocked one. For the scaling kinds, the base
    /// points by how far it lies from the journey's end.
    /// </summary>
    public float[] PointChances { get; init; } = [];

    public JourneyCollectionType CollectionType { get; init; }
    public string? BaseAssetBundleName { get; init; }
    public int BaseAssetBundleVersion { get; init; }
    public int UnlockLevel { get; init; }
    public float PointChanceSocial { get; init; }
    public float PointsHus { get; init; }
    public float BaseRoot { get; init; }
    public int PremiumRewardUnlockCost { get; init; }

    public string? AssetBundleName => BaseAssetBundleName;
    public int AssetBundleVersion => BaseAssetBundleVersion;
    public int LevelRequirement => UnlockLevel;
    /// <summary>
    /// Only the generator kinds depend on the feature switch. Switching it off also stops their
    /// events, since Event.Disabled reads this.
    /// </summary>
    public bool Disabled => IsRewardGenerationEvent && Feature.Disabled(Feature.OrnamentEvent);

    public bool IsInstantRewardEvent =>
        CollectionType is JourneyCollectionType.InstantRewardTier or JourneyCollectionType.InstantRewardTierScaling;

    public bool IsRewardGenerationEvent =>
        CollectionType is JourneyCollectionType.RewardGenerator or JourneyCollectionType.RewardGeneratorScaling;

    public bool IsScaling =>
        CollectionType
            is JourneyCollectionType.InstantRewardTierScaling
                or JourneyCollectionType.RewardGeneratorScaling;

    public Event? ActiveEvent => EventStore.FirstActive(Event.JOURNEY_COLLECTION_MODEL, Reference);
    public Event? ScheduledEvent =>
        EventStore.GetScheduled(Event.JOURNEY_COLLECTION_MODEL, Reference, Event.EventTypes.Active).FirstOrDefault();

    public string LangKey => "journey_collection." + Reference;
    public string Name => TranslationStore.GetTranslation(LangKey);

    public bool GrantsPointsInSocialMode => PointChanceSocial > 0;
    /// <summary>
    /// Index 0 stands for distance 0. A collection that does not scale needs at least one entry in
    /// PointChances for this read.
    /// </summary>
    public float PointChanceMax => IsScaling ? 1 : PointChances[0];
    public bool GrantsPointsInJourneyMode => PointChanceMax > 0;

    public bool IsPremiumCollectionEvent =>
        Feature.Enabled(Feature.PremiumCollectionEvent)
        && ActiveEvent is { } running
        && running.GetRewards().Exists(tier => tier.IsPremium);

    public float PointChance(Stage stage, Stage highestUnlockedStage)
    {
        // For scaling kinds PointChances holds base points, which must not be used as a chance.
        if (IsScaling)
            return 1;
        if (stage.IsTurboZStage)
            return SettingStore.GetFloat("turbo_z.collection.points_chance");
        // Distances past the end use the last entry: with chances 0.5, 0.3 and 0.1, a distance of
        // 5 gives 0.1. An empty array makes the distance -1, and the chance is then 0.
        var distance = Math.Min(StageStore.StagesBetween(stage, highestUnlockedStage), PointChances.Length - 1);
        return distance < 0 ? 0 : PointChances[distance];
    }

    public bool PointChanceRoll(Stage stage, Stage highestUnlockedStage) =>
        Roll(PointChance(stage, highestUnlockedStage));

    public bool PointChanceSocialRoll() => Roll(PointChanceSocial);

    public bool PointChanceRewardGenerationRoll() => Roll(PointChances[0]);

    /// <summary>Without stages, as in a challenge, there is nothing to scale by.</summary>
    public int PointRoll(Stage? stage, Stage? hus) =>
        IsScaling && stage != null && hus != null
            ? ScaledPoints(stage, hus)
            : Tollver.Rand.Next(MinPoints, MaxPoints + 1);

    public int MaxPossiblePointsPerClue(Stage stage, Stage hus) => IsScaling ? ScaledPoints(stage, hus) : MaxPoints;

    /// <summary>
    /// Rounds down after multiplying: 5 points at a multiplier of 1.5 give 7.
    /// </summary>
    public int MaxPointsForRewardGeneratorEvent(IBetTier? betTier) =>
        betTier == null ? MaxPoints : (betTier.RewardGeneratorMultiplier * MaxPoints).FloorToInt();

    public bool GrantsRewardGeneratorsForStage(Stage stage, User user) =>
        user.Level >= UnlockLevel && stage.IsMostRecentlyUnlockedStage(user);

    /// <summary>
    /// NextDouble stays below 1, so a chance of 1 always succeeds and a chance of 0 never does.
    /// </summary>
    static bool Roll(float chance) => Tollver.Rand.NextDouble() < chance;

    int ScaledPoints(Stage stage, Stage hus)
    {
        // The hus must be in this list, because its position plus one is a divisor below.
        var journey = StageStore.AllNonSpecial();
        var highest = journey.IndexOf(hus);
        // A stage outside the journey is treated as if it stood at the highest position, which
        // makes its position factor 1.
        var played = journey.Contains(stage) ? journey.IndexOf(stage) : highest;
        var basePoints = PointChances[(journey.Count - 1 - played).Clamp(0, PointChances.Length - 1)] + PointsHus;
        var costRatio = (float)stage.Cost(UserDataStore.Level).Amount / hus.Cost(UserDataStore.Level).Amount;
        var positionFactor = Math.Pow((float)(played + 1) / (highest + 1), 1.0 / BaseRoot);
        // With ten stages, played index 3, highest index 7 and four entries, 10 - 1 - 3 = 6 is
        // clamped to entry 3. If that entry plus PointsHus is 10, the costs are 100 and 125 and
        // BaseRoot is 1, the result is 0.5 * (10 * 0.8) = 4.
        return (positionFactor * (basePoints * costRatio)).RoundToNearestInt();
    }

    public bool Equals(JourneyCollection? other) => Reference == other?.Reference;

    public override bool Equals(object? obj) => Equals(obj as JourneyCollection);

    public override int GetHashCode() => Reference.GetHashCode();

    public static bool operator ==(JourneyCollection? a, JourneyCollection? b) => a?.Reference == b?.Reference;

    public static bool operator !=(JourneyCollection? a, JourneyCollection? b) => !(a == b);
}
