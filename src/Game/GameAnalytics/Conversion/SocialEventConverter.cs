/*
 * Builds a GenericEvent whose type comes from the prefix of the event type: "fb_friends" becomes
 * facebook_connect/facebook_friends, while an unknown prefix is kept.
 */
using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

sealed class SocialEventConverter : EventConverter
{
    public override BaseEvent Convert(CormetEvent happened)
    {
        var provider = happened.Type.Split('_')[0];
        var type = provider is "facebook" or "fb" ? "facebook_connect" : provider;
        var name = happened.Type == "fb_friends" ? "facebook_friends" : happened.Type;
        return AddAllEventData(new GenericEvent(type, name), happened);
    }
}
