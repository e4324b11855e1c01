namespace Brindlex.Social;

// What the game asks the social network about other people.
public static partial class AuthenticatedUserSocialDataManager
{
    /// <summary>Answers none unless there is a usable picture.</summary>
    public static void FetchFbProfilePicture(string? id, Action<GraphResult?> callback, bool useAppToken)
    {
        var size = $"{SettingStore.GetInt("facebook_profile_picture_size_px")}";
        Ask(
            id,
            "/picture",
            new()
            {
                ["type"] = "square",
                ["width"] = size,
                ["height"] = size,
            },
            useAppToken,
            result => callback(IsUsable(result?.Picture) ? result : null)
        );
    }

    /// <summary>Calls nobody when there is no picture.</summary>
    public static void FetchFbProfilePictureUsingBestAuthToken(string? facebookId, Action<string> fetchedPicture) =>
        FetchFbProfilePicture(
            facebookId,
            result =>
            {
                if (result?.Picture is { } picture)
                    fetchedPicture(picture);
            },
            useAppToken: !AuthenticationStore.LoggedInWithFacebook
        );

    public static void FetchFbUserName(string? id, Action<GraphResult?> callback, bool useAppToken) =>
        Ask(id, "", new() { ["fields"] = "name,first_name,last_name" }, useAppToken, callback);

    /// <summary>Gives the first and the last name.</summary>
    public static void FetchFbUserNameUsingBestAuthToken(string? facebookId, Action<string, string> fetchedName) =>
        FetchFbUserName(
            facebookId,
            result =>
            {
                if (result == null)
                    fetchedName(TranslationStore.GetTranslation("matchmaking_generic_opponent"), "");
                else
                    fetchedName(result.Field("first_name") ?? "", result.Field("last_name") ?? "");
            },
            useAppToken: !AuthenticationStore.LoggedInWithFacebook
        );

    /// <summary>Gives the name as lists show it, unless whoever shows it is gone by then.</summary>
    public static void FetchFbShortName(Node shownOn, string? facebookId, Action<string> show) =>
        FetchFbUserNameUsingBestAuthToken(
            facebookId,
            (first, last) =>
            {
                if (shownOn.Exists())
                    show(TextFormatter.FirstNameLastInitial(first, last));
            }
        );

    /// <summary>The caller hears either the result or the time-out.</summary>
    public static void FetchFbFriendsData(Action<GraphResult> callback, Action? onTimeout)
    {
        var timeouts = TimeoutHelper.Instance;
        var reference = timeouts.RegisterTimeout(TimeoutHelper.TIMEOUT_FETCH_FB_FRIENDS, () => onTimeout?.Invoke());
        Providers.Facebook.Get(
            "me/friends",
            new() { ["fields"] = "id", ["limit"] = $"{SettingStore.GetInt("facebook_max_friend_fetch")}" },
            result =>
            {
                if (!timeouts.TimeoutPending(reference))
                    return;
                timeouts.UnregisterTimeout(reference);
                callback(result);
            }
        );
    }

    public static void FetchFbFriendsCount(Action<int> success, Action<string> failure, Action? timeout = null) =>
        FetchFbFriendsIds(ids => success(ids.Count), failure, timeout);

    public static void FetchFbFriendsIds(
        Action<List<string>> success,
        Action<string> failure,
        Action? timeout = null
    ) =>
        FetchFbFriendsData(
            result =>
            {
                if (result.Error is { Length: > 0 } error)
                    failure(error);
                else if (!Json.Parse(result.RawResult).TryGetProperty("data", out var friends))
                    success([]);
                else
                    success([.. friends.EnumerateArray().Select(friend => friend.SafeGetString("id", ""))]);
            },
            timeout
        );

    public static void SendFbGameRequestInvitation(string userName) =>
        Providers.Facebook.AppRequest(
            TranslationStore.GetTranslation("fb_game_request_invite.title"),
            TranslationStore.GetTranslation("fb_game_request_invite.message", userName),
            ["app_non_users"],
            result => BrindlexLogger.LogInviteResult("facebook_invite", result.Succeeded ? "true" : "false")
        );

    static void Ask(
        string? id,
        string edge,
        Dictionary<string, string> parameters,
        bool useAppToken,
        Action<GraphResult?> callback
    )
    {
        if (string.IsNullOrEmpty(id))
        {
            callback(null);
            return;
        }
        if (useAppToken)
            parameters["access_token"] = SettingStore.GetString("facebook_app_token");
        Providers.Facebook.Get(id + edge, parameters, result => callback(result.Succeeded ? result : null));
    }
}
