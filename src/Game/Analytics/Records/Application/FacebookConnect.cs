/*
 * Reports the profile data of a player who connected a Facebook account. The constructor copies
 * its arguments into the data object, which writes them under keys that start with "fb_". No check
 * of its own is added, so missing values do not mark the record invalid here.
 */
namespace Brindlex.Analytics;

/// <summary>
/// All nine parameters are strings, so the compiler does not notice two that are swapped; keep to
/// the order or name the arguments.
/// </summary>
public sealed class FacebookConnect(
    string? fbFirstName,
    string? fbLastName,
    string? fbName,
    string? fbGender,
    string? fbId,
    string? fbLocale,
    string? fbAgeRangeMin,
    string? fbEmail,
    string? fbTimezone
)
    : TypedEvent<FacebookConnectEventData>(
        "facebook_connect",
        "data",
        new()
        {
            FbFirstName = fbFirstName,
            FbLastName = fbLastName,
            FbName = fbName,
            FbGender = fbGender,
            FbId = fbId,
            FbLocale = fbLocale,
            FbAgeRangeMin = fbAgeRangeMin,
            FbEmail = fbEmail,
            FbTimezone = fbTimezone,
        }
    );

public sealed class FacebookConnectEventData : EventData
{
    public string? FbFirstName { get; set; }
    public string? FbLastName { get; set; }
    public string? FbName { get; set; }
    public string? FbGender { get; set; }
    public string? FbId { get; set; }
    public string? FbLocale { get; set; }
    public string? FbAgeRangeMin { get; set; }
    public string? FbEmail { get; set; }
    public string? FbTimezone { get; set; }

    /// <summary>
    /// The minimum age and the time zone are written as text, too.
    /// </summary>
    private protected override void WriteFields(RecordWriter data) =>
        data.Always("fb_first_name", FbFirstName)
            .Always("fb_last_name", FbLastName)
            .Always("fb_name", FbName)
            .Always("fb_gender", FbGender)
            .Always("fb_id", FbId)
            .Always("fb_locale", FbLocale)
            .Always("fb_age_range_min", FbAgeRangeMin)
            .Always("fb_email", FbEmail)
            .Always("fb_timezone", FbTimezone);
}
