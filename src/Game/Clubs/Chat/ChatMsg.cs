/*
 * Models a chat line in both directions. The shorter constructor makes one to send, with text,
 * type and author data but no id or time; the longer one reads what the channel delivered and
 * replaces missing or unreadable parts with fallbacks. IsDuplicateOf lets the manager and the view
 * recognise a message that arrives twice.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brindlex.Clubs;

/// <summary>
/// The member names themselves are sent as text and parsed on arrival, so renaming one changes what
/// is exchanged.
/// </summary>
public enum ChatMessageType
{
    User,
    Admin,
    Info,
}

/// <summary>One line of the club's chat.</summary>
public sealed class ChatMsg
{
    /// <summary>Travels with each message, as JSON.</summary>
    public sealed record Data(
        [property: JsonPropertyName("name")] string? Name,
        [property: JsonPropertyName("facebookId")] string? FacebookId
    );

    const string UnknownName = "???";

    readonly long epochTime;

    /// <summary>One to send. It is shown when the channel delivers it back.</summary>
    public ChatMsg(User user, ChatMessageType type, string msg)
    {
        Message = msg;
        Type = type;
        UserData = new(user.Name, string.IsNullOrEmpty(user.FacebookId) ? null : user.FacebookId);
    }

    /// <param name="timestamp">Milliseconds since 1970.</param>
    public ChatMsg(
        string? timestamp,
        ChatMessageType type,
        string? userDataJson,
        string? userId,
        string? msg,
        bool fromLocalPlayer
    )
    {
        // An unreadable time becomes 0, for which Timestamp gives null.
        epochTime = long.TryParse(timestamp, CultureInfo.InvariantCulture, out var milliseconds) ? milliseconds : 0;
        UserId = userId;
        Type = type;
        Message = msg ?? "";
        FromLocalPlayer = fromLocalPlayer;
        UserData = Read(userDataJson);
        UserName = UserData?.Name ?? UnknownName;
        FacebookId = UserData is { FacebookId.Length: > 0 } ? UserData.FacebookId : null;
    }

    public string UserName { get; } = "";
    public string? UserId { get; }
    public string? FacebookId { get; }
    public string Message { get; }
    public bool FromLocalPlayer { get; }
    public Data? UserData { get; }
    public ChatMessageType Type { get; }

    /// <summary>
    /// The upper bound keeps AddSeconds from throwing on a time beyond what DateTime can hold.
    /// Whole division drops the milliseconds, so 1999 becomes one second after the epoch, in UTC.
    /// </summary>
    public DateTime? Timestamp =>
        epochTime > 0 && epochTime <= DateTimeOffset.MaxValue.ToUnixTimeMilliseconds()
            ? DateTime.UnixEpoch.AddSeconds(epochTime / 1000)
            : null;

    /// <summary>
    /// Compares the full milliseconds, not the shortened Timestamp, so equal texts sent within one
    /// second remain distinct.
    /// </summary>
    public bool IsDuplicateOf(ChatMsg other) =>
        Message == other.Message && epochTime == other.epochTime && UserId == other.UserId;

    /// <summary>
    /// Malformed JSON costs the message its author data, not its delivery: the name falls back to
    /// the question marks.
    /// </summary>
    static Data? Read(string? json)
    {
        try
        {
            return json == null ? null : Json.Read<Data>(json);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
