/*
 * Selects journey multipliers by the state of their events; the active lists narrow step by step,
 * from a running event to the unlock level, which counts as reached when equal, and then to the
 * bonus type.
 */
namespace Brindlex.RefData;

public abstract class JourneyMultiplierStore : ReferenceStore<JourneyMultiplier>
{
    public static List<JourneyMultiplier> AllActive() => All(multiplier => multiplier.ActiveEvent != null);

    public static List<JourneyMultiplier> AllActiveUnlocked(int level) =>
        AllActive().Filter(multiplier => multiplier.UnlockLevel <= level);

    public static List<JourneyMultiplier> AllActiveUnlockedOfType(JourneyMultiplier.BonusTypes bonusType, int level) =>
        AllActiveUnlocked(level).Filter(multiplier => multiplier.BonusType == bonusType);

    public static List<JourneyMultiplier> AllUsable() => All(multiplier => multiplier.UsableEvent != null);

    /// <summary>
    /// Here "or" joins two patterns rather than two conditions, so the level test covers scheduled
    /// events as well; a multiplier without a usable event matches neither pattern.
    /// </summary>
    public static List<JourneyMultiplier> AllUsableUnlocked(int level) =>
        All(multiplier =>
            multiplier.UnlockLevel <= level && multiplier.UsableEvent is { Active: true } or { Scheduled: true }
        );
}
