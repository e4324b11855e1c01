/*
 * Listens to the match and passes answers, used power-ups and the end of the game to the quest
 * tracker's callbacks. A tracker leaves out the callbacks it does not need, and those events are
 * skipped. At the end the tracker is told first, then the outcome is logged and a completed
 * quest's prize is granted.
 */
namespace Brindlex.Match;

/// <summary>Feeds the match to its quest's tracker, and pays for a quest that is done at the end.</summary>
public sealed class InGameQuestUpdater(
    InGameQuestData questData,
    MatchContextData contextData,
    User user,
    Rewards rewards
) : DefaultModelSubscriber
{
    readonly IPlayerInGameQuestTracker tracker = questData.Tracker;
    readonly InGameQuestUpdateCallbacks callbacks = questData.Tracker.UpdateCallbacks;
    bool loggedInGameQuestReceived;

    public override void ChooseClue(Logic model, Category selectedCategory)
    {
        // Logged on the first clue chosen rather than at construction, and only once.
        if (!loggedInGameQuestReceived)
            BrindlexLogger.InGameQuestReceived(tracker, contextData);
        loggedInGameQuestReceived = true;
    }

    public override void AnswerComplete(Logic model, AnswerQuestionResult result) =>
        callbacks.OnAnswerQuestion?.Invoke(model, result, rewards);

    public override void AnswerTimeout(Logic model, AnswerQuestionResult result) => AnswerComplete(model, result);

    public override void AnswerPass(Logic model, AnswerQuestionResult result) => AnswerComplete(model, result);

    public override void UsePowerUp(Logic model, PowerUpType usedPowerUp) =>
        callbacks.OnUsePowerUp?.Invoke(usedPowerUp);

    public override void EndGame(Logic model)
    {
        // Must run before Completed is read, because a target score quest counts as complete only
        // after this callback.
        callbacks.OnGameEnd?.Invoke();
        BrindlexLogger.InGameQuestEnd(tracker, contextData);
        if (!tracker.Completed || questData.InGameQuestGrantableOutput is not { } prize)
            return;
        prize.Grant(1, user);
        BrindlexLogger.InGameQuestRewardReceive(questData, contextData);
    }
}
