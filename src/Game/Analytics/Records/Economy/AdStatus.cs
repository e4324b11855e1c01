/*
 * Names the outcomes that an AdResponse can report.
 */
namespace Brindlex.Analytics;

public enum AdStatus
{
    Success,
    Cancel,
    Fail,
}
