namespace Brindlex.Analytics;

/// <summary>Both keys are spelt as the collector knows them.</summary>
public sealed class AppCrashRecovery(DateTime crashDateTime, string? lastSceneView) : BaseEvent("app_crash", "recovery")
{
    private protected override void WriteFields(RecordWriter data) =>
        data.Always("crash_datatime", crashDateTime).Always("last_sceneview", lastSceneView);
}
