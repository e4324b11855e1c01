namespace Brindlex.Events;

/// <summary>The multipliers of the speed mode.</summary>
public static class TurboZHelper
{
    public const string HUS_STAGE_MULTIPLIER_PREFIX = "turbo_z.stg_multiplier.";

    /// <summary>What a clue that carries collection points gets on top of them.</summary>
    public static int GetBonusForEventCollectionPoints() => SettingStore.GetInt("turbo_z.collection.points_addition_per_clue");

    public static float GetTurboZStageMultiplierForHUS(Stage stage) => SettingStore.GetFloat(HUS_STAGE_MULTIPLIER_PREFIX + stage.Reference);
}
