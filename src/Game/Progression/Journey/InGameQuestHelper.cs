/*
 * Picks the mini challenge for a player's next journey game, or null for none.
 * FetchPlayerQuestForGame checks the feature flag, then looks for a scripted quest under the
 * game's number, and otherwise, from the required level on, rolls the odds and draws a quest by
 * weight. The last methods decide where the introduction is shown and record that it is complete.
 * Nothing is kept here; settings, flags and achievements are read from their stores at each call.
 */
using System.Globalization;

namespace Brindlex.Progression;

/// <summary>Decides whether the next journey game gets a mini challenge, and which.</summary>
public static class InGameQuestHelper
{
    /// <summary>
    /// Keeps the exponent 1 / root at 10 or less, and avoids a division by zero or a negative
    /// exponent when the setting is too low.
    /// </summary>
    const float SmallestRoot = 0.1f;

    /// <summary>The first games of a new player get scripted ones, whatever the level.</summary>
    public static InGameQuest? FetchPlayerQuestForGame(Stage currentStage, int userLevel, int gamesCompleted)
    {
        if (Feature.Disabled(Feature.MiniChallenges))
            return null;
        // Counts from 1: with 0 games completed, the next game is number 1.
        var gameNumber = gamesCompleted + 1;
        if (ShouldGetRiggedInGameQuestFTUE(gameNumber))
            return FetchRiggedPlayerQuestForGame(gameNumber);
        return userLevel >= SettingStore.GetInt("mini_challenge.level_requirement")
            ? FetchRandomPlayerQuestForGame(currentStage, userLevel)
            : null;
    }

    public static bool ShouldGetRiggedInGameQuestFTUE(int gameNumber) =>
        Feature.Enabled(Feature.MiniChallengesDuringFTUE)
        && RiggedInGameQuestFtueStore.ContainsKey(gameNumber.ToString(CultureInfo.InvariantCulture));

    public static InGameQuest? FetchRiggedPlayerQuestForGame(int gameNumber) =>
        RiggedInGameQuestFtueStore.Get(gameNumber);

    public static InGameQuest? FetchRandomPlayerQuestForGame(Stage currentStage, int userLevel)
    {
        var root = Math.Max(SettingStore.GetFloat("mini_challenge.root_number"), SmallestRoot);
        var odds = SettingStore.GetFloat("mini_challenge.global_odds");
        return RollForInGameQuest(odds, root, currentStage, StageStore.LastUnlockedStage(userLevel, false))
            ? Tollver.ChooseByWeight(GetInGameQuestToWeightDictionary())
            : null;
    }

    /// <summary>The chance grows towards the odds the nearer the stage is to the highest one; a special stage has none.</summary>
    public static bool RollForInGameQuest(float globalOdds, float root, Stage currentStage, Stage highestUnlockedStage)
    {
        var stages = StageStore.AllNonSpecial().ToList();
        // Fifth of ten unlocked stages gives 5 / 10 = 0.5; with root 0.5 and odds 0.4 the chance
        // is 0.5 squared times 0.4, or 0.1. IndexOf gives -1 for a current stage outside the list,
        // which makes the numerator, and so the chance, 0.
        var nearness = (stages.IndexOf(currentStage) + 1.0) / (stages.IndexOf(highestUnlockedStage) + 1);
        return Tollver.Rand.NextDouble() < Math.Pow(nearness, 1 / root) * globalOdds;
    }

    /// <summary>
    /// Quests with a weight of zero or less are left out and cannot be drawn.
    /// </summary>
    public static Dictionary<InGameQuest, float> GetInGameQuestToWeightDictionary() =>
        InGameQuestStore.All(quest => quest.Weight > 0).ToDictionary(quest => quest, quest => quest.Weight);

    public static bool ShouldShowFTUE() => !PlayerAchievementStore.HasCompleted(AchievementType.MiniChallengeFtue);

    public static bool ShouldShowMatchmakingFTUE() =>
        ShouldShowFTUE() && SettingStore.GetBool("mini_challenge_ftue.show_matchmaking");

    public static bool ShouldShowClueboardFTUE() =>
        ShouldShowFTUE() && SettingStore.GetBool("mini_challenge_ftue.show_clueboard");

    public static void MarkFTUEComplete() => PlayerAchievementStore.Add(AchievementType.MiniChallengeFtue, true);
}
