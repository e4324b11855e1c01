/*
 * Supplies names and avatars for opponents through callbacks. GetRandomProfileData asks Facebook
 * for each profile and falls back first to StudioAudience, then to a generated guest with the
 * default avatar. GetSpecificProfileData looks up one known id and completes a partial answer
 * through FillInMissingInformation. Both use the app token when there is no Facebook access token.
 */
using System.Globalization;

namespace Brindlex.MatchScene;

/// <summary>Names and faces for computer opponents. Every request ends in exactly one call for each profile asked for.</summary>
public static class OpponentProfilesManager
{
    public const string DefaultPlayerAvatar = User.DefaultAvatar;

    public static int RandomIdDigits => SettingStore.GetInt("guest_user_digit_count");

    /// <summary>
    /// Those that the social network cannot supply, or gives a face that is seated already, come from
    /// <see cref="StudioAudience"/>.
    /// </summary>
    public static void GetRandomProfileData(int count, Action<OpponentData> callback)
    {
        // Shared by all requests of this call and seeded with the player's own avatar, so a found
        // profile with that picture is replaced too.
        HashSet<string> faces = [Vesker.User.Avatar];
        for (var i = 0; i < count; i++)
            new FacebookProfileRetriever().FetchRandomFacebookProfile(
                found =>
                {
                    // Add returns false for a face already present, so checking a face and
                    // reserving it are one step.
                    if (faces.Add(found.Avatar!))
                        callback(found);
                    else
                        SeatVolunteer();
                },
                _ => SeatVolunteer(),
                UseAppToken
            );

        void SeatVolunteer()
        {
            // Volunteer adds the chosen portrait to faces itself, so it must not be added again
            // here.
            if (StudioAudience.Volunteer(faces) is { } volunteer)
                callback(volunteer);
            else
                GetGenericProfileData(callback);
        }
    }

    public static void GetSpecificProfileData(
        string socialId,
        Action<OpponentData> callback,
        string? clubName = null,
        string? clubIcon = null
    ) =>
        new FacebookProfileRetriever().FetchFacebookProfile(
            socialId,
            callback,
            part =>
                FillInMissingInformation(
                    socialId,
                    part.PlayerName,
                    part.Avatar,
                    part.Decoration,
                    callback,
                    clubName,
                    clubIcon
                ),
            UseAppToken
        );

    public static void GetGenericProfileData(Action<OpponentData> callback) =>
        callback(new OpponentData(GenerateRandomGuestUser(null), DefaultPlayerAvatar, null));

    public static string GenerateRandomGuestUser(string? id)
    {
        // With 4 digits this is 10 to the power of 3, or 1000, so the drawn number has four digits
        // and no leading zero.
        var least = (int)Math.Pow(10, RandomIdDigits - 1);
        id ??= Tollver.Rand.Next(least, least * 10 - 1).ToString(CultureInfo.InvariantCulture);
        return TranslationStore.GetTranslation("matchmaking_guest_opponent", id);
    }

    public static void FillInMissingInformation(
        string? socialId,
        string? name,
        string? avatar,
        PlayerDecoration? decorations,
        Action<OpponentData> callback,
        string? clubName,
        string? clubIcon
    )
    {
        // With 4 digits, the id 123456789 gives guest 6789. An id of four characters or fewer
        // passes null, and a random number is drawn instead.
        if (string.IsNullOrEmpty(name))
            name = GenerateRandomGuestUser(socialId?.Length > RandomIdDigits ? socialId[^RandomIdDigits..] : null);
        callback(
            new OpponentData(
                name,
                avatar ?? DefaultPlayerAvatar,
                decorations ?? new PlayerDecoration(),
                clubName,
                clubIcon
            )
        );
    }

    static bool UseAppToken => Providers.Facebook.CurrentAccessToken == null;
}
