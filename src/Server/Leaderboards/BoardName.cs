namespace Brindlex.Server;

/// <summary>How the game names a board, in a load and in a score alike.</summary>
sealed record BoardName(
    string LeaderboardType,
    string? StageReference = null,
    string? TournamentReference = null,
    string? TournamentBucketReference = null,
    int? TournamentBucketNumber = null,
    string? Reference = null,
    bool Active = true,
    List<string>? FacebookIds = null
)
{
    /// <summary>The game files a board under exactly what it asked for.</summary>
    public object Describe(BoardPage page) =>
        new
        {
            id = page.Id,
            leaderboard_type = LeaderboardType,
            stage_reference = StageReference,
            tournament_reference = TournamentReference,
            reference = Reference,
            start_date = page.Start,
            end_date = page.End,
            active = Active,
        };
}
