namespace Brindlex.App;

/// <summary>The one leaderboard on the device's game platform. Unless the account there is the player's, nothing happens or answers.</summary>
public static class NativeLeaderboardManager
{
    static IGamePlatform? Platform =>
        AuthenticationStore.ValidateLocalGamePlatformMatchesAuth() ? Providers.GamePlatform : null;

    public static string GetNativeLeaderboardID() => Providers.GamePlatform.IdOf("leaderboard");

    public static void ReportScore(long score, Action<bool>? callback = null) =>
        Platform?.ReportScore(GetNativeLeaderboardID(), score, callback);

    public static void ShowLeaderboardUI() => Platform?.ShowLeaderboard(GetNativeLeaderboardID());

    public static void GetRankAndScoreOfLocalUser(Action<int, long> callback) =>
        Platform?.LoadOwnScore(GetNativeLeaderboardID(), callback);
}
