namespace Brindlex.Clubs;

/// <summary>All members of the player's club on one of its boards, also those who have not scored.</summary>
public sealed class ClubMemberEntries : Node
{
    readonly PlayerEntries entries;

    public ClubMemberEntries() => entries = Add(new PlayerEntries(() => new ClubMemberEntry()));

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
        entries.SetAugmenter(new ClubLeaderboardAugmenter(club.Members, scoreIcon));
        entries.Show(store, store.LeaderboardType, active: true);
    }
}
