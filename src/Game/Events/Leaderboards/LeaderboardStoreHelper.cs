/*
 * Binds a leaderboard's key to the call that loads it, so that lists can treat stage, tournament,
 * club and league boards alike. The static methods are the way to make one: each picks the key's
 * parts and captures whatever else its loader needs. The other members pass the same key to
 * LeaderboardStore, which holds the board and the last viewed rank and tier; the handle itself
 * caches none of them.
 */
using System.Globalization;

namespace Brindlex.Events;

/// <summary>A handle of one board: its key, and what else its load needs.</summary>
public sealed class LeaderboardStoreHelper
{
    readonly Leaderboard.Key key;
    readonly Action<Leaderboard.Key> load;
    /// <summary>
    /// Set for tournaments alone; for other boards the reward helper is given null.
    /// </summary>
    PlayerTournamentParticipation? participation;
    /// <summary>
    /// Kept beside the key because a club bonus game's key holds its numeric id, while its rewards
    /// are looked up by this reference.
    /// </summary>
    string? bonusGameReference;

    LeaderboardStoreHelper(string type, string? otherReference, Action<Leaderboard.Key> load, bool active = true)
    {
        key = new Leaderboard.Key(type, otherReference, active);
        this.load = load;
    }

    public string LeaderboardType => key.LeaderboardType;
    public LeaderboardRewardHelper RewardHelper => new(participation);

    bool IsLeague => LeaderboardType == Data.LeaderboardType.LEAGUE_LEADERBOARD;

    public static LeaderboardStoreHelper GenericHelper(string type) =>
        new(type, null, LeaderboardStore.LoadGenericLeaderboard);

    public static LeaderboardStoreHelper StageHelper(string type, Stage stage) =>
        new(type, stage.Reference, LeaderboardStore.LoadGenericLeaderboard);

    /// <summary>
    /// The participation is needed twice: the loader captures it, and the field hands it to
    /// RewardHelper. This is also the one kind of board that can be made inactive.
    /// </summary>
    public static LeaderboardStoreHelper TournamentHelper(
        string type,
        PlayerTournamentParticipation participation,
        bool active
    ) =>
        new(
            type,
            participation.TournamentReference,
            key => LeaderboardStore.LoadTournamentLeaderboard(key, participation),
            active
        )
        {
            participation = participation,
        };

    /// <summary>
    /// The key holds the type and the goal; the club and its expected member count reach the loader
    /// alone.
    /// </summary>
    public static LeaderboardStoreHelper ClubGoalHelper(
        string type,
        string goalReference,
        int clubId,
        int expectedClubMemberCount
    ) =>
        new(type, goalReference, key => LeaderboardStore.LoadClubGoalLeaderboard(key, clubId, expectedClubMemberCount));

    /// <summary>
    /// The id is written in the invariant culture, so that the key does not depend on the device's
    /// language.
    /// </summary>
    public static LeaderboardStoreHelper ClubBonusGameHelper(
        string type,
        string bonusGameReference,
        int bonusGameId,
        int expectedClubMemberCount
    ) =>
        new(
            type,
            bonusGameId.ToString(CultureInfo.InvariantCulture),
            key => LeaderboardStore.LoadClubBonusGameLeaderboard(key, bonusGameId, expectedClubMemberCount)
        )
        {
            bonusGameReference = bonusGameReference,
        };

    public static LeaderboardStoreHelper ClubActivityLeaderboardHelper(
        string type,
        int clubId,
        int expectedClubCount
    ) => new(type, null, key => LeaderboardStore.LoadClubActivityLeaderboard(key, clubId, expectedClubCount));

    public static LeaderboardStoreHelper LeagueLeaderboardHelper(string userId) =>
        new(Data.LeaderboardType.LEAGUE_LEADERBOARD, userId, LeaderboardStore.LoadLeagueLeaderboard);

    /// <summary>
    /// The loader returns nothing here; callers look for the outcome through GetData and
    /// TryingToLoad.
    /// </summary>
    public void LoadLeaderboard() => load(key);

    public void Expire() => LeaderboardStore.Expire(key);

    /// <summary>
    /// Null while the store has no board for this key, which is what makes a list show its loading
    /// or failure text.
    /// </summary>
    public FullBoard? GetData() => LeaderboardStore.GetData(key);

    public LeaderboardEntry? GetPlayerEntry() => LeaderboardStore.GetPlayerEntry(key);

    public bool RecentlyLoaded() => LeaderboardStore.RecentlyLoaded(key);

    /// <summary>The league is also loaded past the store, by the lobby and after a match.</summary>
    public bool TryingToLoad() => LeaderboardStore.GetState(key).Updating || IsLeague && LeagueHelper.IsLoading;

    public int GetLastPlayerRankViewed() => LeaderboardStore.GetLastPlayerRankViewed(key);

    public int GetLastPlayerTierViewed() => LeaderboardStore.GetLastPlayerTierViewed(key);

    public void UpdateLastRankViewed(int rank) => LeaderboardStore.UpdateLastRankViewed(key, rank);

    public void UpdateLastTierViewed(int tier) => LeaderboardStore.UpdateLastTierViewed(key, tier);

    /// <summary>
    /// The league's rewards follow the player's present tier. Other boards look theirs up by type
    /// and by the bonus game's reference, or, if there is none, by the key's own, which is null for
    /// generic boards.
    /// </summary>
    public LeaderboardRewards GetRewards() =>
        IsLeague
            ? LeagueHelper.GetRankRewardTable(LeagueHelper.GetPlayerTierIndex())
            : StageLeaderboardRewardStore.Get(LeaderboardType, bonusGameReference ?? key.OtherReference);
}
