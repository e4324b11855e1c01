/*
 * Gathers what a player's card shows: avatar, board, name and score. The factories that take a
 * User end in Local, which reads the name from the user and the best score from the stats; the
 * completely custom ones end in GetCompletelyCustom, where the caller supplies the values. Both
 * routes choose between points and soft currency in the lobby through ShowsPoints, so the same
 * level gives the same choice.
 */
namespace Brindlex.Ui;

/// <summary>An avatar above a board that bears the player's name and a score.</summary>
public readonly record struct AvatarWithScoreboardData(
    AvatarData AvatarInfo,
    AvatarWithScoreboardData.BoardInfo BoardData,
    string? PlayerName,
    GameWager Score
)
{
    /// <summary>
    /// The flag selects the player's own plate when the board reference has no look, and lets a
    /// guest's own name be replaced on the card.
    /// </summary>
    public readonly record struct BoardInfo(bool IsLocalUser, string? BoardReference);

    public static AvatarWithScoreboardData GetForLocalUser(User user) =>
        Local(user, AvatarData.GetForLocalUser(user), PlayerDecorationHelper.GetActiveBoard());

    /// <summary>
    /// The item goes to AvatarData whatever its kind, while the board reference changes only for a
    /// board.
    /// </summary>
    public static AvatarWithScoreboardData GetForLocalUserUpdatingOneAesthetic(User user, Item aesthetic) =>
        Local(
            user,
            AvatarData.GetForLocalUserUpdatingOneAesthetic(user, aesthetic),
            aesthetic.IsBoard ? aesthetic.Reference : PlayerDecorationHelper.GetActiveBoard()
        );

    public static AvatarWithScoreboardData GetForCustomItems(
        User user,
        string? boardReference,
        string? titleReference,
        string? frameReference
    ) => Local(user, AvatarData.GetForCustomItems(user, titleReference, frameReference), boardReference);

    /// <summary>In points or in soft currency, whichever the lobby shows at the player's level.</summary>
    public static GameWager GetBestScoreForLocalUser(User user) =>
        ShowsPoints(user.Level)
            ? new GameWager(GameWager.WagerCurrency.Score, UserStatsHelper.PointsBestScore)
            : new GameWager(GameWager.WagerCurrency.SoftCurrency, UserStatsHelper.SoftCurrencyBestScore);

    /// <summary>
    /// Where the level shows soft currency, a best below 1 counts as none and the lobby's
    /// transformer derives a wager from the points instead. With 5000 points, a soft currency best
    /// of 0 gives GetForTotalScore(5000), while one of 300 is shown as 300.
    /// </summary>
    public static GameWager GetBestScoreForNonLocalUser(
        int userLevel,
        int pointsBestScore,
        long softCurrencyBestScore
    ) =>
        ShowsPoints(userLevel) ? new GameWager(GameWager.WagerCurrency.Score, pointsBestScore)
        : softCurrencyBestScore < 1
            ? GameWagerTransformerFactory.GetForLobby(userLevel).GetForTotalScore(pointsBestScore)
        : new GameWager(GameWager.WagerCurrency.SoftCurrency, softCurrencyBestScore);

    /// <summary>
    /// The score is settled here from the level and both bests; the player's sprite is passed on as
    /// null.
    /// </summary>
    public static AvatarWithScoreboardData GetCompletelyCustomForLobby(
        string? userName,
        int userLevel,
        PlayerIdentifier playerIdentifier,
        bool isLocalPlayer,
        int pointsBestScore,
        long softCurrencyBestScore,
        string? boardReference,
        string? titleReference,
        string? frameReference,
        string? leagueSprite
    ) =>
        GetCompletelyCustom(
            userName,
            playerIdentifier,
            isLocalPlayer,
            GetBestScoreForNonLocalUser(userLevel, pointsBestScore, softCurrencyBestScore),
            boardReference,
            titleReference,
            frameReference,
            null,
            leagueSprite
        );

    public static AvatarWithScoreboardData GetCompletelyCustom(
        string? userName,
        PlayerIdentifier playerIdentifier,
        bool isLocalPlayer,
        GameWager score,
        string? boardReference,
        string? titleReference,
        string? frameReference,
        string? playerSprite,
        string? leagueSprite
    ) =>
        new(
            AvatarData.GetCompletelyCustom(
                playerIdentifier,
                isLocalPlayer,
                titleReference,
                frameReference,
                leagueSprite,
                playerSprite
            ),
            new BoardInfo(isLocalPlayer, boardReference),
            userName,
            score
        );

    static AvatarWithScoreboardData Local(User user, AvatarData avatar, string? board) =>
        new(avatar, new BoardInfo(true, board), user.Name, GetBestScoreForLocalUser(user));

    /// <summary>
    /// Asks the lobby's transformer about a total of 0 and reads only the currency of the answer,
    /// so the rule for levels stays in the factory.
    /// </summary>
    static bool ShowsPoints(int level) =>
        GameWagerTransformerFactory.GetForLobby(level).GetForTotalScore(0).Currency == GameWager.WagerCurrency.Score;
}
