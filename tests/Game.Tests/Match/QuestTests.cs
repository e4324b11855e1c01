/*
 * Plays short scripted matches, one letter for each clue, and checks the progress a quest tracker
 * has reached at the end. The tracker is not called directly: an InGameQuestUpdater subscribes to
 * the match and feeds it as clues are answered. It shares one Rewards object with the
 * RewardGranter, so both work on the same record.
 */
using Brindlex.App;
using Brindlex.Match;
using Brindlex.RefData;
using static Brindlex.RefData.InGameQuest;

namespace Brindlex.Game.Tests;

public sealed class QuestTests : RulesTest
{
    /// <param name="play">A letter a clue: right, wrong, time-out, or a daily double for everything, lost.</param>
    [Theory]
    [InlineData(InGameQuestType.CorrectClues, 2, "rwrr", 2)]
    [InlineData(InGameQuestType.CorrectClueStreak, 3, "rrtr", 1)]
    [InlineData(InGameQuestType.CorrectClueStreak, 3, "rrrw", 3)]
    [InlineData(InGameQuestType.CollectGems, 6, "rwr", 2)]
    [InlineData(InGameQuestType.DailyDouble, 1, "rD", 1)]
    [InlineData(InGameQuestType.MaxDailyDoubleWager, 1, "rD", 1)]
    [InlineData(InGameQuestType.MaxFinalBrindlexWager, 1, "rD", 0)]
    [InlineData(InGameQuestType.TargetScore, 1, "rrw", 200)]
    public void AQuestCountsWhatItAsksFor(InGameQuestType type, int required, string play, int progress)
    {
        var match = StartMatch();
        var user = Vesker.User;
        var stage = user.HighestUnlockedStage;
        stage.Stats.AverageScore = 400;
        var rewards = new Rewards(user, stage, new JourneyRewardAmounts(stage, null), null);
        var tracker = PlayerInGameQuestTrackerFactory.GetPlayerInGameQuest(
            new InGameQuest { QuestType = type, ProgressRequired = required },
            stage,
            [],
            GameMaxCalculatorFactory.Get(match.Settings)
        )!;
        match.AddSubscriber(new RewardGranter(rewards));
        match.AddSubscriber(new InGameQuestUpdater(new(tracker, user.Level), new MatchContextData(), user, rewards));

        foreach (var (column, move) in play.Index())
        {
            // Set before the clue is selected, and to 1 or 0, so that chance plays no part.
            match.DailyDoubleProbability = move == 'D' ? 1 : 0;
            match.SelectCategoryAndQuestion(column, 0);
            // The wager must be in place before the answer; a daily double then falls through to
            // the wrong answer below.
            if (move == 'D')
                match.SetWagerAmount(match.MaxWager);
            if (move == 't')
                match.AnswerQuestionTimeout();
            else
                match.AnswerQuestion(move == 'r' ? Right(match) : Wrong(match));
            match.ClearSelectedCategoryAndQuestion();
        }

        Assert.Equal(progress, tracker.CurrentProgress);
        Assert.True(TranslationStore.HasTranslation(tracker.Quest.DescriptionTranslationKey));
    }
}
