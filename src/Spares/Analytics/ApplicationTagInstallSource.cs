/*
 * Carries seven texts about the source of an install in the "application"/"tag_install_source"
 * event. The constructor copies them into the event data, which the getters read back,
 * ValidateChild checks and WriteFields writes. The types let each of them be null, but only an
 * event with all seven filled passes the check.
 */
namespace Brindlex.Analytics;

public sealed class ApplicationTagInstallSource(
    string? sourceType,
    string? trackerName,
    string? network,
    string? campaign,
    string? adGroup,
    string? creative,
    string? clickLabel
)
    : TypedEvent<ApplicationTagInstallSourceEventData>(
        "application",
        "tag_install_source",
        new()
        {
            SourceType = sourceType,
            TrackerName = trackerName,
            Network = network,
            Campaign = campaign,
            AdGroup = adGroup,
            Creative = creative,
            ClickLabel = clickLabel,
        }
    )
{
    public string? GetSourceType() => Data.SourceType;

    public string? GetTrackerName() => Data.TrackerName;

    public string? GetNetwork() => Data.Network;

    public string? GetCampaign() => Data.Campaign;

    public string? GetAdGroup() => Data.AdGroup;

    public string? GetCreative() => Data.Creative;

    public string? GetClickLabel() => Data.ClickLabel;

    // The first empty text ends the chain and makes the result false for the whole event: six
    // texts without a creative fail just as none at all do. Check gets only the joined result and
    // one name, so which text was missing is not passed on.
    protected override bool ValidateChild() =>
        Check(
            NotEmpty(Data.SourceType)
                && NotEmpty(Data.TrackerName)
                && NotEmpty(Data.Network)
                && NotEmpty(Data.Campaign)
                && NotEmpty(Data.AdGroup)
                && NotEmpty(Data.Creative)
                && NotEmpty(Data.ClickLabel),
            "IsApplicationTagInstallSourceValid"
        );
}

public sealed class ApplicationTagInstallSourceEventData : EventData
{
    public string? SourceType { get; set; }
    public string? TrackerName { get; set; }
    public string? Network { get; set; }
    public string? Campaign { get; set; }
    public string? AdGroup { get; set; }
    public string? Creative { get; set; }
    public string? ClickLabel { get; set; }

    /// <summary>
    /// Nulls go through Always as well, whatever ValidateChild found.
    /// </summary>
    private protected override void WriteFields(RecordWriter data) =>
        data.Always("source_type", SourceType)
            .Always("tracker_name", TrackerName)
            .Always("network", Network)
            .Always("campaign", Campaign)
            .Always("adgroup", AdGroup)
            .Always("creative", Creative)
            .Always("click_label", ClickLabel);
}
