/*
 * Times a piece of work and summarizes samples by picking one of them from the sorted list.
 */
using System.Diagnostics;

namespace Brindlex.Bench;

static class Samples
{
    public static double Milliseconds(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    public static double Megabytes(long bytes) => bytes / 1048576.0;

    public static double Median(this IEnumerable<double> samples) => samples.Percentile(.5);

    /// <summary>
    /// Nothing is interpolated: of 200 samples the median is the 101st smallest. The Min keeps a
    /// part of 1 on the last sample, and an empty sequence throws.
    /// </summary>
    public static double Percentile(this IEnumerable<double> samples, double part)
    {
        var sorted = samples.Order().ToList();
        return sorted[Math.Min(sorted.Count - 1, (int)(part * sorted.Count))];
    }
}
