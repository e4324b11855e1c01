/*
 * Finds the multiplier of a given type that applies to a stage, and formats multipliers for
 * display. The value and target lookups both go through GetJourneyMultiplier, so they describe the
 * same choice.
 */
namespace Brindlex.Match;

/// <summary>The time-limited boosts and discounts on journey stages.</summary>
public static class JourneyMultipliersHelper
{
    /// <summary>Goes by the level at the start of the game, so that a level-up in a match changes nothing until the next.</summary>
    public static JourneyMultiplier? GetJourneyMultiplier(JourneyMultiplier.BonusTypes type, Stage stage)
    {
        // Special stages never get a multiplier.
        if (stage.Special)
            return null;
        var level = UserDataStore.LevelAtStartOfGame;
        // The first match wins; several are not combined. One marked HusOnly applies only if the
        // stage has the same unlock level as the last stage unlocked at this level.
        return JourneyMultiplierStore
            .AllActiveUnlockedOfType(type, level)
            .Find(multiplier =>
                !multiplier.HusOnly || stage.UnlockLevel == StageStore.LastUnlockedStage(level, false).UnlockLevel
            );
    }

    /// <summary>
    /// Falls back to 1, the factor that changes nothing, which JourneyMultiplierBoost turns into a
    /// fraction of 0.
    /// </summary>
    public static float GetJourneyMultiplierValue(JourneyMultiplier.BonusTypes type, Stage stage) =>
        GetJourneyMultiplier(type, stage)?.BonusValue ?? 1;

    public static string? GetJourneyMultiplierTargetReference(JourneyMultiplier.BonusTypes type, Stage stage) =>
        GetJourneyMultiplier(type, stage)?.BonusTargetReference;

    public static bool IsBonus(JourneyMultiplier multiplier) =>
        multiplier.BonusType
            is JourneyMultiplier.BonusTypes.XpMultiplier
                or JourneyMultiplier.BonusTypes.ClubActivityPointsMultiplier
                or JourneyMultiplier.BonusTypes.CollectionEventPointsMultiplier
                or JourneyMultiplier.BonusTypes.CollectibleMultiplier;

    public static bool IsDiscount(JourneyMultiplier multiplier) =>
        multiplier.BonusType
            is JourneyMultiplier.BonusTypes.PowerupRespinDiscount
                or JourneyMultiplier.BonusTypes.WinStreakSaverDiscount
                or JourneyMultiplier.BonusTypes.CategoryShufflerDiscount;

    /// <summary>
    /// Treats each type that IsBonus rejects as a discount, without asking IsDiscount, so a new
    /// bonus type must be added to IsBonus to be shown as a factor.
    /// </summary>
    public static string FormatMultiplierValue(JourneyMultiplier multiplier) =>
        IsBonus(multiplier) ? GetValueFormattedAsBonus(multiplier) : GetValueFormattedAsDiscount(multiplier);

    public static string GetValueFormattedAsBonus(JourneyMultiplier multiplier) =>
        TextFormatter.TrailingMult($"{multiplier.BonusValue}");

    public static string GetValueFormattedAsDiscount(JourneyMultiplier multiplier) =>
        multiplier.BonusValue.AsDiscountPercentage().ToString();
}
