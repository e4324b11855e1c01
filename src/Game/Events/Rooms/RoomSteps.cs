namespace Brindlex.Events;

/// <summary>What the rooms add to the results of a match.</summary>
static class RoomSteps
{
    public static void SetEventRewardsLastSeen(AfterMatch match, Action done)
    {
        var data = match.Data;
        if (!string.IsNullOrEmpty(data.EventReference))
            PlayerEventParticipationStore.Get(data.EventReference).SetLastPointsSeen(data.EventCurrentTotalPoints);
        done();
    }

    public static void ShowLimitedTimeStageUnlockedModalIfApplicable(AfterMatch match, Action done)
    {
        if (match.Data.NewUnlockedLimitedTimeStage is { } unlocked)
            match.Actions.ShowLimitedTimeStageUnlockedModal(unlocked, done);
        else
            done();
    }
}
