/*
 * Joins the sender, the receiver and the recorded match in one JSON object, with the decorations
 * each player wore.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

public sealed class Challenge
{
    [JsonPropertyName("sender_fb_id")]
    public string SenderFbId { get; set; } = "";

    /// <summary>
    /// Null is allowed here and for the receiver, so readers must check before using it.
    /// </summary>
    [JsonPropertyName("sender_equipped_decorations")]
    public PlayerDecoration? SenderEquippedDecorations { get; set; }

    [JsonPropertyName("receiver_fb_id")]
    public string ReceiverFbId { get; set; } = "";

    [JsonPropertyName("receiver_equipped_decorations")]
    public PlayerDecoration? ReceiverEquippedDecorations { get; set; }

    /// <summary>
    /// Starts as an empty datum, so JSON that leaves the property out does not leave null behind.
    /// </summary>
    [JsonPropertyName("challenge_datum")]
    public ChallengeDatum ChallengeDatum { get; set; } = new();

    /// <summary>
    /// The deserializer uses this constructor and then the setters; the other one has a parameter,
    /// datum, that matches no property name.
    /// </summary>
    public Challenge() { }

    public Challenge(
        string senderFbId,
        PlayerDecoration? senderEquippedDecorations,
        string receiverFbId,
        PlayerDecoration? receiverEquippedDecorations,
        ChallengeDatum datum
    )
    {
        SenderFbId = senderFbId;
        SenderEquippedDecorations = senderEquippedDecorations;
        ReceiverFbId = receiverFbId;
        ReceiverEquippedDecorations = receiverEquippedDecorations;
        ChallengeDatum = datum;
    }
}
