/*
 * Moves limited-time stages between unlocked, cooldown and locked when a match ends. EndGame
 * groups the stages by state, UpdateStages takes the parameters of the one rule that matters in
 * that state, and Advance stores the progress that NewProgress works out. The passes share
 * NewUnlockedLimitedTimeStage and stop once it is set. Create the updater before the match can
 * raise the user's level, and call EndGame after the rewards and the level are settled, since it
 * reads both.
 */
using Requirement = Brindlex.RefData.LimitedTimeStageRequirementType;
using Rule = Brindlex.RefData.LimitedTimeStageParameterType;

namespace Brindlex.Match;

/// <summary>Advances the rules by which limited-time stages close and open, and notes the first stage that the match opened.</summary>
public sealed class LimitedTimeStageParameterUpdater(User user, Stage currentStage, Rewards rewards)
    : DefaultModelSubscriber
{
    readonly int userLevelOnGameStart = user.Level;

    public Stage? NewUnlockedLimitedTimeStage { get; private set; }

    public override void EndGame(Logic model)
    {
        // Comes before the level check, so a jackpot is marked as won even in a match that raised
        // the level.
        if (
            rewards.Amounts is JackpotRewardAmounts jackpot
            && jackpot.IsJackpotReward(rewards.TotalSoftCurrencyGranted)
        )
            JackpotHelper.MarkJackpotWon();
        // After a level gain no stage is touched, and this match adds nothing to the progress of
        // any rule.
        if (user.Level > userLevelOnGameStart)
            return;

        // All three are taken before any change, so that a stage moves by one state at most.
        var locked = LimitedTimeStageHelper.GetAllLimitedTimeStagesOfState(user, LimitedTimeStageState.Locked);
        var unlocked = LimitedTimeStageHelper.GetAllLimitedTimeStagesOfState(user, LimitedTimeStageState.Unlocked);
        var coolingDown = LimitedTimeStageHelper.GetAllLimitedTimeStagesOfState(user, LimitedTimeStageState.Cooldown);
        var won = model.PlayerWon();
        // This pass goes first and never opens a stage itself, so it cannot cut the next two
        // short.
        UpdateStages(unlocked, Rule.PlayRestriction, won);
        UpdateStages(locked, Rule.UnlockRequirement, won);
        UpdateStages(coolingDown, Rule.CooldownCondition, won);
    }

    /// <summary>
    /// Also open to callers. A stage unlocked this way before EndGame makes every pass return at
    /// once.
    /// </summary>
    public void UnlockStage(Stage stage)
    {
        NewUnlockedLimitedTimeStage = stage;
        if (stage.IsJackpotStage)
            JackpotHelper.UnlockJackpotStage();
    }

    void UpdateStages(IEnumerable<Stage> stages, Rule rule, bool won)
    {
        foreach (var stage in stages)
        {
            // Only one stage opens per match. Those still waiting in this pass and the later ones
            // keep their progress as it was.
            if (NewUnlockedLimitedTimeStage != null)
                return;
            var parameters = PlayerLimitedTimeStageParameterStore.GetPlayerLimitedTimeStageParametersForStage(
                stage.Reference
            );
            if (!Advance(parameters.Filter(parameter => parameter.ParameterType == rule), stage, won))
                continue;
            // The end of a cooldown resets the parameters of every rule, not just this one, so the
            // next cycle does not start with requirements already met.
            if (rule == Rule.CooldownCondition)
                foreach (var parameter in parameters)
                    parameter.Reset();
            // The state is worked out again from the new progress, because the end of a cooldown
            // may leave the stage locked. A play restriction closes a stage when met, so it is
            // never announced as an unlock.
            if (
                rule != Rule.PlayRestriction
                && LimitedTimeStageHelper.GetLimitedTimeStageState(stage, user) == LimitedTimeStageState.Unlocked
            )
                UnlockStage(stage);
        }
    }

    /// <summary>True when all are met. Those that depend on the others move only together, and only to completion.</summary>
    bool Advance(List<PlayerLimitedTimeStageParameter> parameters, Stage stage, bool won)
    {
        var independent = parameters.Filter(parameter => !parameter.DependsOnOthers);
        foreach (var parameter in independent)
            parameter.SetProgress(NewProgress(parameter, stage, won));
        // The independent ones keep their new progress even if this fails. An empty list passes,
        // so a stage without parameters for the rule counts as having met it.
        if (!independent.All(parameter => parameter.Completed))
            return false;

        // New values are computed first and stored only if all suffice: with requirements of 1 and
        // 5 and new values of 1 and 4, both parameters keep their old progress.
        var dependent = parameters
            .Filter(parameter => parameter.DependsOnOthers)
            .Map(parameter => (Parameter: parameter, Progress: NewProgress(parameter, stage, won)));
        if (dependent.Exists(next => next.Progress < next.Parameter.RequirementValue))
            return false;
        foreach (var (parameter, progress) in dependent)
            parameter.SetProgress(progress);
        return true;
    }

    /// <summary>
    /// Gives the complete new value, not a step. Counters build on the stored progress, while time,
    /// balance and level replace it: winning 200 on top of 500 gives 700 for SoftCurrencyWon,
    /// whereas SoftCurrencyHeld is simply the present balance.
    /// </summary>
    float NewProgress(PlayerLimitedTimeStageParameter parameter, Stage stage, bool won)
    {
        var progress = parameter.CurrentProgress;
        return (parameter.ParameterType, parameter.RequirementType) switch
        {
            (Rule.PlayRestriction or Rule.CooldownCondition, Requirement.ElapsedSeconds) =>
                SystemTime.Now.SecondsSinceEpoch(useSoonerEpoch: true),
            (Rule.PlayRestriction, Requirement.GamesPlayed) => stage.Equals(currentStage) ? progress + 1 : progress,
            (Rule.CooldownCondition, Requirement.GamesWon) => won ? progress + 1 : progress,
            (Rule.CooldownCondition, Requirement.GamesPlayed) => progress + 1,
            (Rule.UnlockRequirement, Requirement.GamesWonInARow) => won ? 1 : 0,
            (Rule.UnlockRequirement, Requirement.SoftCurrencyWon) => progress + rewards.TotalSoftCurrencyGranted,
            (Rule.UnlockRequirement, Requirement.SoftCurrencyHeld) => user.SoftCurrency,
            (Rule.UnlockRequirement, Requirement.PlayerLevel) => user.Level,
            _ => ReportInvalid(),
        };
    }

    /// <summary>
    /// Logs an unknown pair of types and goes on with 0 instead of throwing, so the other stages
    /// are still updated.
    /// </summary>
    static float ReportInvalid()
    {
        Log.Exception("LTS Parameter Updater", "Invalid parameter");
        return 0;
    }
}
