namespace Brindlex.MatchViews;

/// <summary>Shows the leaderboards on which a match moved the player up, one after another, with those put off before.</summary>
/// <param name="showRankChangeAction">Shows one change, and calls back when the next may follow.</param>
public sealed class LeaderboardRankChangeAnimator(
    RankChanges? rawRankChanges,
    Action<VisibleRankChange, Action> showRankChangeAction,
    string stageName
)
{
    public List<VisibleRankChange> GetAnimatableRankChanges(int userId) =>
        PutOffRankChanges.JoinTo([
            .. (rawRankChanges?.Changes ?? []).Select(Visible).Where(change => change.IsInterestingRankChange(userId)),
        ]);

    public void Animate(int userId, Action onComplete)
    {
        var changes = new Queue<VisibleRankChange>(GetAnimatableRankChanges(userId));
        ShowNext();

        void ShowNext()
        {
            if (changes.TryDequeue(out var change))
                showRankChangeAction(change, ShowNext);
            else
                onComplete();
        }
    }

    // The all-time board is too long to notice a move on: among friends it is news.
    VisibleRankChange Visible(LeaderboardRankChange change) =>
        change.Leaderboard.LeaderboardType == "all_time"
            ? new(
                new("all_time_facebook", null, null, false, null),
                change.SurroundingBeforeFacebook,
                change.SurroundingAfterFacebook,
                stageName
            )
            : new(change.Leaderboard, change.SurroundingBefore, change.SurroundingAfter, stageName);
}
