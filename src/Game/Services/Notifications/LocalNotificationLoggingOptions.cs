/*
 * Each kind of record has its own bit, so kinds combine with |, and All is 1 + 2 + 4 = 7.
 */
namespace Brindlex.Services;

[Flags]
public enum LocalNotificationLoggingOptions
{
    None = 0,
    Interacted = 1,
    Scheduled = 2,
    Cancelled = 4,
    All = 7,
}
