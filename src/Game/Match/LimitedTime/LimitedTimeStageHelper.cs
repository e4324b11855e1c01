/*
 * Derives a stage's state on each request from the player's stored records, one for each parameter
 * of the stage; the state itself is not stored. GetLimitedTimeStageState goes through the unlock,
 * play and cooldown groups in that order and stops at the first that settles the answer.
 * FindOrCreatePlayerLimitedTimeStageParametersForType makes the records of a group and fixes their
 * targets when the group is reached. The other methods filter stages by that state, or read single
 * records for the time left and for the stage that sets the cost.
 */
namespace Brindlex.Match;

/// <summary>
/// Stages that come and go: locked until all unlock requirements are met, open until any play restriction is,
/// cooling down until all cooldown conditions are, then locked again with fresh requirements.
/// </summary>
public static class LimitedTimeStageHelper
{
    /// <summary>Asking can write: a group's requirements are fixed, and its deadlines start, when the stage first reaches it.</summary>
    public static LimitedTimeStageState GetLimitedTimeStageState(Stage stage, User user)
    {
        // Deadlines are points in time, so without a server time no record is made or changed.
        if (!stage.IsLimitedTimeStage || !Vesker.HasServerTime)
            return LimitedTimeStageState.Locked;
        // Returns before the groups are touched, so an always open stage starts no deadlines and
        // leaves its records as they are.
        if (stage.IsJackpotStage && JackpotHelper.IsJackpotStageAlwaysActive)
            return LimitedTimeStageState.AlwaysUnlocked;

        var parameters = LimitedTimeStageParameterStore.GetLimitedTimeStageParametersForStage(stage.Reference);
        var unlocks = Group(LimitedTimeStageParameterType.UnlockRequirement);
        // A stage without unlock requirements passes here, as an empty list has no incomplete
        // record.
        if (unlocks.Exists(record => !record.Completed))
            return LimitedTimeStageState.Locked;
        // Fetched only now, because fetching starts the deadlines: a play time of 3600 seconds has
        // to run from the unlock and not from the time the stage was still locked.
        var restrictions = Group(LimitedTimeStageParameterType.PlayRestriction);
        // One completed restriction is enough to close the stage. Without restrictions it stays
        // open and never reaches the cooldown.
        if (!restrictions.Exists(record => record.Completed))
            return LimitedTimeStageState.Unlocked;
        var cooldowns = Group(LimitedTimeStageParameterType.CooldownCondition);
        // All conditions have to be met. Without any, the stage goes straight on to the reset.
        if (cooldowns.Exists(record => !record.Completed))
            return LimitedTimeStageState.Cooldown;

        // The cycle is over, so the records of all three groups are reset together. If the
        // restrictions stayed completed, the stage would close again as soon as it was unlocked.
        foreach (var record in Tollver.ConcatLists(unlocks, cooldowns, restrictions))
            record.Reset();
        // The lists still hold the records from before the reset, so the answer rests on whether
        // there are unlock requirements at all: without them nothing can lock the stage.
        return unlocks.IsEmpty() ? LimitedTimeStageState.Unlocked : LimitedTimeStageState.Locked;

        List<PlayerLimitedTimeStageParameter> Group(LimitedTimeStageParameterType type) =>
            FindOrCreatePlayerLimitedTimeStageParametersForType(user, parameters, type);
    }

    public static bool IsUnlimited(Stage stage, User user) =>
        GetLimitedTimeStageState(stage, user) == LimitedTimeStageState.AlwaysUnlocked;

    /// <summary>
    /// Works out the state of every limited-time stage, so a mere listing can start deadlines or
    /// begin a new cycle too.
    /// </summary>
    public static List<Stage> GetAllLimitedTimeStagesOfState(User user, LimitedTimeStageState state) =>
        StageStore.AllLimitedTimeStages().Filter(stage => GetLimitedTimeStageState(stage, user) == state);

    /// <summary>
    /// Stages with a cycle come before the always open ones, an order that GetStageEndingSoonest
    /// relies on when no deadline is running.
    /// </summary>
    public static List<Stage> GetAllUnlockedLimitedTimeStages(User user) =>
        [
            .. GetAllLimitedTimeStagesOfState(user, LimitedTimeStageState.Unlocked),
            .. GetAllLimitedTimeStagesOfState(user, LimitedTimeStageState.AlwaysUnlocked),
        ];

    /// <summary>
    /// Gives one entry for each parameter of the type, in the order of the parameters. An existing
    /// record keeps its target and progress unless it asks for a new target or ends too late.
    /// </summary>
    public static List<PlayerLimitedTimeStageParameter> FindOrCreatePlayerLimitedTimeStageParametersForType(
        User user,
        IEnumerable<LimitedTimeStageParameter> stageParameters,
        LimitedTimeStageParameterType type
    )
    {
        var records = new List<PlayerLimitedTimeStageParameter>();
        foreach (var parameter in stageParameters.Filter(parameter => parameter.ParameterType == type))
        {
            var record = Find(parameter.StageReference, type, parameter.RequirementType);
            if (record == null)
            {
                record = new PlayerLimitedTimeStageParameter(parameter);
                PlayerLimitedTimeStageParameterStore.Add(record);
            }
            // With a requirement of 3600 seconds, a record with 8000 seconds left is over the
            // limit of 7200 and gets a new deadline, while one with 3700 left is kept.
            if (record.NeedsRequirementSet || EndsTooLate(record, parameter))
            {
                SetPlayerParameterRequirement(user, parameter, record);
                // Progress made towards the old target must not count towards the new one.
                record.SetProgress(0);
            }
            records.Add(record);
        }
        return records;
    }

