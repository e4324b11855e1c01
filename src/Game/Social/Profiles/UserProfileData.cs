namespace Brindlex.Social;

/// <summary>What a profile screen shows of one player.</summary>
public sealed record UserProfileData
{
    public bool IsLocalPlayer { get; init; }
    public int? UserID { get; init; }
    public string? FacebookID { get; init; }
    public string? Name { get; init; }
    public int Level { get; init; }
    public PlayerDecoration? Decorations { get; init; }

    public int NumberOfGamesCompleted { get; init; }
    public int LongestWinStreak { get; init; }
    public int PointsBestScore { get; init; }
    public long SoftCurrencyBestScore { get; init; }

    /// <summary>Friend challenges won.</summary>
    public required IDataFetcher<int> NumberOfCrownsFetcher { get; init; }
    public required IDataFetcher<long> LifeTimeZdEarnedFetcher { get; init; }

    /// <summary>For each subject, the share of its clues that were answered correctly.</summary>
    public Dictionary<Collectible, float> CorrectRate { get; init; } = [];

    public string? ClubName { get; init; }
    public int ClubId { get; init; }
    public string? ClubIcon { get; init; }
    public ClubMemberRole? ClubRole { get; init; }
    public bool IsInClub => ClubName != null;
}
