/*
 * Shapes the JSON that Chat and ChatApiClient exchange with the chat service, with the property
 * names fixed by attributes. What is received is nullable throughout, since a reply may lack a
 * field, and the readers check for that.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Clubs;

// What the chat service is sent, and what it answers.
public sealed partial class Chat
{
    /// <summary>
    /// Data is left out of the JSON when it is null, instead of being sent as a null.
    /// </summary>
    public sealed record Message(
        [property: JsonPropertyName("channel_name")] string ChannelName,
        [property: JsonPropertyName("type")] string Type,
        [property: JsonPropertyName("text")] string Text,
        [property: JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
        [property: JsonPropertyName("data")]
            string? Data = null
    );

    /// <summary>
    /// Serves both the history and the live messages. CreatedAt stays text, and Chat sorts by it as
    /// text.
    /// </summary>
    public sealed record ReceivedMessage(
        [property: JsonPropertyName("id")] string? Id,
        [property: JsonPropertyName("type")] string? Type,
        [property: JsonPropertyName("user_id")] string? UserId,
        [property: JsonPropertyName("text")] string? Text,
        [property: JsonPropertyName("data")] string? Data,
        [property: JsonPropertyName("user")] Dictionary<string, string>? User,
        [property: JsonPropertyName("created_at")] string? CreatedAt
    );

    internal sealed record GetMessagesRequest(
        [property: JsonPropertyName("channel_name")] string ChannelName,
        [property: JsonPropertyName("message_limit")] int MessageLimit
    );

    internal sealed record UserIdRequest([property: JsonPropertyName("user_id")] string UserId);

    internal sealed record IgnoredUsersResponse([property: JsonPropertyName("user_ids")] List<string>? UserIds);

    /// <summary>
    /// Without Messages the history counts as empty. Without ConnectionDetails, Chat reports Error
    /// but still hands out the history that came along.
    /// </summary>
    internal sealed record MessagesResponse(
        [property: JsonPropertyName("messages")] List<ReceivedMessage>? Messages,
        [property: JsonPropertyName("connection_details")] ChannelConnectionDetails? ConnectionDetails
    );

    /// <summary>Where to listen. Our own server puts a short-lived pass in the place of the pool's id.</summary>
    internal sealed record ChannelConnectionDetails(
        [property: JsonPropertyName("aws_cognito_identity_pool_id")] string? AwsCognitoIdentityPoolId,
        [property: JsonPropertyName("aws_iot_endpoint")] string? AwsIotEndpoint,
        [property: JsonPropertyName("aws_iot_topic_name")] string? AwsIotTopicName
    );
}
