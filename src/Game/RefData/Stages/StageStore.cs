/*
 * Answers stage queries mostly from one derived list, enabledByLevel, which holds the enabled
 * stages sorted by unlock level. The journey methods filter that list by visibility, and many also
 * by Special, so the first or last match is the one with the lowest or highest level. Lookups by
 * reference, for the themed event and for limited-time stages go to the underlying records instead
 * and do not check visibility. RecommendStage combines both views, trying the open limited-time
 * stages before the journey.
 */
namespace Brindlex.RefData;

/// <summary>The stages, and the questions about the journey: the enabled, visible stages in the order in which they unlock.</summary>
public abstract class StageStore : ReferenceStore<Stage>
{
    public const string JACKPOT = "jackpot";
    public const string WIN_STREAK = "win_streak";
    public const string TURBO_Z = "turbo_z";

    static readonly Derived<List<Stage>> enabledByLevel = new(() =>
    {
        var enabled = All(stage => !stage.Disabled);
        // Equal levels keep the depot's order, so that the journey looks the same at every start.
        var ordered = new List<Stage>(enabled.Count);
        // Each stage goes in behind the last one whose level is not higher, because List.Sort
        // would not keep equal levels in order. Levels 5, 1, 5 become 1, 5, 5 with the same 5
        // still first; when no level is low enough, FindLastIndex gives -1 and the stage lands at
        // index 0.
        foreach (var stage in enabled)
            ordered.Insert(ordered.FindLastIndex(other => other.UnlockLevel <= stage.UnlockLevel) + 1, stage);
        return ordered;
    });

    public static float HardToSoftCurrencyConversionFactor => SettingStore.GetFloat("hard_to_soft_conversion_factor");

    /// <summary>The journey. With a predicate, <c>All</c> looks at every record instead.</summary>
    public static List<Stage> All() => enabledByLevel.Value.FindAll(stage => stage.Visible);

    public static List<Stage> AllNonSpecial() => enabledByLevel.Value.FindAll(stage => !stage.Special && stage.Visible);

    public static List<string> AllNonSpecialReferences() => AllNonSpecial().Map(stage => stage.Reference);

    /// <summary>
    /// Reads the records directly, so it has to exclude disabled stages itself, and hidden ones
    /// stay in.
    /// </summary>
    public static List<Stage> AllLimitedTimeStages() => All(stage => !stage.Disabled && stage.IsLimitedTimeStage);

    public static List<string> AllLimitedTimeStageReferences() => AllLimitedTimeStages().Map(stage => stage.Reference);

    /// <summary>
    /// Limited-time stages come first, then the journey by level. The two lists are joined without
    /// removing duplicates.
    /// </summary>
    public static List<Stage> AllPlusLimitedTimeStages() => [.. AllLimitedTimeStages(), .. All()];

    /// <summary>
    /// Needs at least one enabled, visible, non-special stage; the index throws on an empty list.
    /// </summary>
    public static Stage FirstNonSpecialStage() => AllNonSpecial()[0];

    public static Stage LastNonSpecialStage() => AllNonSpecial()[^1];

    public static Stage? FirstPowerupEnabledStage() => FirstOfJourney(stage => stage.EnablePowerUps);

    public static Stage? FirstCollectibleDroppingStage() => FirstOfJourney(stage => stage.DropsCollectibles);

    public static Stage? FirstShufflerEnabledStage() => FirstOfJourney(stage => stage.ShufflerEnabled);

    public static Stage? FirstThemedEventStage() => Find(stage => stage.IsThemedEventStage);

    public static Stage? GetJackpotStage() => Get(JACKPOT);

    public static Stage? GetWinStreakStage() => Get(WIN_STREAK);

    public static Stage? GetTurboZStage() => Get(TURBO_Z);

    /// <summary>The first stage of the journey for a player who has unlocked none.</summary>
    public static Stage LastUnlockedStage(int level, bool includeSpecial = false) =>
        enabledByLevel.Value.FindLast(stage =>
            stage.UnlockLevel <= level && (includeSpecial || !stage.Special) && stage.Visible
        ) ?? All()[0];

