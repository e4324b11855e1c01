namespace Brindlex.Analytics;

public sealed class AppCrashSignal(DateTime crashDateTime, string? stackTrace)
    : TypedEvent<AppCrashSignalEventData>(
        "app_crash",
        "signal",
        new() { CrashDateTime = crashDateTime, StackTrace = stackTrace }
    );

/// <summary>The key of the time is spelt as the collector knows it.</summary>
public sealed class AppCrashSignalEventData : EventData
{
    public DateTime CrashDateTime { get; set; }
    public string? StackTrace { get; set; }

    private protected override void WriteFields(RecordWriter data) =>
        data.Always("crash_datatime", CrashDateTime).Always("stack_trace", StackTrace);
}
