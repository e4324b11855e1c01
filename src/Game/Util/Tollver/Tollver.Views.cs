namespace Brindlex.Util;

public static partial class Tollver
{
    public const int TEXTURE_MIN_SIZE = 32;
    public const int TEXTURE_MIN_BYTES = 1024;

    /// <summary>Whether the picture in a file is more than a placeholder.</summary>
    public static bool TextureIsValid(string? file) =>
        File.Exists(file)
        && Pictures.SizeOfFile(file) is (> TEXTURE_MIN_SIZE, > TEXTURE_MIN_SIZE)
        && new FileInfo(file).Length > TEXTURE_MIN_BYTES;

    /// <param name="theme">The bundle of an event, which may bring a ground of its own for the icon.</param>
    public static SubjectReveal GetSubjectIconImageProperties(string subject, string? theme) =>
        new(
            CollectibleStore.Get(subject)?.Icon(),
            theme == null ? null : AssetBundleManager.LoadTemplate(theme, "subject_reveal")
        );

    /// <summary>A kind of board may bring medals of its own; the others share three. None for a rank without one.</summary>
    public static string? LeaderboardRankIcon(int rank, string? leaderboardType)
    {
        var type = leaderboardType is LeaderboardType.CLUB_GOAL_LEADERBOARD or LeaderboardType.LEAGUE_LEADERBOARD
            ? LeaderboardType.DAILY_CUMULATIVE_EARNED
            : leaderboardType;
        if (rank is < 1 or > 3)
            return null;
        var own = $"leaderboards/{type}_rank_{rank}";
        return Pictures.Exists(own) ? own : $"leaderboards/rank_{rank}";
    }

    /// <summary>How many rows fill what a list leaves of its window; 0 or less when it leaves nothing.</summary>
    public static int CalculateNumberOfBackfillEntries(Node parent, Node expandable, float rowHeight) =>
        (int)MathF.Ceiling((parent.Height - expandable.Height) / rowHeight);
}
