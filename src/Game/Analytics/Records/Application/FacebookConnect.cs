namespace Brindlex.Analytics;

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
) : BaseEvent("facebook_connect", "data")
{
    private protected override void WriteFields(RecordWriter data) =>
        data.Always("fb_first_name", fbFirstName)
            .Always("fb_last_name", fbLastName)
            .Always("fb_name", fbName)
            .Always("fb_gender", fbGender)
            .Always("fb_id", fbId)
            .Always("fb_locale", fbLocale)
            .Always("fb_age_range_min", fbAgeRangeMin)
            .Always("fb_email", fbEmail)
            .Always("fb_timezone", fbTimezone);
}
