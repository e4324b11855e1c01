/*
 * Turns calls into HTTP requests and replies into typed results. Fetching, sending and marking as
 * read go through Send with protobuf bodies, while claims are sent and answered as JSON. A reply
 * that cannot be parsed is handed to the error callback, so callers need not catch parsing errors.
 */
using System.Text;
using System.Text.Json;
using Brindlex.Protocol.Inbox;
using Google.Protobuf;

namespace Brindlex.Inbox;

/// <summary>The inbox service's four requests. Each is tried once, and ends in exactly one of its callbacks.</summary>
public sealed class InboxApiClient(IApiConfig config) : ApiClient(config)
{
    const string MESSAGES_PATH = "/api/messages";
    const string CLAIM_PATH = "/api/messages/claim";
    const string MARK_AS_READ_PATH = "/api/messages/read";
    /// <summary>
    /// Reported by the client itself when a fetched inbox cannot be parsed.
    /// </summary>
    const long UNPROCESSABLE_ENTITY = 422;

    static readonly Dictionary<string, object> jsonHttpHeaders = HeadersFor("application/json");
    static readonly Dictionary<string, object> protobufHttpHeaders = HeadersFor("application/x-protobuf");

    public void GetMessages(
        bool unreadOnly,
        Action<IList<UserMessageResponse>, IList<UserSystemMessageResponse>> successCallback,
        Action<long, string> errorCallback
    )
    {
        // Asking for unread messages only gives "show_read=False", since a bool is formatted with
        // a capital.
        Send(RequestMethod.GET, $"{MESSAGES_PATH}?show_read={!unreadOnly}", null, Parse, errorCallback);

        void Parse(byte[] bytes)
        {
            UserInboxResponse inbox;
            // Only the parsing is inside the try, so an exception from successCallback is not
            // mistaken for a bad reply.
            try
            {
                inbox = UserInboxResponse.Parser.ParseFrom(bytes);
            }
            catch (InvalidProtocolBufferException error)
            {
                errorCallback(UNPROCESSABLE_ENTITY, "Failed to parse byte array: " + error.Message);
                return;
            }
            successCallback(inbox.Messages, inbox.SystemMessages);
        }
    }

    public void SendMessage(SendMessageRequest request, Action successCallback, Action<long, string> errorCallback) =>
        Send(RequestMethod.POST, MESSAGES_PATH, request.ToByteArray(), _ => successCallback(), errorCallback);

    public void MarkAsRead(MarkReadRequest request, Action successCallback, Action<long, string> errorCallback) =>
        Send(RequestMethod.PUT, MARK_AS_READ_PATH, request.ToByteArray(), _ => successCallback(), errorCallback);

    /// <summary>
    /// Both callbacks get the claim back, so one handler can serve many claims and still know which
    /// to settle or send again.
    /// </summary>
    public void SendInventoryAndInboxUpdates(
        InboxClaimRequest claimRequest,
        Action<InboxClaimRequest, InboxClaimResponse> successCallback,
        Action<InboxClaimRequest, long, string> errorCallback
    )
    {
        this.RequestWithStringData(
            RequestMethod.POST,
            CLAIM_PATH,
            Json.Write(claimRequest),
            Parse,
            (status, text) => errorCallback(claimRequest, status, text),
            jsonHttpHeaders
        );

        void Parse(string text)
        {
            InboxClaimResponse verdict;
            try
            {
                // A reply of the JSON text "null" becomes a response with both flags false, and
                // still counts as a success.
                verdict = Json.Read<InboxClaimResponse>(text) ?? new();
            }
            catch (JsonException error)
            {
                // The status is 0 and not 422 as above: ClaimTools drops a claim on 400 to 499,
                // but tries again on 0.
                errorCallback(claimRequest, 0, NoText + error.Message);
                return;
            }
            successCallback(claimRequest, verdict);
        }
    }

    static Dictionary<string, object> HeadersFor(string mediaType) =>
        new() { ["Accept"] = mediaType, ["Content-Type"] = mediaType };

    /// <summary>
    /// Error bodies are read as UTF-8 text whatever the request's type; bytes that are not valid
    /// are replaced, not thrown on.
    /// </summary>
    void Send(
        RequestMethod method,
        string path,
        byte[]? body,
        Action<byte[]> onSuccess,
        Action<long, string> onError
    ) =>
        this.RequestWithBinaryData(
            method,
            path,
            body,
            onSuccess,
            (status, reply) => onError(status, Encoding.UTF8.GetString(reply)),
            protobufHttpHeaders
        );
}