    /// <summary>
    /// Turns the parameter's relative value into the target that is stored. Soft currency is scaled
    /// by the player's progress: a value of 5 at a base cost of 1000 becomes 5000, and stays so
    /// when a dearer stage is unlocked later. Elapsed seconds become the moment of the deadline, in
    /// seconds since an epoch, so the clock runs on while the game is closed. Other values are
    /// taken as they are.
    /// </summary>
    public static void SetPlayerParameterRequirement(
        User user,
        LimitedTimeStageParameter parameter,
        PlayerLimitedTimeStageParameter record
    ) =>
        record.SetRequirementValue(
            record.RequirementType switch
            {
                LimitedTimeStageRequirementType.SoftCurrencyWon or LimitedTimeStageRequirementType.SoftCurrencyHeld =>
                    parameter.RequirementValue * user.HighestUnlockedStage.BaseCost,
                LimitedTimeStageRequirementType.ElapsedSeconds => SystemTime
                    .Now.AddSeconds(parameter.RequirementValue)
                    .SecondsSinceEpoch(useSoonerEpoch: true),
                _ => parameter.RequirementValue,
            }
        );

    /// <summary>The journey stage whose cost and rewards the limited-time stage follows.</summary>
    public static Stage GetHus(string stageReference) =>
        stageReference == StageStore.JACKPOT && JackpotHelper.IsJackpotStageAlwaysActive
            ? StageStore.LastUnlockedStage(UserDataStore.Level, false)
            : GetHusAtUnlock(stageReference);

    public static Stage GetHusAtUnlock(string stageReference)
    {
        // Only reads the record, and does not make one if it is absent.
        var level = Find(
            stageReference,
            LimitedTimeStageParameterType.UnlockRequirement,
            LimitedTimeStageRequirementType.PlayerLevel
        );
        // Goes by the progress stored with the level requirement, not by the player's present
        // level, so a stored 12 gives the last stage unlocked at level 12. Without a record the
        // level is 1.
        return StageStore.LastUnlockedStage(level?.CurrentProgress.RoundToNearestInt() ?? 1, false);
    }

    /// <summary>Zero for a stage without a deadline, negative once it has passed.</summary>
    public static TimeSpan GetTimeLeftForStage(Stage stage) =>
        Find(
            stage.Reference,
            LimitedTimeStageParameterType.PlayRestriction,
            LimitedTimeStageRequirementType.ElapsedSeconds
        )
            ?.GetTimeRemaining(SystemTime.Now)
        ?? TimeSpan.Zero;

    /// <summary>
    /// Prefers the nearest deadline still ahead: of stages with 2 hours, 30 minutes and no deadline
    /// it picks the one with 30 minutes. The result is null when no stage is open.
    /// </summary>
    public static Stage? GetStageEndingSoonest(User user)
    {
        var unlocked = GetAllUnlockedLimitedTimeStages(user);
        var ending = unlocked.Filter(stage => GetTimeLeftForStage(stage) > TimeSpan.Zero);
        ending.Sort((a, b) => GetTimeLeftForStage(a).CompareTo(GetTimeLeftForStage(b)));
        // Only when no deadline is ahead does the first open stage without one count; a stage
        // whose deadline has passed has a negative time and matches neither test.
        return ending.FirstOrDefault() ?? unlocked.Find(stage => GetTimeLeftForStage(stage) == TimeSpan.Zero);
    }

    /// <summary>The event whose participation holds the progress along the stage's rewards.</summary>
    public static string RewardEventReference(string stageReference) => stageReference + "_reward_event";

    /// <summary>The picture of that event's points.</summary>
    public static string RewardIcon(string stageReference) => $"tiered_rewards/{stageReference}/icon";

    /// <summary>It was set while the device's clock was ahead. The stored numbers are too coarse to compare to the second.</summary>
    static bool EndsTooLate(PlayerLimitedTimeStageParameter record, LimitedTimeStageParameter parameter) =>
        record.RequirementType == LimitedTimeStageRequirementType.ElapsedSeconds
        && record.GetTimeRemaining(SystemTime.Now).TotalSeconds > 2 * parameter.RequirementValue;

    /// <summary>
    /// Stage, type and requirement together make the key, so a stage can have one record for each
    /// pair of type and requirement. Null means that the group has not been reached yet or has no
    /// such parameter.
    /// </summary>
    static PlayerLimitedTimeStageParameter? Find(
        string stageReference,
        LimitedTimeStageParameterType type,
        LimitedTimeStageRequirementType requirement
    ) =>
        PlayerLimitedTimeStageParameterStore.Get(
            LimitedTimeStageParameterStore.GenerateHash(stageReference, type, requirement)
        );
}
