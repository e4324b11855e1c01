/*
 * Reports that the game was opened, with the player's language and whichever platform ids the
 * caller has set. The setters fill Data and return the record, so calls can be chained. Apply adds
 * the language afterwards, and Validate then checks it.
 */
namespace Brindlex.Analytics;

public sealed class ApplicationOpen() : TypedEvent<ApplicationOpenEventData>("application", "open", new())
{
    public string? GetLanguage() => Data.Language;

    public ApplicationOpen SetFacebookId(string? value)
    {
        Data.FacebookId = value;
        return this;
    }

    public ApplicationOpen SetGoogleplayservicesId(string? value)
    {
        Data.GooglePlayServicesId = value;
        return this;
    }

    public ApplicationOpen SetGamecenterId(string? value)
    {
        Data.GameCenterId = value;
        return this;
    }

    protected override void ApplyCustomData(RuntimeContext context) => Data.Language = context.LocaleIdentifier;

    /// <summary>
    /// The language alone decides the verdict; the three platform ids are optional and go
    /// unchecked.
    /// </summary>
    protected override bool ValidateChild() =>
        Check(EventValidator.ValidateLanguage(Data.Language, LogValidation), "IsApplicationOpenValid");
}

public sealed class ApplicationOpenEventData : EventData
{
    public string? Language { get; set; }
    public string? FacebookId { get; set; }
    public string? GooglePlayServicesId { get; set; }
    public string? GameCenterId { get; set; }

    /// <summary>
    /// Ids that were not set are left out of the record.
    /// </summary>
    private protected override void WriteFields(RecordWriter data) =>
        data.WhenSet("language", Language)
            .WhenSet("facebook_id", FacebookId)
            .WhenSet("googleplayservices_id", GooglePlayServicesId)
            .WhenSet("gamecenter_id", GameCenterId);
}