    /// <summary>
    /// The pattern matches only with two or more unlocked stages. With stages at levels 1, 5 and
    /// 10, level 7 unlocks two and gives the stage of level 1; level 3 unlocks one and falls back
    /// on the first stage.
    /// </summary>
    public static Stage SecondLastUnlockedStage(int level) =>
        AllNonSpecial().FindAll(stage => stage.UnlockLevel <= level) is [.., var second, _]
            ? second
            : FirstNonSpecialStage();

    public static Stage? LastAffordableStage(User user, bool includeSpecial = false)
    {
        Stage? last = null;
        foreach (var stage in includeSpecial ? All() : AllNonSpecial())
        {
            if (stage.UnlockLevel > user.Level)
                break;
            var cost = stage.Cost(user.Level);
            // The walk ends at the first stage that is locked or too expensive, even if a later
            // one would be affordable. When the very first stage fails, the result is null.
            if (!user.CanAfford(cost.Amount, cost.ItemReference))
                break;
            last = stage;
        }
        return last;
    }

    public static Stage? NonSpecialStageWithLevelRequirement(int level) =>
        FirstOfJourney(stage => !stage.Special && stage.UnlockLevel == level);

    public static Stage? NextStageForPlayerLevel(int level, bool includeSpecial = false) =>
        FirstOfJourney(stage => stage.UnlockLevel > level && (includeSpecial || !stage.Special));

    public static Stage StageForSocialMatches(int level) => LastUnlockedStage(level);

    /// <summary>How many steps of the journey lead from one stage to the other; -1 when the second does not follow the first.</summary>
    public static int StagesBetween(Stage from, Stage to)
    {
        // Comes before the lookup, so a stage compared with itself gives 0 even if it is special
        // or hidden and thus not in the list.
        if (from == to)
            return 0;
        var journey = AllNonSpecial();
        var start = journey.IndexOf(from);
        var end = journey.IndexOf(to);
        // Positions 1 and 4 give 3. A missing second stage has index -1, which can never exceed a
        // valid start, so it needs no check of its own.
        return start >= 0 && end > start ? end - start : -1;
    }

    public static List<string> UnlockedStageReferences(int level) =>
        All().Filter(stage => stage.UnlockLevel <= level).Map(stage => stage.Reference);

    /// <summary>
    /// The cast drops the fraction: 5 units at a multiplier of 1.5 and a factor of 5 make 37.5 and
    /// pay 37.
    /// </summary>
    public static long HardToSoftCurrencyConversion(long hardCurrencyAmount, int level) =>
        (long)(LastUnlockedStage(level).RewardMultiplier * hardCurrencyAmount * HardToSoftCurrencyConversionFactor);

    /// <summary>The open limited-time stage with the most time left, or else a higher stage than the last one played.</summary>
    public static Stage? RecommendStage(Stage lastStage, User user)
    {
        var open = LimitedTimeStageHelper
            .GetAllUnlockedLimitedTimeStages(user)
            .Filter(stage => !stage.IsJackpotStage || JackpotHelper.IsJackpotStageRecommendable);
        // The fallback must unlock at a strictly higher level than the last stage; otherwise there
        // is nothing to recommend and the result is null.
        if (open.IsEmpty())
            return LastAffordableStage(user) is { } best && best.UnlockLevel > lastStage.UnlockLevel ? best : null;
        // Sorted by ascending time left, so the last element is the stage that stays open longest.
        open.Sort(
            (a, b) =>
                LimitedTimeStageHelper.GetTimeLeftForStage(a).CompareTo(LimitedTimeStageHelper.GetTimeLeftForStage(b))
        );
        return open[^1];
    }

    /// <summary>
    /// Since the list is sorted by level, the first match is the lowest stage that fits, or null if
    /// there is none.
    /// </summary>
    static Stage? FirstOfJourney(Func<Stage, bool> predicate) =>
        enabledByLevel.Value.Find(stage => predicate(stage) && stage.Visible);
}
