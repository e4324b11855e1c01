/*
 * Builds the UserProfileData that a profile card shows, from one of two sources. For the local
 * player it reads the User object, the stats helpers and the club state; for another player it
 * converts a payload whose numbers come mostly as text. Both paths use RateOfEachSubject, so the
 * card gets an entry for each subject in the store, answered or not.
 */
namespace Brindlex.Social;

public static class UserProfileFactory
{
    /// <summary>
    /// Crowns and lifetime winnings are left to fetchers, so they may come after the card is shown.
    /// Without club details the name is null, which makes IsInClub false, and the id is -1.
    /// </summary>
    public static UserProfileData Get(User user, string? facebookID) =>
        new()
        {
            IsLocalPlayer = true,
            UserID = user.Id,
            FacebookID = facebookID,
            Name = user.Name,
            Level = user.Level,
            Decorations = PlayerDecorationHelper.GetActiveDecorations(),
            NumberOfGamesCompleted = user.NumberOfGamesCompleted,
            LongestWinStreak = user.LongestWinStreak,
            PointsBestScore = UserStatsHelper.PointsBestScore,
            SoftCurrencyBestScore = UserStatsHelper.SoftCurrencyBestScore,
            NumberOfCrownsFetcher = new PlayerNumberOfCrownsFetcher(facebookID),
            LifeTimeZdEarnedFetcher = new PlayerLifetimeZDFetcher(),
            CorrectRate = RateOfEachSubject(SubjectStatsHelper.GetCorrectRateForSubject),
            ClubName = PlayerClub.Details?.Name,
            ClubId = PlayerClub.Details?.Id ?? -1,
            ClubIcon = PlayerClub.Details?.Icon,
            ClubRole = ClubManager.LastKnownClubRole,
        };

    /// <summary>
    /// IsLocalPlayer keeps its default of false. Crowns and winnings are already in the payload and
    /// are only wrapped in fetchers, so the card can treat both sources alike.
    /// </summary>
    public static UserProfileData Get(PlayerProfilePayload profile) =>
        new()
        {
            UserID = profile.UserId,
            FacebookID = profile.FacebookID,
            Name = profile.Name,
            Level = Parse(profile.Level, otherwise: 1),
            Decorations = profile.EquippedDecorations,
            NumberOfGamesCompleted = Parse<int>(profile.NumGamesCompleted),
            LongestWinStreak = Parse<int>(profile.LongestWinStreak),
            PointsBestScore = Parse<int>(profile.BestScore),
            SoftCurrencyBestScore = Parse<long>(profile.SoftCurrencyBestScore),
            NumberOfCrownsFetcher = new InstantReturningDataFetcher<int>(profile.NumChallengesWon),
            LifeTimeZdEarnedFetcher = new InstantReturningDataFetcher<long>(profile.AllTimeLeaderboardScore),
            CorrectRate = RateOfEachSubject(subject => CorrectRate(profile.SubjectStats, subject)),
            ClubName = profile.ClubName,
            ClubId = profile.ClubId,
            ClubIcon = profile.ClubIcon,
            ClubRole = profile.ClubRole == null ? null : Role(profile.ClubRole),
        };

    static Dictionary<Collectible, float> RateOfEachSubject(Func<string, float> rate) =>
        CollectibleStore.All().ToDictionary(subject => subject, subject => rate(subject.Reference));

    /// <summary>
    /// With "40" answered and "30" correct the rate is 0.75. Missing stats, a missing key or
    /// unreadable text count as 0.
    /// </summary>
    static float CorrectRate(Dictionary<string, string>? stats, string subject)
    {
        var answered = Parse<float>(
            stats?.GetValueOrDefault(SubjectStatsHelper.GetSubjectQuestionsAnsweredKey(subject))
        );
        var correct = Parse<float>(
            stats?.GetValueOrDefault(SubjectStatsHelper.GetSubjectQuestionsAnsweredCorrectlyKey(subject))
        );
        // Without this test an unplayed subject would give 0 / 0, which is NaN for floats.
        return answered == 0 ? 0 : correct / answered;
    }

    static ClubMemberRole Role(string text) =>
        Enum.GetValues<ClubMemberRole>()
            .Find(role => role.ToString().Equals(text.Camelize(), StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// Null, malformed or out-of-range text gives the fallback instead of an exception. The
    /// invariant culture keeps "0.5" readable whatever the device's language.
    /// </summary>
    static T Parse<T>(string? text, T otherwise = default)
        where T : struct, IParsable<T> =>
        T.TryParse(text, System.Globalization.CultureInfo.InvariantCulture, out var number) ? number : otherwise;
}
