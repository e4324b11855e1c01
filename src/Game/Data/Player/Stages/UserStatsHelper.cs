/*
 * Reads and writes a few of the player's records through the user data. The two update methods for
 * best scores store a score only when it beats the old one, and the getters fall back to a default
 * when nothing is stored.
 */
namespace Brindlex.Data;

/// <summary>The player's best scores, and where and when the last match was played.</summary>
public static class UserStatsHelper
{
    public const string LAST_GAME_PLAYED_DATE_KEY = "last_game_played_date";
    public const string LAST_PLAYED_STAGE = "last_played_stage";

    static readonly IntUserData PointsBestScoreData = new("best_score", 0);
    static readonly LongUserData SoftCurrencyBestScoreData = new("soft_currency_best_score", 0);
    static readonly DateTimeUserData LastGamePlayed = new(LAST_GAME_PLAYED_DATE_KEY, null);

    public static int PointsBestScore => PointsBestScoreData.Get();
    public static long SoftCurrencyBestScore => SoftCurrencyBestScoreData.Get();

    /// <summary>
    /// Without a stored reference the player is taken to be on the first ordinary stage.
    /// </summary>
    public static Stage? LastPlayedStage =>
        UserDataStore.Exists(LAST_PLAYED_STAGE)
            ? StageStore.Get(UserDataStore.GetString(LAST_PLAYED_STAGE))
            : StageStore.FirstNonSpecialStage();

    /// <summary>Tells whether it is a new best.</summary>
    public static bool UpdatePointsBestScore(int gameScore)
    {
        // Equalling the best is not a new best.
        if (gameScore <= PointsBestScore)
            return false;
        PointsBestScoreData.Set(gameScore);
        return true;
    }

    public static bool UpdateSoftCurrencyBestScore(long gameScore)
    {
        if (gameScore <= SoftCurrencyBestScore)
            return false;
        SoftCurrencyBestScoreData.Set(gameScore);
        return true;
    }

    public static void SetLastPlayedStage(string stageReference) =>
        UserDataStore.Set(LAST_PLAYED_STAGE, stageReference);

    public static void SetLastGamePlayedDate(DateTime date) => LastGamePlayed.Set(date);

    /// <summary>
    /// No stored date reads as the epoch.
    /// </summary>
    public static DateTime GetLastGamePlayedDate() => LastGamePlayed.Get() ?? Tollver.Epoch;

    /// <summary>
    /// Without server time the epoch is stored, the same value that GetLastGamePlayedDate gives
    /// when there is no date.
    /// </summary>
    public static void UpdateLastGamePlayedDate() =>
        SetLastGamePlayedDate(Vesker.HasServerTime ? SystemTime.Now : Tollver.Epoch);
}
