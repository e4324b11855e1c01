/*
 * Wraps the chat service's HTTP requests in typed calls whose outcome arrives by callback. The
 * public requests go through the private Get or Post, which hand over to the base class's Request.
 * Get parses the body and turns an unreadable one into a failure, while Post ignores the body of a
 * success. Read also serves Chat and AWSIoTCore, so live messages and replies are parsed by the
 * same rule.
 */
using System.Text.Json;

namespace Brindlex.Clubs;

/// <summary>The chat service's requests. A failure gives the status and a message.</summary>
sealed class ChatApiClient(IApiConfig config, List<string> userFields) : ApiClient(config)
{
    const string API_MESSAGES_PATH = "/api/messages";
    const string API_IGNORE_USERS_PATH = "/api/ignored_users";
    const string API_IGNORE_USERS_IGNORE_PATH = "/api/ignored_users/ignore";
    const string API_IGNORE_USERS_UNIGNORE_PATH = "/api/ignored_users/unignore";
    const string HEADER_USER_FIELDS = "Vorn-User-Fields";

    /// <summary>
    /// Built once with the client: the fields "name" and "level" give the value "name,level", and
    /// an empty list gives no header at all. Only the requests on the messages path send it.
    /// </summary>
    readonly Dictionary<string, object> headers =
        userFields.Count == 0 ? [] : new() { [HEADER_USER_FIELDS] = string.Join(',', userFields) };

    public void GetMessages(
        string channelName,
        int maxMessagesToRetrieve,
        Action<Chat.MessagesResponse> success,
        Action<long, string> error
    ) =>
        Get(
            API_MESSAGES_PATH,
            new Chat.GetMessagesRequest(channelName, maxMessagesToRetrieve),
            success,
            error,
            headers
        );

    /// <summary>
    /// A reply without user_ids counts as an empty list, so the callback never gets null.
    /// </summary>
    public void GetIgnoredUsers(Action<List<string>> success, Action<long, string> error) =>
        Get<Chat.IgnoredUsersResponse>(API_IGNORE_USERS_PATH, null, reply => success(reply.UserIds ?? []), error);

    public void PostMessage(Chat.Message message, Action? success, Action<long, string>? error) =>
        Post(API_MESSAGES_PATH, message, success, error, headers);

    public void IgnoreUser(string userId, Action success, Action<long, string>? error) =>
        Post(API_IGNORE_USERS_IGNORE_PATH, new Chat.UserIdRequest(userId), success, error);

    public void UnignoreUser(string userId, Action success, Action<long, string>? error) =>
        Post(API_IGNORE_USERS_UNIGNORE_PATH, new Chat.UserIdRequest(userId), success, error);

    /// <summary>Null for a text that is not the record's JSON.</summary>
    public static T? Read<T>(string json)
        where T : class
    {
        try
        {
            // Only a JsonException becomes null; any other exception goes on to the caller.
            return Json.Read<T>(json);
        }
        catch (JsonException problem)
        {
            Log.Warning($"The chat dropped an unreadable {typeof(T).Name}: {problem.Message}");
            return null;
        }
    }

    void Get<T>(
        string path,
        object? query,
        Action<T> success,
        Action<long, string> error,
        Dictionary<string, object>? ownHeaders = null
    )
        where T : class =>
        Request(
            RequestMethod.GET,
            path,
            query,
            (_, body) =>
            {
                // An unreadable body fails with code 0, which is no HTTP status, so it can be told
                // from a refusal by the server.
                if (Read<T>(body) is { } reply)
                    success(reply);
                else
                    error(0, "The reply cannot be read.");
            },
            (_, status, body) => error(status, body),
            ownHeaders
        );

    /// <summary>
    /// Either callback may be null, and that outcome is then dropped.
    /// </summary>
    void Post(
        string path,
        object body,
        Action? success,
        Action<long, string>? error,
        Dictionary<string, object>? ownHeaders = null
    ) =>
        Request(
            RequestMethod.POST,
            path,
            body,
            (_, _) => success?.Invoke(),
            (_, status, text) => error?.Invoke(status, text),
            ownHeaders
        );
}
