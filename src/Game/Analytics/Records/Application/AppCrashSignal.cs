namespace Brindlex.Analytics;

/// <summary>The key of the time is spelt as the collector knows it.</summary>
public sealed class AppCrashSignal(DateTime crashDateTime, string? stackTrace) : BaseEvent("app_crash", "signal")
{
    private protected override void WriteFields(RecordWriter data) =>
        data.Always("crash_datatime", crashDateTime).Always("stack_trace", stackTrace);
}
