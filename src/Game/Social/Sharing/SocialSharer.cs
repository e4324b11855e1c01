/*
 * Builds links to the game server's share page and hands them to ClipboardFeed. Each named method
 * fixes a ShareType and passes its values as text, in a set order, to BuildFacebookShareUrl. That
 * method derives the share type in the query and both translation keys from the enum member's
 * name. The class keeps no state, so building a link shares nothing by itself.
 */
using System.Globalization;
using System.Net;

namespace Brindlex.Social;

/// <summary>Makes the link for a proud moment, which leads to a page of the game's server, and shares it.</summary>
public static class SocialSharer
{
    const string TRANSLATION_KEY_PREFIX = "social";

    /// <summary>
    /// The member names act as data: underscored, they become the share_type value and the middle
    /// of the translation keys. Renaming one changes both the link and the texts that are looked
    /// up.
    /// </summary>
    public enum ShareType
    {
        BigScore,
        CollectionEventFinished,
        FriendLeaderboardPositionChanged,
        HighScore,
        LeaderboardWon,
        LevelUp,
        NewStageUnlocked,
        SocialChallengeWon,
        TournamentPosition,
        TournamentPositionChanged,
        TournamentWon,
        WinStreak,
    }

    public static string[] ShareTypes => Enum.GetNames<ShareType>();

    public static string BigScore() => BuildFacebookShareUrl(ShareType.BigScore);

    public static string CollectionEventFinished(string eventName) =>
        BuildFacebookShareUrl(ShareType.CollectionEventFinished, eventName);

    public static string FriendLeaderboardPositionChanged(int rank, string leaderboardName) =>
        BuildFacebookShareUrl(ShareType.FriendLeaderboardPositionChanged, Text(rank), leaderboardName);

    public static string HighScore(int score) => BuildFacebookShareUrl(ShareType.HighScore, Text(score));

    public static string LeaderboardWon(int rank, string leaderboardName) =>
        BuildFacebookShareUrl(ShareType.LeaderboardWon, Text(rank), leaderboardName);

    public static string LevelUp(int level) => BuildFacebookShareUrl(ShareType.LevelUp, Text(level));

    public static string NewStageUnlocked(string stageName) =>
        BuildFacebookShareUrl(ShareType.NewStageUnlocked, stageName);

    public static string SocialChallengeWon(string opponentName, int score) =>
        BuildFacebookShareUrl(ShareType.SocialChallengeWon, opponentName, Text(score));

    public static string TournamentPosition(int rank, string tournamentName) =>
        BuildFacebookShareUrl(ShareType.TournamentPosition, Text(rank), tournamentName);

    public static string TournamentPositionChanged(int rank, string tournamentName) =>
        BuildFacebookShareUrl(ShareType.TournamentPositionChanged, Text(rank), tournamentName);

    public static string TournamentWon(int rank, string tournamentName) =>
        BuildFacebookShareUrl(ShareType.TournamentWon, Text(rank), tournamentName);

    public static string WinStreak(int streak) => BuildFacebookShareUrl(ShareType.WinStreak, Text(streak));

    /// <summary>
    /// The same arguments go to the title and to the description. LevelUp(7) looks up
    /// social.level_up.title and social.level_up.description, each with "7".
    /// </summary>
    public static string BuildFacebookShareUrl(ShareType shareType, params string[] arguments)
    {
        var key = shareType.ToString().Underscore();
        var server = BuildSettings.GetActiveEnvironment()?.Url;
        return $"{server}/share?share_type={key}&title={Escaped("title")}&description={Escaped("description")}";

        // Encoding comes after the translation, so that a space or an ampersand in a player's or
        // tournament's name cannot break up the query.
        string Escaped(string part) =>
            WebUtility.UrlEncode(
                TranslationStore.GetTranslation($"{TRANSLATION_KEY_PREFIX}.{key}.{part}", [.. arguments])
            );
    }

    /// <summary>
    /// The Uri constructor throws on text that it cannot parse. The wrapping lambda lets onResult
    /// be null.
    /// </summary>
    public static void ShareToFacebook(string link, Action<GraphResult>? onResult) =>
        ClipboardFeed.Share(new Uri(link), result => onResult?.Invoke(result));

    public static void ShareToFacebookWithType(ShareType shareType, params string[] arguments) =>
        ShareToFacebook(BuildFacebookShareUrl(shareType, arguments), null);

    /// <summary>
    /// The invariant culture keeps a number's form, such as its minus sign, independent of the
    /// device's language.
    /// </summary>
    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
