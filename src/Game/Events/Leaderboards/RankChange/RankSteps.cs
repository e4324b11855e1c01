namespace Brindlex.Events;

/// <summary>The leaderboards' step after a match.</summary>
static class RankSteps
{
    const double SecondsBetweenChanges = .5;

    public static void ShowRankChanges(AfterMatch match, Action done)
    {
        TopBarPro.PutOnDefaultLayer();
        var crowded = match.PrizeBoxes > SettingStore.GetInt("results.most_prize_boxes_before_rank_change");
        var changes = crowded ? null : LeaderboardStore.LastRankChanges;
        new LeaderboardRankChangeAnimator(changes, Show, match.Data.Stage.Name).Animate(
            Vesker.User.Id,
            () =>
            {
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
