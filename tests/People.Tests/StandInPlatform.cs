/*
 * Replaces Providers.GamePlatform from construction until Dispose, so the game finds a signed-in
 * user. The game obtains a code here and the server checks it through Vouch, so both ends must
 * agree on the same constant. Scores are passed on to the platform that was there before.
 */
namespace Brindlex.People.Tests;

/// <summary>A device's game service that somebody is signed in to, for as long as it lasts.</summary>
sealed class StandInPlatform : IGamePlatform, IDisposable
{
    const string Code = "code of 77";

    /// <summary>
    /// Field initializers run before the constructor body, so this holds the former platform and
    /// not the new one.
    /// </summary>
    readonly IGamePlatform absent = Providers.GamePlatform;
    readonly string photograph = DataFolder.File("photograph.png");

    public StandInPlatform(PlayedGame game)
    {
        game.Host.Screenshot(photograph);
        Providers.GamePlatform = this;
    }

    public bool Authenticated => true;
    public string UserId => "77";
    public string UserName => "Otis";
    public string AvatarUrl => photograph;

    /// <summary>
    /// Static, so it can be given to the server's options before an instance exists. Only the proof
    /// is compared; a different one yields null.
    /// </summary>
    public static string? Vouch(string credentialType, string proof) => proof == Code ? "77" : null;

    /// <summary>
    /// The callback goes through World.Post instead of being called directly here, as the other
    /// answers below do.
    /// </summary>
    public void SignIn(Action<bool> onDone) => World.Post(() => onDone(true));

    public void RequestServerAuthCode(Action<string> onDone) => World.Post(() => onDone(Code));

    public void LoadAvatar(Action<string?> onDone) => World.Post(() => onDone(photograph));

    public string IdOf(string reference) => reference;

    public void ReportProgress(string achievementId, double percent) { }

    public void ShowAchievements() { }

    public void ReportScore(string leaderboardId, long score, Action<bool>? onDone) =>
        absent.ReportScore(leaderboardId, score, onDone);

    public void ShowLeaderboard(string leaderboardId) { }

    public void LoadOwnScore(string leaderboardId, Action<int, long> onDone) =>
        absent.LoadOwnScore(leaderboardId, onDone);

    public void Dispose() => Providers.GamePlatform = absent;
}
