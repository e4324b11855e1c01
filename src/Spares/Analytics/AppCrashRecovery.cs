/*
 * Reports the time of a crash and the last scene view as the "app_crash"/"recovery" event. Both
 * fields go through Always, so a null scene view is handed to the writer too.
 */
namespace Brindlex.Analytics;

public sealed class AppCrashRecovery(DateTime crashDateTime, string? lastSceneView)
    : TypedEvent<AppCrashRecoveryEventData>(
        "app_crash",
        "recovery",
        new() { CrashDateTime = crashDateTime, LastSceneView = lastSceneView }
    );

/// <summary>Both keys are spelt as the collector knows them.</summary>
public sealed class AppCrashRecoveryEventData : EventData
{
    public DateTime CrashDateTime { get; set; }
    public string? LastSceneView { get; set; }

    private protected override void WriteFields(RecordWriter data) =>
        data.Always("crash_datatime", CrashDateTime).Always("last_sceneview", LastSceneView);
}
