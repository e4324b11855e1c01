/*
 * Acts as a game service that nobody is signed in to: commands do nothing, and requests get false,
 * null, empty or zero answers. These go through World.Post to keep the interface's promise of a
 * callback in a later frame.
 */
namespace Brindlex.Social;

public sealed class NoGamePlatform : IGamePlatform
{
    public bool Authenticated => false;
    public string UserId => "";
    public string UserName => "";
    public string AvatarUrl => "";

    public void SignIn(Action<bool> onDone) => World.Post(() => onDone(false));

    public void RequestServerAuthCode(Action<string> onDone) => World.Post(() => onDone(""));

    public void LoadAvatar(Action<string?> onDone) => World.Post(() => onDone(null));

    public string IdOf(string reference) => reference;

    public void ReportProgress(string achievementId, double percent) { }

    public void ShowAchievements() { }

    /// <summary>
    /// The callback may be null here, unlike in the other requests.
    /// </summary>
    public void ReportScore(string leaderboardId, long score, Action<bool>? onDone) =>
        World.Post(() => onDone?.Invoke(false));

    public void ShowLeaderboard(string leaderboardId) { }

    public void LoadOwnScore(string leaderboardId, Action<int, long> onDone) => World.Post(() => onDone(0, 0));
}
