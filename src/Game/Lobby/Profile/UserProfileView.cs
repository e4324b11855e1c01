/*
 * Fills the profile card from a UserProfileData. Refresh writes what is at hand, rebuilds the
 * subject rows and starts two fetches whose labels fill in later. The data field remembers whose
 * fetchers are running, so that StopFetching can clean them up before the next Refresh or when the
 * view is deactivated.
 */
namespace Brindlex.Lobby;

/// <summary>The profile card: who a player is, what they have done and how well they know each subject.</summary>
public sealed partial class UserProfileView : Node
{
    readonly AvatarWithScoreboard avatarWithScoreboard;
    readonly LevelBadge level;
    readonly ZText totalGamesWon,
        longestWinStreak,
        lifeTimeZdEarned,
        challengeCrownsText;
    readonly Node subjectStats;
    UserProfileData? data;

    public void Refresh(UserProfileData data)
    {
        // Comes first because the next call replaces the data field, and the earlier player's
        // fetchers could then no longer be reached to clean them up.
        StopFetching();
        RefreshAestheticRewards(data);
        level.Level = data.Level;
        totalGamesWon.Text = $"{data.NumberOfGamesCompleted}";
        longestWinStreak.Text = $"{data.LongestWinStreak}";

        subjectStats.DestroyChildren();
        var index = 0;
        // Rounds up for two columns: 5 subjects need (5 + 1) / 2 = 3 rows.
        var rows = (data.CorrectRate.Count + 1) / 2;
        foreach (var (subject, rate) in data.CorrectRate)
            subjectStats.Add(SubjectWinRate(index++, rows, subject, rate));

        Fetch(data.NumberOfCrownsFetcher, challengeCrownsText, crowns => TextFormatter.Commas(crowns));
        Fetch(data.LifeTimeZdEarnedFetcher, lifeTimeZdEarned, amount => TextFormatter.Cash(amount));
        LeaderboardStoreHelper.GenericHelper(LeaderboardType.ALL_TIME).LoadLeaderboard();
    }

    /// <summary>
    /// Redraws the avatar alone, without touching the figures or the fetches. A player without
    /// decorations gets null for board, title and frame; the badge needs a tier that is not empty
    /// and the league feature switched on, or it is null too.
    /// </summary>
    public void RefreshAestheticRewards(UserProfileData data)
    {
        this.data = data;
        var worn = data.Decorations;
        avatarWithScoreboard.Initialize(
            AvatarWithScoreboardData.GetCompletelyCustomForLobby(
                data.Name,
                data.Level,
                new PlayerIdentifier(data.UserID, data.FacebookID),
                data.IsLocalPlayer,
                data.PointsBestScore,
                data.SoftCurrencyBestScore,
                worn?.EquippedBoard,
                worn?.EquippedTitle,
                worn?.EquippedFrame,
                worn?.LeagueBadge is { Length: > 0 } tier && Feature.Enabled(Feature.League)
                    ? LeagueHelper.GetBadgeForTier(tier)
                    : null
            )
        );
    }

    protected override void Deactivated() => StopFetching();

    void StopFetching()
    {
        // Before the first Refresh there is no data, and nothing to clean up.
        data?.NumberOfCrownsFetcher.CleanUp();
        data?.LifeTimeZdEarnedFetcher.CleanUp();
    }

    static void Fetch<T>(IDataFetcher<T> fetcher, ZText label, Func<T, string> format)
    {
        // Set before the fetch starts, so that a fetcher that answers at once is not overwritten
        // by the loading text. A failure shows the "na" text instead of a value.
        label.Text = TranslationStore.GetTranslation("loading");
        fetcher.Fetch(value => label.Text = format(value), () => label.Text = TranslationStore.GetTranslation("na"));
    }
}
