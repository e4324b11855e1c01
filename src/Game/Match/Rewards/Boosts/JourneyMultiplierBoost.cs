/*
 * Reads the multipliers for the stage once, when constructed, so a boost that starts or ends later
 * does not change this object.
 */
namespace Brindlex.Match;

/// <summary>The journey multipliers running on a stage, their factors turned into fractions.</summary>
public sealed class JourneyMultiplierBoost(Stage stage) : IRewardBoost
{
    public const string ALL_COLLECTIBLES_REFERENCE = "all";

    readonly float collectibleMultiplier = Fraction(JourneyMultiplier.BonusTypes.CollectibleMultiplier, stage);

    public RewardSource Source => RewardSource.JourneyMultiplier;
    public float XpMultiplier { get; } = Fraction(JourneyMultiplier.BonusTypes.XpMultiplier, stage);
    public float EventPointsMultiplier { get; } =
        Fraction(JourneyMultiplier.BonusTypes.CollectionEventPointsMultiplier, stage);
    public float ClubActivityPointsMultiplier { get; } =
        Fraction(JourneyMultiplier.BonusTypes.ClubActivityPointsMultiplier, stage);
    public float RewardGeneratorMultiplier => 0;
    public float SoftCurrencyMultiplier => 0;

    public string? CollectibleSubject { get; } =
        JourneyMultipliersHelper.GetJourneyMultiplierTargetReference(
            JourneyMultiplier.BonusTypes.CollectibleMultiplier,
            stage
        );

    /// <summary>
    /// A multiplier without a target, or with the target "all", covers every subject. One with a
    /// target covers that subject alone, yet a question about "all" still gets its value.
    /// </summary>
    public float CollectibleMultiplier(string subject) =>
        CollectibleSubject is null or "" or ALL_COLLECTIBLES_REFERENCE
        || subject == CollectibleSubject
        || subject == ALL_COLLECTIBLES_REFERENCE
            ? collectibleMultiplier
            : 0;

    /// <summary>
    /// A factor of 1.25 becomes 0.25. Without a running multiplier the factor is 1, which gives 0.
    /// </summary>
    static float Fraction(JourneyMultiplier.BonusTypes type, Stage stage) =>
        JourneyMultipliersHelper.GetJourneyMultiplierValue(type, stage) - 1;
}
