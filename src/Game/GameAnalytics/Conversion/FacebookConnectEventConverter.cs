/*
 * Builds a FacebookConnect record from the four profile fields it reads; the other arguments are
 * empty strings, and no further field is copied.
 */
using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

sealed class FacebookConnectEventConverter : EventConverter
{
    public override BaseEvent Convert(CormetEvent happened) =>
        new FacebookConnect(
            happened.Text("first_name"),
            happened.Text("last_initial"),
            happened.Text("name"),
            fbGender: "",
            happened.Text("facebook_id"),
            fbLocale: "",
            fbAgeRangeMin: "",
            fbEmail: "",
            fbTimezone: ""
        );
}
