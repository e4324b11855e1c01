/*
 * Posts a device's token and topics to the push service and reduces the outcome to a single bool.
 */
namespace Brindlex.Services;

sealed class PushApiClient(IPushConfig config) : ApiClient(config)
{
    const string API_TOKENS_PATH = "/api/tokens";

    public sealed record SubscribeToTopicsRequest(
        string Platform,
        string Token,
        bool CreateUserTopic,
        List<string> Topics
    );

    /// <summary>
    /// Both handlers drop their arguments, so the caller learns whether it worked but not why it
    /// failed.
    /// </summary>
    public void SubscribeToTopics(SubscribeToTopicsRequest request, Action<bool> callback) =>
        Request(
            RequestMethod.POST,
            API_TOKENS_PATH,
            new
            {
                platform = request.Platform,
                token = request.Token,
                createUserTopic = request.CreateUserTopic,
                topics = request.Topics,
            },
            (_, _) => callback(true),
            (_, _, _) => callback(false)
        );
}
