/*
 * Keeps which offer a group gave last, when it ends and how often the group was activated, and
 * derives from that whether it runs, may run again or has cooled down. The end is held as stored
 * text and as a parsed date, and both change through ExpiresAtString. Activate changes only
 * memory, while End, SetExpiry and Reset also write through PlayerOfferStore.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>The offer of one group that the player was given last.</summary>
[SQLiteTableName("player_offers")]
public sealed class PlayerOffer : RemoteData
{
    [SQLiteColumnName("offer_group"), JsonPropertyName("offer_group")]
    public string OfferGroup { get; init; } = "";

    [SQLiteColumnName("offer"), JsonPropertyName("offer")]
    public string OfferReference { get; set; } = "";

    [SQLiteColumnName("expires_at"), JsonPropertyName("expires_at")]
    public string ExpiresAtString
    {
        get;
        set
        {
            field = value;
            // Text that gives no date becomes the earliest date, so the offer counts as expired.
            expiresAt = StoredDate.Read(value) ?? DateTime.MinValue;
        }
    } = "";

    [SQLiteColumnName("times_activated"), JsonPropertyName("times_activated")]
    public int TimesActivated { get; set; }

    DateTime expiresAt;

    [JsonIgnore]
    public DateTime ExpiresAt
    {
        get => expiresAt;
        set => ExpiresAtString = Tollver.StringFromDate(value);
    }

    [JsonIgnore]
    public Offer? Offer => OfferGroupStore.GetOffer(OfferReference);

    [JsonIgnore]
    public OfferGroup? OfferGroupObject => OfferGroupStore.GetGroup(OfferGroup);

    [JsonIgnore]
    public bool Active => ExpiresAt > SystemTime.Now;

    [JsonIgnore]
    public bool Expired => !Active;

    [JsonIgnore]
    public TimeSpan TimeRemaining => Tollver.TimeUntil(ExpiresAt);

    /// <summary>
    /// The earliest date is returned as it is, since subtracting from it would leave the range of
    /// DateTime. Without a group the start equals the end.
    /// </summary>
    [JsonIgnore]
    public DateTime StartsAt =>
        ExpiresAt == DateTime.MinValue ? ExpiresAt : ExpiresAt.AddMinutes(-OfferGroupObject?.DurationMinutes ?? 0);

    /// <summary>
    /// A limit of 0 means no limit. With a limit of 3, two activations pass and three do not; a
    /// missing group never passes.
    /// </summary>
    [JsonIgnore]
    public bool WithinActivationLimit =>
        OfferGroupObject is { } group && (group.MaxActivations == 0 || TimesActivated < group.MaxActivations);

    [JsonIgnore]
    public bool PastCoolDown =>
        OfferGroupObject is { } group && Tollver.TimeSince(ExpiresAt) >= group.CooldownMinutes.Minutes();

    /// <summary>Changes the record without writing it.</summary>
    public void Activate(Offer offer, DateTime expiry)
    {
        OfferReference = offer.Reference;
        TimesActivated++;
        ExpiresAt = expiry;
    }

    /// <summary>
    /// Active compares strictly, so an expiry of this very moment already ends the offer.
    /// </summary>
    public void End() => SetExpiry(SystemTime.Now);

    public void SetExpiry(DateTime expiry)
    {
        ExpiresAt = expiry;
        PlayerOfferStore.Write(this);
    }

    public void Reset(float durationMinutes)
    {
        // Comes first because SetExpiry writes the record.
        TimesActivated = 0;
        SetExpiry(SystemTime.Now.AddMinutes(durationMinutes));
    }
}
