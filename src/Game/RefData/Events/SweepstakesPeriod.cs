/*
 * Gives one period's length and entry cap; its start follows from its place in the Sweepstakes
 * array.
 */
namespace Brindlex.RefData;

public sealed class SweepstakesPeriod
{
    public int PeriodDurationMinutes { get; init; }
    public int EntriesCap { get; init; }
}
