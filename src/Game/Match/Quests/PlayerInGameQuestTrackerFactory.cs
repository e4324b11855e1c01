/*
 * Turns a quest's type into the tracker that measures it. Quests about a particular power-up or
 * subject have it picked at random here, once, so the target stays fixed for the life of the
 * tracker. Callers must handle null.
 */
using static Brindlex.RefData.InGameQuest;

namespace Brindlex.Match;

/// <summary>
/// The guards matter because there must be something to pick from: with no power-ups available, a
/// specific power-up quest matches no other arm and ends as null. Both wager types share a tracker,
/// which tells them apart by the quest's type.
/// </summary>
public static class PlayerInGameQuestTrackerFactory
{
    /// <summary>Null for a quest of no known kind, or one that has nothing to pick from: the match is then played without.</summary>
    public static IPlayerInGameQuestTracker? GetPlayerInGameQuest(
        InGameQuest quest,
        Stage currentStage,
        List<PowerUp> availablePowerups,
        IGameMaxCalculator maxCalculator
    ) =>
        quest.QuestType switch
        {
            InGameQuestType.CorrectClues => new CorrectCluesPlayerQuestTracker(quest),
            InGameQuestType.TargetScore => new TargetScorePlayerQuestTracker(quest, currentStage, maxCalculator),
            InGameQuestType.CollectGems => new CollectGemsPlayerQuestTracker(quest, currentStage),
            InGameQuestType.DailyDouble => new DailyDoublePlayerQuestTracker(quest),
            InGameQuestType.UseSpecificPowerup when availablePowerups.Count > 0 =>
                new SpecificPowerUpPlayerQuestTracker(quest, availablePowerups.PickOne().Type),
            InGameQuestType.UsePowerups => new PowerUpUsePlayerQuestTracker(quest),
            InGameQuestType.AnswerSubjectClues when CollectibleStore.Count() > 0 => new SubjectCluePlayerQuestTracker(
                quest,
                CollectibleStore.All().PickOne()
            ),
            InGameQuestType.CorrectClueStreak => new CorrectClueStreakPlayerQuestTracker(quest),
            InGameQuestType.MaxFinalBrindlexWager or InGameQuestType.MaxDailyDoubleWager =>
                new MaxWagerPlayerQuestTracker(quest),
            _ => null,
        };
}
