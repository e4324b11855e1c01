/*
 * Decides which game events are worth sharing and pairs each with a share type and a function that
 * builds its link. The static methods test an event and return a moment, or null if it does not
 * qualify. Share later builds the link, passes it to the social network and logs the share if it
 * succeeded.
 */
using static Brindlex.Social.SocialSharer;

namespace Brindlex.Social;

/// <summary>Something that the player may want to tell others. A check gives none when the moment does not qualify.</summary>
/// <param name="buildUrl">Asked when the player shares, not before.</param>
public sealed class ShareableMoment(Func<string> buildUrl, ShareType shareType)
{
    const string TournamentLeaderboard = "tournament_highest_score_leaderboard";
    const string FriendsLeaderboard = "all_time_facebook";

    /// <summary>
    /// The screen from which a moment is shared. It goes into the log entry and does not affect the
    /// link.
    /// </summary>
    public enum Location
    {
        LevelUpModal,
        FinalResults,
        WinStreakModal,
        LeaderboardRankChangeModal,
        JourneyCollectionEventModal,
        StageFactModal,
        TournamentModal,
    }

    public static int MinimumBigScore => SettingStore.GetInt("social.min_big_score");

    public ShareType ShareType => shareType;

    public static ShareableMoment LevelUp(int level) => new(() => SocialSharer.LevelUp(level), ShareType.LevelUp);

    public static ShareableMoment? CheckNewStageUnlocked(Stage stage) =>
        stage.Special ? null : new(() => NewStageUnlocked(stage.Name), ShareType.NewStageUnlocked);

    /// <summary>
    /// A new personal best comes first, whatever the rank. Otherwise only a winner above the
    /// minimum qualifies: with a minimum of 50000, rank 1 and 50000 points give null, while 50001
    /// give a BigScore.
    /// </summary>
    public static ShareableMoment? CheckScore(int rank, int score, bool beatBestScore)
    {
        if (beatBestScore)
            return new(() => HighScore(score), ShareType.HighScore);
        return rank == 1 && score > MinimumBigScore ? new(BigScore, ShareType.BigScore) : null;
    }

    /// <summary>
    /// Ranks start at 1, so 0 or less counts as having no position.
    /// </summary>
    public static ShareableMoment? CheckTournamentPosition(string tournamentName, int rank) =>
        rank < 1 ? null : new(() => TournamentPosition(rank, tournamentName), ShareType.TournamentPosition);

    public static ShareableMoment? CheckLeaderboardPositionChanged(
        string leaderboardType,
        int newRank,
        string? tournamentReference
    )
    {
        // Only these two leaderboards have a link for a changed position; other types give null.
        return leaderboardType switch
        {
            TournamentLeaderboard => new(
                () => TournamentPositionChanged(newRank, Name()),
                ShareType.TournamentPositionChanged
            ),
            FriendsLeaderboard => new(
                () => FriendLeaderboardPositionChanged(newRank, Name()),
                ShareType.FriendLeaderboardPositionChanged
            ),
            _ => null,
        };

        // Called from inside the link functions, so the name is looked up when the player shares.
        string Name() => GetLeaderboardOrTournamentName(leaderboardType, tournamentReference);
    }

    /// <summary>
    /// Unlike the checks that can return null, this one tests neither rank nor type. Each type but
    /// the tournament one becomes a LeaderboardWon, and the name is looked up at once.
    /// </summary>
    public static ShareableMoment CheckLeaderboardWon(string leaderboardType, int rank, string? tournamentReference)
    {
        var name = GetLeaderboardOrTournamentName(leaderboardType, tournamentReference);
        return leaderboardType == TournamentLeaderboard
            ? new(() => TournamentWon(rank, name), ShareType.TournamentWon)
            : new(() => LeaderboardWon(rank, name), ShareType.LeaderboardWon);
    }

    /// <summary>
    /// Needs a named opponent and a rank no worse than 1.
    /// </summary>
    public static ShareableMoment? CheckSocialChallengeWon(string? opponentName, int rank, int score) =>
        opponentName == null || rank > 1
            ? null
            : new(() => SocialChallengeWon(opponentName, score), ShareType.SocialChallengeWon);

    public static ShareableMoment? CheckWinStreak(int streak) =>
        streak < 1 ? null : new(() => WinStreak(streak), ShareType.WinStreak);

    public static ShareableMoment? CheckCollectionEvent(string collectionName, bool bucketFull) =>
        bucketFull ? new(() => CollectionEventFinished(collectionName), ShareType.CollectionEventFinished) : null;

    /// <summary>
    /// Prefers the tournament's translated name. If no tournament is found, the leaderboard type
    /// completes a translation key, such as "leaderboards.subtitles.all_time_facebook".
    /// </summary>
    public static string GetLeaderboardOrTournamentName(string leaderboardType, string? tournamentReference) =>
        TournamentStore.Get(tournamentReference)?.Name().Translate()
        ?? TranslationStore.GetTranslation("leaderboards.subtitles." + leaderboardType);

    public void Share(Location location) => ShareToFacebook(buildUrl(), LogResult(location));

    Action<GraphResult> LogResult(Location location) =>
        result =>
        {
            // Failed and cancelled shares are not logged, because Succeeded is false for both.
            if (result.Succeeded)
                BrindlexLogger.SocialShareButtonClick(shareType, location);
        };
}
