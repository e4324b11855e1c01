namespace Brindlex.Social;

/// <summary>The device's game service: its account, achievements and leaderboard. Every callback comes, and in a later frame.</summary>
public interface IGamePlatform
{
    bool Authenticated { get; }
    string UserId { get; }
    string UserName { get; }
    string AvatarUrl { get; }

    void SignIn(Action<bool> onDone);

    /// <summary>Gives the empty text when there is no code.</summary>
    void RequestServerAuthCode(Action<string> onDone);

    /// <summary>Gives the file that the player's picture was saved to, or none.</summary>
    void LoadAvatar(Action<string?> onDone);

    /// <summary>The id under which one of the game's achievements, or its "leaderboard", is registered.</summary>
    string IdOf(string reference);
    void ReportProgress(string achievementId, double percent);
    void ShowAchievements();
    void ReportScore(string leaderboardId, long score, Action<bool>? onDone);
    void ShowLeaderboard(string leaderboardId);

    /// <summary>Gives rank and score among all players of all time.</summary>
    void LoadOwnScore(string leaderboardId, Action<int, long> onDone);
}
