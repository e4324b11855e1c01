/*
 * Names the kinds of ad that ad records distinguish.
 */
namespace Brindlex.Analytics;

public enum AdType
{
    Interstitial,
    Rewarded,
    Banner,
}
