/*
 * Represents one piece of mail, both as a database row and as JSON from the server, and pays out
 * what it holds. The content lives in two forms, a parsed element and its text, which the Data and
 * DataString setters keep together. Bad input does not throw on loading: the setters raise flags,
 * and MailboxMessageStore lists only messages whose IsReadable is true. A message leaves the
 * mailbox through Open, which pays, or MarkAsReadAndSeen, which does not. Both save through the
 * store, which moves it from the unread set to the read one.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>Something handed to the player by mail. What <see cref="Data"/> holds depends on the type.</summary>
[SQLiteTableName("mailbox_messages")]
public sealed class MailboxMessage : RemoteData
{
    /// <summary>Stored by name.</summary>
    public enum MessageTypes
    {
        /// <summary>
        /// The default type; Open retires such a message without looking for rewards.
        /// </summary>
        Null,
        LeaderboardReward,
        Admin,
        SoftCurrencyPurchase,
        AdminGrantItem,
        Iap,
        SocialChallengeReward,
        DeepLinkingReward,
        PromptForFbConnect,
        FbConnectReward,
        FriendInviteReward,
        ClubInvitation,
        FriendChallenge,
        ClubGiftBoxReward,
        ClubLtoReward,
        Sweepstakes,
        HelpshiftConversation,
        SponsoredReward,
        ChurnedReward,
        IapSubscription,
        ClubLBReward,
        LeagueReward,
        /// <summary>
        /// A second name for the same value, so rows stored under either name parse to the same
        /// type.
        /// </summary>
        LeaguesReward = LeagueReward,
        IapDrip,
        NoAdsLto,
    }

    /// <summary>
    /// An empty object and not null, so that property lookups simply miss and IsReadable still
    /// accepts the message.
    /// </summary>
    static readonly JsonElement NoData = Json.Parse("{}");

    JsonElement data = NoData;
    string dataString = "{}";
    bool unreadableData,
        unreadableDate;

    /// <summary>
    /// Kept as text so that a type unknown to this version survives loading.
    /// </summary>
    [SQLiteColumnName("message_type"), JsonPropertyName("message_type")]
    public string MessageTypeString { get; set; } = nameof(MessageTypes.Null);

    [SQLiteColumnName("seen"), JsonPropertyName("seen")]
    public bool Seen { get; set; }

    /// <summary>Opened or retired: the message has left the mailbox.</summary>
    [SQLiteColumnName("read"), JsonPropertyName("read")]
    public bool Read { get; set; }

    [JsonPropertyName("received_date")]
    public DateTime ReceivedDate { get; set; }

    [JsonPropertyName("data")]
    public JsonElement Data
    {
        get => data;
        set
        {
            // Clone detaches the element from its JsonDocument, which the caller may dispose of.
            data = value.ValueKind is JsonValueKind.Undefined or JsonValueKind.Null ? NoData : value.Clone();
            // Written anew from the parsed form, so spacing in the source does not matter when the
            // store compares two messages by DataString. The order of keys still does.
            dataString = Json.Write(data);
            unreadableData = false;
        }
    }

    [SQLiteColumnName("received_date"), JsonIgnore]
    public string ReceivedDateString
    {
        get => Tollver.StringFromDate(ReceivedDate);
        set
        {
            // A date that does not parse leaves ReceivedDate as it was and makes IsReadable false;
            // a later good value clears the flag.
            unreadableDate = !Tollver.IsDateParseable(value);
            if (!unreadableDate)
                ReceivedDate = Tollver.DateFromString(value);
        }
    }

    [SQLiteColumnName("data"), JsonIgnore]
    public string DataString
    {
        get => dataString;
        set
        {
            try
            {
                Data = Json.Parse(value);
            }
            catch (JsonException)
            {
                // Keeps the damaged text as it came, while data holds its earlier value.
                dataString = value;
                unreadableData = true;
            }
        }
    }

    /// <summary>
    /// Reading throws for a name that is not in the enum, so check IsReadable first.
    /// </summary>
    [JsonIgnore]
    public MessageTypes MessageType
    {
        get => Enum.Parse<MessageTypes>(MessageTypeString);
        // Two names share this value, and the runtime may give either.
        set =>
            MessageTypeString =
                value == MessageTypes.LeagueReward ? nameof(MessageTypes.LeagueReward) : value.ToString();
    }

    /// <summary>False for a damaged row, and for a type that only a newer version knows.</summary>
    [JsonIgnore]
    public bool IsReadable =>
        !unreadableData
        && !unreadableDate
        && data.ValueKind == JsonValueKind.Object
        && Enum.IsDefined(typeof(MessageTypes), MessageTypeString ?? "");

    /// <summary>
    /// Content comes in two shapes: a "rewards" list, or one reward spread over the top level. The
    /// list wins even when empty, and a single reward counts only with a quantity above 0. Parsed
    /// again at each read.
    /// </summary>
    [JsonIgnore]
    public List<MailboxReward> Rewards
    {
        get
        {
            if (Data.TryGetProperty("rewards", out var rewards))
                return Json.Read<List<MailboxReward>>(rewards.GetRawText()) ?? [];
            return CastData<MailboxReward>() is { Quantity: > 0 } single ? [single] : [];
        }
    }

    /// <summary>
    /// Reads the content as a single reward and does not look into a "rewards" list.
    /// </summary>
    [JsonIgnore]
    public string RewardItemReference => CastData<MailboxReward>().Reference ?? "";

    [JsonIgnore]
    public DateTime ExpirationDate
    {
        get
        {
            // LeagueReward looks up "league_reward_mailbox_message_expiry_days"; a setting of 7
            // ends the message seven days after ReceivedDate. Without a setting it has no end
            // date.
            var key = MessageTypeString.Underscore() + "_mailbox_message_expiry_days";
            return SettingStore.ContainsKey(key) ? ReceivedDate.AddDays(SettingStore.GetInt(key)) : DateTime.MaxValue;
        }
    }

    /// <summary>
    /// Sponsored rewards can also end with their event, even when no number of days is set.
    /// </summary>
    [JsonIgnore]
    public bool CanExpire => ExpirationDate < DateTime.MaxValue || MessageType == MessageTypes.SponsoredReward;

    public MailboxMessage() { }

    /// <param name="content">Anything whose JSON form is an object.</param>
    public MailboxMessage(MessageTypes type, object content, DateTime receivedDate)
    {
        MessageType = type;
        ReceivedDate = receivedDate;
        // Going through JSON copies the content, so later changes to the object passed in do not
        // reach the message.
        Data = Json.Parse(Json.Write(content));
    }

    public bool AwardsItem() => Rewards.Count > 0;

    /// <summary>A fresh typed copy of the content.</summary>
    public T CastData<T>() => Json.Read<T>(DataString)!;

    /// <summary>Grants the rewards and retires the message: all of that, or after an error none of it.</summary>
    public void Open()
    {
        // Keeps a second call from paying again.
        if (Read)
            return;
        // Read before the transaction, so content that cannot be parsed throws before anything has
        // changed.
        var rewards = MessageType == MessageTypes.Null ? [] : Rewards;
        var wasSeen = Seen;
        try
        {
            using var transaction = new Transaction();
            // Must precede the write, because the store files the message by Read and the row
            // saves both flags.
            Seen = Read = true;
            foreach (var reward in rewards)
                reward.Grant();
            MailboxMessageStore.Write(this);
            transaction.Commit();
        }
        catch
        {
            // The roll-back has reloaded the stores; the caller still holds this record.
            Seen = wasSeen;
            Read = false;
            throw;
        }
    }

    /// <summary>Retires the message without paying.</summary>
    public void MarkAsReadAndSeen()
    {
        Seen = Read = true;
        MailboxMessageStore.Write(this);
    }

    /// <summary>Retires the message, unpaid, when its time is over, and tells whether it is gone.</summary>
    public bool CheckExpiry()
    {
        if (Seen && Read)
            return true;
        // A message whose end is exactly now counts as expired.
        if (ExpirationDate > SystemTime.Now && !CheckPromotionRewardExpiry())
            return false;
        MarkAsReadAndSeen();
        return true;
    }

    /// <summary>
    /// An event that cannot be found counts as over, just like an inactive one.
    /// </summary>
    public bool CheckPromotionRewardExpiry() =>
        MessageType == MessageTypes.SponsoredReward
        && EventStore.Get(Data.SafeGetString("event_reference", null) ?? "") is not { Active: true };

    /// <summary>
    /// Identity is the Guid alone. The store's own ordering is what matches messages by date and
    /// content.
    /// </summary>
    public override bool Equals(object? obj) => obj is MailboxMessage other && Guid == other.Guid;

    public override int GetHashCode() => Guid?.GetHashCode() ?? 0;

    /// <summary>
    /// When a is null the result is whether b is null too, so two nulls are equal.
    /// </summary>
    public static bool operator ==(MailboxMessage? a, MailboxMessage? b) => a?.Equals(b) ?? b is null;

    public static bool operator !=(MailboxMessage? a, MailboxMessage? b) => !(a == b);
}
