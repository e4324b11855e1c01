/*
 * Either puts the climbs of the last match off or plays them now. When they are played, the
 * animator is given Show, which opens a modal for a change and schedules the next step half a
 * second after the modal reports back. Both ways end in done.
 */
namespace Brindlex.Events;

/// <summary>The leaderboards' step after a match.</summary>
static class RankSteps
{
    const double SecondsBetweenChanges = .5;

    public static void ShowRankChanges(AfterMatch match, Action done)
    {
        var climbs = new LeaderboardRankChangeAnimator(LeaderboardStore.LastRankChanges, Show, match.Data.Stage.Name);
        // The limit itself still plays: with a setting of 2, two boxes show the climbs and three
        // put them off.
        if (match.PrizeBoxes > SettingStore.GetInt("results.most_prize_boxes_before_rank_change"))
        {
            PutOffRankChanges.Keep(climbs.GetAnimatableRankChanges(Vesker.User.Id));
            done();
            return;
        }

        // The bar leaves the modals layer for the length of the climbs, so the callback below has
        // to put it back before done.
        TopBarPro.PutOnDefaultLayer();
        climbs.Animate(
            Vesker.User.Id,
            () =>
            {
                PutOffRankChanges.Forget();
                TopBarPro.PutOnModalsLayer();
                done();
            }
        );

        void Show(VisibleRankChange change, Action next) =>
            match.Modals.ShowNew(
                new LeaderboardRankChangeModal(),
                (modal, close) =>
                    modal.Initialize(
                        Vesker.User,
                        change,
                        () => match.View.Schedule(SecondsBetweenChanges, next),
                        close()
                    )
            );
    }
}
