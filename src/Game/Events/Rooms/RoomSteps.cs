/*
 * Adds the event steps to what a player sees after a match: points flying to the reward track, a
 * newly unlocked limited-time stage, and the win-streak room. Each step is handed a callback for
 * what follows and passes it on or calls it itself, so the results go on even when a step has
 * nothing to show.
 */
using System.Collections;

namespace Brindlex.Events;

/// <summary>What the rooms add to the results of a match.</summary>
static class RoomSteps
{
    /// <summary>The points fly to the reward track, and each prize that they reach is claimed.</summary>
    public static void ShowEventProgression(AfterMatch match, Action done)
    {
        // The second pattern catches both a missing reward and one with a total of 0. Either way
        // the points still count as seen.
        if (match.View.EventProgression is not { } track || match.Data.EventPointsReward is not { TotalAmount: not 0 })
        {
            SetEventRewardsLastSeen(match.Data);
            done();
            return;
        }
        match.View.Run(PlayEventProgression(match, track, done));
    }

    public static void ShowLimitedTimeStageUnlockedModalIfApplicable(AfterMatch match, Action done)
    {
        if (match.Data.NewUnlockedLimitedTimeStage is { } unlocked)
            match.Actions.ShowLimitedTimeStageUnlockedModal(unlocked, done);
        else
            done();
    }

    public static void ShowWinStreakEventModal(
        this ModalHost modals,
        int previousWinStreak,
        Reward? reward,
        Action onClose
    ) =>
        modals.Show<WinStreakEventModal>(
            (room, close) => room.InitializeForFinalResults(previousWinStreak, reward, close(onClose))
        );

    static IEnumerator PlayEventProgression(AfterMatch match, EventProgression track, Action done)
    {
        var data = match.Data;
        var animator = new EventProgressionAnimator(track)
        {
            ShowSponsoredRewardReceivedModal = then =>
                match.Modals.ShowSponsoredEventRewardReceivedModal(EventStore.Get(data.EventReference)!, then),
            ShowSweepstakesEntryReceivedModal = match.Modals.ShowSweepstakesEntryReceivedModal,
        };
        yield return animator.Show();
        var rewards = match.View.RewardsAnimator;
        // Only the flight of the points is skipped; the bar still fills from the old total to the
        // new.
        if (!rewards.ShouldSkipRewardsAnims)
            yield return Wait.ForCallback(arrived =>
                rewards.MoveEventsPointsTo(track.ProgressionRectTransform, arrived)
            );
        yield return animator.AnimatePointIncrease(
            data.EventPreviousTotalPoints,
            data.EventCurrentTotalPoints,
            track.SliderInitial,
            track.SliderFinal
        );
        // IsReached picks the markers that the new total makes claimable, judged from the last
        // tier claimed before this match.
        if (data.EventRewardsGranted is { Count: > 0 })
            yield return animator.AnimateGifts(track.EventRewardViews.FindAll(IsReached));
        SetEventRewardsLastSeen(data);
        yield return animator.SlideOffToTheLeft();
        done();

        bool IsReached(EventRewardView marker) =>
            marker.RewardModel.IsClaimable(data.EventCurrentTotalPoints, data.EventPreviousLastTierClaimed);
    }

    static void SetEventRewardsLastSeen(FinalResultsData data)
    {
        // Without an event reference there is no participation to update, as after a match outside
        // events.
        if (!string.IsNullOrEmpty(data.EventReference))
            PlayerEventParticipationStore.Get(data.EventReference).SetLastPointsSeen(data.EventCurrentTotalPoints);
    }
}
