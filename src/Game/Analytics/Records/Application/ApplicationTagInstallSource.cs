/*
 * Reports which campaign brought the installation, as seven texts fixed at construction. They are
 * held by the class itself and written directly, without a separate data object.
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
) : BaseEvent("application", "tag_install_source")
{
    private protected override void WriteFields(RecordWriter data) =>
        data.Always("source_type", sourceType)
            .Always("tracker_name", trackerName)
            .Always("network", network)
            .Always("campaign", campaign)
            .Always("adgroup", adGroup)
            .Always("creative", creative)
            .Always("click_label", clickLabel);

    /// <summary>
    /// All seven must be filled for a valid verdict. The chain stops at the first empty text, so
    /// the ones after it are not tested.
    /// </summary>
    protected override bool ValidateChild() =>
        Check(
            NotEmpty(sourceType)
                && NotEmpty(trackerName)
                && NotEmpty(network)
                && NotEmpty(campaign)
                && NotEmpty(adGroup)
                && NotEmpty(creative)
                && NotEmpty(clickLabel),
            "IsApplicationTagInstallSourceValid"
        );
}
