namespace Brindlex.Match;

/// <summary>The quest that is shown during one match.</summary>
public sealed class InGameQuestData(IPlayerInGameQuestTracker tracker, int userLevel)
{
    public IPlayerInGameQuestTracker Tracker { get; } = tracker;

    /// <summary>For showing: a random collectible is not yet a particular one.</summary>
    public InGameQuestOutput? InGameQuestViewOutput { get; } = tracker.Quest.GetUngrantableDecorativeReward(userLevel);
    public InGameQuestOutput? InGameQuestGrantableOutput { get; } = tracker.Quest.GetRewardOutput(userLevel);

    public int LastSeenProgress { get; private set; }
    public bool UnSeenProgressExists => LastSeenProgress != Tracker.CurrentProgress;

    public int GetProgressAndMarkLastSeenProgress() => LastSeenProgress = Tracker.CurrentProgress;
}
