/*
 * Gathers what the speed mode adds to a match: a one-time info modal for each event, extra
 * collection points for each clue, and a multiplier looked up by stage reference. Apart from the
 * modal's marker, which is kept in the player preferences, the numbers come from the settings or
 * the current collection event.
 */
namespace Brindlex.Match;

/// <summary>The multipliers of the speed mode.</summary>
public static class TurboZHelper
{
    public const string HUS_STAGE_MULTIPLIER_PREFIX = "turbo_z.stg_multiplier.";
    public const string SEEN_FTUE_KEY_PREFIX = "turbo_z_has_seen_";

    /// <summary>True once for each event and device.</summary>
    public static bool ShouldShowInfoModalAsFTUE(Event timed)
    {
        var key = SEEN_FTUE_KEY_PREFIX + timed.Reference;
        if (ZPlayerPrefs.HasKey(key))
            return false;
        // Asking uses up the single showing, so a caller that gets true has to show the modal
        // then.
        ZPlayerPrefs.SetInt(key, 1);
        return true;
    }

    /// <summary>What a clue that carries collection points gets on top of them.</summary>
    public static int GetBonusForEventCollectionPoints() =>
        SettingStore.GetInt("turbo_z.collection.points_addition_per_clue");

    public static int CalculateMaxCollectionPoints(
        Stage stage,
        IBetTier betTier,
        User user,
        GameplaySettings gameplaySettings
    )
    {
        if (JourneyCollectionStore.CurrentInstantRewardEvent(user.Level)?.JourneyCollection is not { } collection)
            return 0;
        var perClue =
            collection.MaxPossiblePointsPerClue(user.HighestUnlockedStage, user.HighestUnlockedStage)
            + GetBonusForEventCollectionPoints();
        // A multiplier of 2, 15 points per clue and 10 questions give 300; a negative product is
        // raised to 0.
        return Math.Max(
            0,
            (betTier.EventPointsMultiplier * perClue * gameplaySettings.MaxQuestions).RoundToNearestInt()
        );
    }

    public static float GetTurboZStageMultiplierForHUS(Stage stage) =>
        SettingStore.GetFloat(HUS_STAGE_MULTIPLIER_PREFIX + stage.Reference);
}
