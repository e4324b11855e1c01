/*
 * Turns the platform's numeric tracking answer into a status, and derives the flags and the log
 * text from it.
 */
namespace Brindlex.Analytics;

/// <summary>The player's answer to the platform's question whether advertisers may track them.</summary>
public sealed class AttributionStatus(int statusCode)
{
    public enum AttStatus
    {
        /// <summary>
        /// The order matters, since codes 0 to 3 are cast straight to these members.
        /// </summary>
        NotDetermined,
        Disabled,
        Denied,
        Accepted,
        Inapplicable,
    }

    /// <summary>
    /// Any other code, such as -1 or 4, becomes Inapplicable.
    /// </summary>
    public AttStatus Status { get; } = statusCode is >= 0 and <= 3 ? (AttStatus)statusCode : AttStatus.Inapplicable;

    public bool IsSupported => Status != AttStatus.Inapplicable;
    public bool AdvertiserTrackingEnabled => Status is AttStatus.Accepted or AttStatus.Inapplicable;
    public string LoggingStatus => Status.ToString().Underscore();

    public override string ToString() => LoggingStatus;
}
