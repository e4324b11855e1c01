/*
 * Turns an ad request into the library's record. Only rewarded_ad_request counts as rewarded; the
 * other mapped type, end_game_ad_load, is an interstitial.
 */
using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

sealed class AdRequestEventConverter : EventConverter
{
    public const string Provider = "admob";

    public override BaseEvent Convert(CormetEvent happened)
    {
        var type = happened.Type == "rewarded_ad_request" ? AdType.Rewarded : AdType.Interstitial;
        return new AdRequest(type, Provider, happened.Text("vorn_ad_id")).SetPlacement(happened.Text("location"));
    }
}
