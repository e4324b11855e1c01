/*
 * Pairs the key of one leaderboard with the call that loads it, so that callers can treat the
 * different kinds of board alike. A static factory chooses the key's reference and captures in the
 * load delegate whatever else that load needs. LoadLeaderboard runs the delegate, while the reads
 * and updates pass the same key to LeaderboardStore, which holds the data. The helper itself keeps
 * only what the rewards need beyond the key.
 */
using System.Globalization;

namespace Brindlex.Data;

/// <summary>A handle of one board: its key, and what else its load needs.</summary>
public sealed class LeaderboardStoreHelper
{
    readonly Action<Leaderboard.Key> load;
    /// <summary>
    /// Set by TournamentHelper alone; for other boards RewardHelper is built with null.
    /// </summary>
    PlayerTournamentParticipation? participation;
    string? bonusGameReference;

    /// <summary>
    /// Private, so a helper comes from a factory that matches the key with the right load.
    /// </summary>
    LeaderboardStoreHelper(string type, string? otherReference, Action<Leaderboard.Key> load, bool active = true)
    {
        Key = new Leaderboard.Key(type, otherReference, active);
        this.load = load;
    }

    public Leaderboard.Key Key { get; }
    public string LeaderboardType => Key.LeaderboardType;
    public LeaderboardRewardHelper RewardHelper => new(participation);

    /// <summary>
    /// The Data prefix is needed because the plain name LeaderboardType means the string property
    /// in this class.
    /// </summary>
    bool IsLeague => LeaderboardType == Data.LeaderboardType.LEAGUE_LEADERBOARD;

    public static LeaderboardStoreHelper GenericHelper(string type) =>
        new(type, null, LeaderboardStore.LoadGenericLeaderboard);

    public static LeaderboardStoreHelper StageHelper(string type, Stage stage) =>
        new(type, stage.Reference, LeaderboardStore.LoadGenericLeaderboard);

    /// <summary>
    /// In the initializer the left participation is the field and the right one the parameter.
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

    public static LeaderboardStoreHelper ClubGoalHelper(
        string type,
        string goalReference,
        int clubId,
        int expectedClubMemberCount
    ) =>
        new(type, goalReference, key => LeaderboardStore.LoadClubGoalLeaderboard(key, clubId, expectedClubMemberCount));

    /// <summary>
    /// The key holds the numeric id, but rewards are filed under the reference, so that is kept
    /// beside the key for GetRewards.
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

    /// <summary>
    /// LeagueHelper registers the board under the user's id in invariant digits, so userId has to
    /// be written the same way.
    /// </summary>
    public static LeaderboardStoreHelper LeagueLeaderboardHelper(string userId) =>
        new(Data.LeaderboardType.LEAGUE_LEADERBOARD, userId, LeaderboardStore.LoadLeagueLeaderboard);

    public void LoadLeaderboard() => load(Key);

    public void Expire() => LeaderboardStore.Expire(Key);

    public FullBoard? GetData() => LeaderboardStore.GetData(Key);

    public LeaderboardEntry? GetPlayerEntry() => LeaderboardStore.GetPlayerEntry(Key);

    public bool RecentlyLoaded() => LeaderboardStore.RecentlyLoaded(Key);

    /// <summary>The league is also loaded past the store, by the lobby and after a match.</summary>
    public bool TryingToLoad() => LeaderboardStore.GetState(Key).Updating || IsLeague && LeagueHelper.IsLoading;

    public int GetLastPlayerRankViewed() => LeaderboardStore.GetLastPlayerRankViewed(Key);

    public int GetLastPlayerTierViewed() => LeaderboardStore.GetLastPlayerTierViewed(Key);

    public void UpdateLastRankViewed(int rank) => LeaderboardStore.UpdateLastRankViewed(Key, rank);

    public void UpdateLastTierViewed(int tier) => LeaderboardStore.UpdateLastTierViewed(Key, tier);

    /// <summary>
    /// A league's table follows the tier loaded last, or tier 0 before any load. Other boards look
    /// theirs up by type and reference, where a bonus game's own reference goes before the key's.
    /// </summary>
    public LeaderboardRewards GetRewards() =>
        IsLeague
            ? LeagueHelper.GetRankRewardTable(LeagueHelper.GetPlayerTierIndex())
            : StageLeaderboardRewardStore.Get(LeaderboardType, bonusGameReference ?? Key.OtherReference);
}
