namespace Brindlex.Clubs;

/// <summary>All members of the player's club on one of its boards, also those who have not scored.</summary>
public sealed class ClubMemberEntries : Node
{
    readonly PlayerEntries entries;
    string scoreIcon = ClubLook.ActivityPoints;

    public ClubMemberEntries() => entries = Add(new PlayerEntries(() => new ClubMemberEntry(scoreIcon)));

    public void ShowGoal(ClubDetails club, string goalReference) =>
        Show(
            club,
            LeaderboardStoreHelper.ClubGoalHelper(
                LeaderboardType.CLUB_GOAL_LEADERBOARD,
                goalReference,
                club.Id,
                club.Capacity
            ),
            ClubGoalEntry.PictureOf(goalReference)
        );

    public void Show(ClubDetails club, LeaderboardStoreHelper store, string scoreIcon)
    {
        this.scoreIcon = scoreIcon;
        entries.SetAugmenter(new ClubLeaderboardAugmenter(club.Members));
        entries.Show(store, store.LeaderboardType, active: true);
    }
}
