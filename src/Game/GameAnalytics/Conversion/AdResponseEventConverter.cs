/*
 * Turns the outcome of an ad into a response record, deriving both kind and status from the event
 * type alone.
 */
using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

sealed class AdResponseEventConverter : EventConverter
{
    public override BaseEvent Convert(CormetEvent happened)
    {
        // The two tests are independent: rewarded_ads_closed is rewarded and failed,
        // rewarded_ads_complete rewarded and successful, end_game_ad_appear an interstitial
        // success.
        var rewarded = happened.Type is "rewarded_ads_complete" or "rewarded_ads_closed";
        var failed = happened.Type is "end_game_ad_load_failed" or "replay_ad_load_failed" or "rewarded_ads_closed";
        return new AdResponse(
            rewarded ? AdType.Rewarded : AdType.Interstitial,
            AdRequestEventConverter.Provider,
            failed ? AdStatus.Fail : AdStatus.Success,
            happened.Text("vorn_ad_id")
        ).SetPlacement(happened.Text("location"));
    }
}
