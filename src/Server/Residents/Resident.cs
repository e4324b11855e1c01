namespace Brindlex.Server;

/// <summary>Somebody played by the computer, as written in data/residents.json.</summary>
/// <param name="Portrait">A picture in images/icons, without its ending.</param>
/// <param name="Skill">The share of right answers.</param>
/// <param name="FromHour">When the resident's evening begins, in universal time. It lasts <paramref name="Hours"/>.</param>
/// <param name="League">The tier of the league in which the resident is at home.</param>
sealed record Resident(
    string Name,
    string LastName,
    string Portrait,
    double Skill,
    int MatchesADay,
    int FromHour,
    int Hours,
    string[] Subjects,
    int Level,
    int League,
    string? Title = null,
    string? Frame = null,
    string? Board = null,
    string? Stamp = null
)
{
    /// <summary>People's accounts are numbered from 1 and stay below this.</summary>
    public const long FirstAccount = 900_000_001;

    /// <summary>The game draws its opponents from these ids of the Green Room.</summary>
    public const int FirstSocialId = 1000,
        LastSocialId = 34_999;

    /// <summary>The place in the file. Stored ids come from it, so newcomers are added at the end.</summary>
    public int Number { get; init; }

    public long Account => FirstAccount + Number;

    public string SocialId => $"{FirstSocialId + Number}";
}
