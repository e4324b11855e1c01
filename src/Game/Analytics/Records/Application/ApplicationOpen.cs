namespace Brindlex.Analytics;

public sealed class ApplicationOpen() : BaseEvent("application", "open")
{
    public string? Language { get; set; }
    public string? FacebookId { get; private set; }
    public string? GooglePlayServicesId { get; private set; }
    public string? GameCenterId { get; private set; }

    public ApplicationOpen SetFacebookId(string? value)
    {
        FacebookId = value;
        return this;
    }

    public ApplicationOpen SetGoogleplayservicesId(string? value)
    {
        GooglePlayServicesId = value;
        return this;
    }

    public ApplicationOpen SetGamecenterId(string? value)
    {
        GameCenterId = value;
        return this;
    }

    protected override void ApplyCustomData(RuntimeContext context) => Language = context.LocaleIdentifier;

    private protected override void WriteFields(RecordWriter data) =>
        data.WhenSet("language", Language)
            .WhenSet("facebook_id", FacebookId)
            .WhenSet("googleplayservices_id", GooglePlayServicesId)
            .WhenSet("gamecenter_id", GameCenterId);

    protected override bool ValidateChild() =>
        Check(EventValidator.ValidateLanguage(Language, LogValidation), "IsApplicationOpenValid");
}
